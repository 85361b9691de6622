import type { ProductRecord } from '#/core/records';

/**
 * What a product's stock means, one question for each use. They differ where the marketplace tells no number. Cards ask
 * nothing of this: they show the marketplace's own mark, `sold`.
 */
type Stock = Pick<ProductRecord, 'currentStock'>;

/** There are some left. Without a number there are none: nobody is to pay for what may be gone. */
export const isInStock = ({ currentStock }: Stock) => (currentStock ?? 0) > 0;

/**
 * None are left, by any of an item's records: the chat service has one of its own. Without a number there may be some:
 * whoever is interested can still ask the seller.
 */
export const isSoldOut = (...records: (Stock | null | undefined)[]) =>
  records.some((record) => (record?.currentStock ?? 1) <= 0);
