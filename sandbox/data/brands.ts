import type { Localised } from '#/core/records';
import { idOf } from './deterministic';

/** Invented makers: their emblem (an emoji by its code points), both spellings, and the departments they sell in. */
const makers: [emblem: string, en: string, ar: string, ...departments: string[]][] = [
  ['1f30a', 'Ondavio', 'أوندافيو', 'Phones & computers', 'Sound & cameras'],
  ['1fa90', 'Tekwara', 'تكوارا', 'Phones & computers', 'Sound & cameras'],
  ['26a1', 'Miravolt', 'ميرافولت', 'Phones & computers', 'Sound & cameras'],
  ['2600-fe0f', 'Lumidor', 'لوميدور', 'Sound & cameras', 'Home & kitchen'],
  ['1f4a0', 'Pravello', 'برافيلو', 'Phones & computers', 'Sound & cameras'],
  ['1f319', 'Lunarissa', 'لوناريسا', 'Fashion', 'Accessories'],
  ['1f334', 'Tamrella', 'تامريلا', 'Fashion', 'Accessories'],
  ['1fab6', 'Odrimo', 'أودريمو', 'Fashion'],
  ['1f98b', 'Vestarine', 'فيستارين', 'Fashion', 'Accessories'],
  ['2b50', 'Orbellano', 'أوربيلانو', 'Accessories'],
  ['1f985', 'Kestrine', 'كسترين', 'Accessories'],
  ['1f338', 'Zahrava', 'زهرافا', 'Accessories', 'Home & kitchen'],
  ['1f343', 'Hemmuro', 'هيمورو', 'Home & kitchen'],
  ['1f41a', 'Dallonde', 'دالوندي', 'Home & kitchen'],
  ['1f33f', 'Brisowen', 'بريسوين', 'Home & kitchen'],
  ['1f536', 'Noqtara', 'نقطارا', 'Home & kitchen', 'Books & hobbies'],
  ['1f418', 'Tumbelloo', 'تمبيلو', 'Children & toys'],
  ['1f989', 'Wobbelino', 'ووبيلينو', 'Children & toys'],
  ['1f36d', 'Pimpolla', 'بيمبولا', 'Children & toys'],
  ['1f406', 'Rovanti', 'روفانتي', 'Sport & outdoors', 'Fashion'],
  ['1f3d4-fe0f', 'Altirano', 'ألتيرانو', 'Sport & outdoors'],
  ['1f42c', 'Kaskadu', 'كاسكادو', 'Sport & outdoors'],
  ['1f99c', 'Cantarolo', 'كانتارولو', 'Books & hobbies'],
  ['1f341', 'Remoura', 'ريمورا', 'Books & hobbies'],
  ['1f525', 'Ferrunto', 'فيرونتو', 'Books & hobbies', 'Sport & outdoors'],
];

export interface Brand {
  id: string;
  emblem: string;
  nameI18n: Localised;
  departments: string[];
}
export const brands: Brand[] = makers.map(([emblem, en, ar, ...departments]) => ({
  id: idOf('brand', en),
  emblem,
  nameI18n: { en, ar },
  departments,
}));
