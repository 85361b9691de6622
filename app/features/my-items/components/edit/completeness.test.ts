import { expect, it } from 'vitest';
import type { ProductAttribute, SellerItemRecord } from '#/core/records';
import { completeness } from './completeness';

const colour = { attributeId: 'colour', value: 'Red' } as ProductAttribute;

it.each([
  ['the answers that are asked for', [colour], 1, true],
  ['no answers where none are asked for', [], 0, true],
  ['no answers yet', [], 1, false],
  ['answers, while nobody knows what is asked for', [colour], undefined, true],
])('looks at the brand and attributes of an item with %s', (_, attribute, specSize, isWhole) => {
  const item = { attribute } as SellerItemRecord;
  expect(completeness(item, { minimumImages: 1, specSize }).specs).toBe(isWhole);
});
