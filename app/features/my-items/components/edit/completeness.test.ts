import { expect, it } from 'vitest';
import type { ProductAttribute, SellerItemRecord } from '#/core/records';
import { completeness } from './completeness';

const colour = { attributeId: 'colour', value: 'Red' } as ProductAttribute;

it.each([
  ['the answers that are asked for', [colour], 1, false, true],
  ['no answers where none are asked for', [], 0, false, true],
  ['no answers yet', [], 1, false, false],
  ['the answers of the category that it was in before', [colour], 1, true, false],
])(
  'looks at the brand and attributes of an item with %s',
  (_, attribute, specSize, isNewCategory, isWhole) => {
    const item = { attribute } as SellerItemRecord;
    expect(completeness(item, { minimumImages: 1, specSize, isNewCategory }).specs).toBe(isWhole);
  },
);
