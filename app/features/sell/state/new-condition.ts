import type { ItemCondition } from '#/core/records';

const newConditions = ['brand-new', 'new---boxed'];

/** Only new things come in numbers, and can be sent back. */
export const isNewCondition = (condition: Partial<ItemCondition> | null | undefined) =>
  newConditions.includes(condition?.slug ?? '');
