import { audience } from '#/core/audience';
import { call, type Workflow } from '#/core/base/workflows';
import type { ApiResponse } from '#/core/http/response';
import type { ProductRecord, ProductSearchQuery } from '#/core/records';
import { searchProductService } from '#/core/services/products';

export const productsPerPage = 20;

const orders = ['relevence', 'latest', 'price_LH', 'price_HL'] as const;
export type ProductOrder = (typeof orders)[number];

/** The filter of the purchases shares its action with that of the products, and knows other orders. */
export const isProductOrder = (order?: string): order is ProductOrder =>
  (orders as readonly (string | undefined)[]).includes(order);

/** A page of the product search, in the country and language of the user. */
export function* searchProducts(query: ProductSearchQuery): Workflow<ApiResponse<ProductRecord[]>> {
  return yield* call(searchProductService, {
    ...query,
    order: isProductOrder(query.order) ? query.order : undefined,
    limit: productsPerPage,
    ...(yield* audience()),
  });
}
