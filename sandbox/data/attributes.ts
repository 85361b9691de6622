import type { Localised } from '#/core/records';
import { idOf } from './deterministic';

interface Attribute {
  name: Localised;
  values: Localised[];
}
const same = (...values: (string | number)[]) => values.map((value) => ({ en: `${value}`, ar: `${value}` }));

/** The rows of a specification, by the names that the catalogue gives them. */
export const attributes: Record<string, Attribute> = {
  year: {
    name: { en: 'Bought in', ar: 'سنة الشراء' },
    values: same(2019, 2020, 2021, 2022, 2023, 2024, 2025),
  },
  storage: { name: { en: 'Storage', ar: 'سعة التخزين' }, values: same('128 GB', '256 GB', '512 GB') },
  clothes: { name: { en: 'Size', ar: 'المقاس' }, values: same('XS', 'S', 'M', 'L', 'XL') },
  shoes: { name: { en: 'Size', ar: 'المقاس' }, values: same(36, 37, 38, 39, 40, 41, 42, 43, 44, 45) },
  width: { name: { en: 'Width', ar: 'العرض' }, values: same('120 cm', '160 cm', '200 cm', '220 cm') },
  frame: { name: { en: 'Frame size', ar: 'مقاس الإطار' }, values: same('S', 'M', 'L') },
  persons: { name: { en: 'Sleeps', ar: 'يتسع لـ' }, values: same(2, 4, 6) },
  material: {
    name: { en: 'Material', ar: 'الخامة' },
    values: [
      { en: 'Leather', ar: 'جلد' },
      { en: 'Canvas', ar: 'قماش متين' },
      { en: 'Recycled fabric', ar: 'قماش معاد تدويره' },
    ],
  },
  strap: {
    name: { en: 'Strap', ar: 'السوار' },
    values: [
      { en: 'Leather', ar: 'جلد' },
      { en: 'Steel', ar: 'فولاذ' },
      { en: 'Rubber', ar: 'مطاط' },
    ],
  },
  metal: {
    name: { en: 'Metal', ar: 'المعدن' },
    values: [
      { en: 'Silver', ar: 'فضة' },
      { en: 'White gold', ar: 'ذهب أبيض' },
    ],
  },
  age: {
    name: { en: 'For', ar: 'الفئة العمرية' },
    values: [
      { en: 'Up to 3 years', ar: 'حتى 3 سنوات' },
      { en: '3 to 6 years', ar: 'من 3 إلى 6 سنوات' },
      { en: '6 years and up', ar: 'من 6 سنوات' },
    ],
  },
  language: {
    name: { en: 'Language', ar: 'اللغة' },
    values: [
      { en: 'English', ar: 'الإنجليزية' },
      { en: 'Arabic', ar: 'العربية' },
    ],
  },
};

/** The ids of an attribute and of one of its values. */
export const attributeIds = (name: Localised, value: Localised) => ({
  attributeId: idOf('attribute', name.en ?? ''),
  attributeValueId: idOf('attribute value', name.en ?? '', value.en ?? ''),
});
