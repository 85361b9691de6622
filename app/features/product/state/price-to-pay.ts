import type { ProductRecord } from '#/core/records';

/** What the buyer pays. The marketplace may leave the discounted price out where there is no discount. */
export const priceToPay = ({
  salePrice,
  discountedPrice,
}: Pick<ProductRecord, 'salePrice' | 'discountedPrice'>) => discountedPrice || salePrice;
