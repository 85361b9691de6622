import { encodeQuery, path } from '#/core/http/client';
import { api } from '#/core/http/clients';
import type { Confirmation } from '#/core/http/response';
import type {
  AppliedFilter,
  BrandRecord,
  CategoryNodeRecord,
  CategoryRecord,
  Coupon,
  DeliverySlot,
  Id,
  ItemCondition,
  ListQuery,
  NewOrderRequest,
  OrderRecord,
  OrderReturn,
  PickedMedia,
  ProductRecord,
  ProductSearchQuery,
  PromotionalCategory,
  TagRecord,
} from '#/core/records';
import { mediaForm } from '#/platform/media-form';
import { categoryList, categoryNode } from './category-tree';
import { languageQuery } from './list-query';

/** The catalogue, and the buyer's side of the marketplace: favourites, orders and returns. */

// Brands, categories, tags and conditions

export const getBrandsService = (query: ListQuery) => api.get<BrandRecord[]>('api/Products/brands', query);

export const getBrandService = (brandId: Id) => api.get<BrandRecord>(path`api/Products/brands/${brandId}`);

export const getCategoriesService = (query: ListQuery) =>
  api.get<CategoryRecord[]>('api/Products/categories', query);

export const getCategoryService = (categoryId: Id) =>
  api.get<CategoryRecord>(path`api/Products/categories/${categoryId}`);

export const getCategoriesTreeService = (query: ListQuery) =>
  categoryList(api.get<CategoryNodeRecord[]>('api/Products/categories/tree', query));

/** The category itself; its `children` are the sub-categories. */
export const getSubCategoriesTreeService = (categoryId: Id, query: ListQuery) =>
  categoryNode(api.get<CategoryNodeRecord>(path`api/Products/categories/${categoryId}/tree`, query));

export const getTagsService = (query: ListQuery) => api.get<TagRecord[]>('api/Products/tags', query);

export const getItemConditionService = () =>
  api.get<ItemCondition[]>('api/Products/item-conditions', languageQuery());

export const getPromotionalCategoriesService = (query: ListQuery) =>
  api.get<PromotionalCategory[]>('api/Products/promotionalCategory', query);

// Product lists and the product itself

export const searchProductService = (query: ProductSearchQuery) =>
  api.get<ProductRecord[]>('api/Products/search', query);

/** Pages either by plain `limit` and `offset` or by a `filter`. */
export const authenticProductService = (query: ProductSearchQuery | ListQuery) =>
  api.get<ProductRecord[]>('api/Products/authentic', query);

export const getLatestService = (query: ListQuery) => api.get<ProductRecord[]>('api/Products/latest', query);

export const getFeaturedProductService = () =>
  api.get<ProductRecord[]>('api/Products/featured', languageQuery());

export const getProductsService = () => api.get<ProductRecord[]>('api/Products');

export const getProductsByCategoryService = (categoryId: Id) =>
  api.get<ProductRecord[]>(path`api/Products/categories/${categoryId}/products`);

export const getProductsCategoriesCountService = (categoryId: Id) =>
  api.get(path`api/Products/category/${categoryId}/products-count`);

export const getProductsByBrandService = (brandId: Id, query: ListQuery & Partial<AppliedFilter>) =>
  api.get<ProductRecord[]>(path`api/Products/brands/${brandId}/products`, query);

export const getProductsByTagService = (tagId: Id, query?: ListQuery) =>
  api.get<ProductRecord[]>(path`api/Products/tags/${tagId}/products`, { ...languageQuery(), ...query });

export const getProductsBySeller = (sellerId: Id, query: ListQuery) =>
  api.get<ProductRecord[]>(path`api/Products/seller/${sellerId}/products`, query);

export const getRelatedProducts = (productId: Id, query: ListQuery) =>
  api.get<ProductRecord[]>(path`api/Products/${productId}/related-products`, query);

export const getPromotionalCategoryProductsService = (promotionalCategoryId: Id, query: ListQuery) =>
  api.get<ProductRecord[]>(path`api/Products/promotionalCategory/${promotionalCategoryId}/products`, query);

export const getProductDetailService = (productId: Id, query?: ListQuery) =>
  api.get<ProductRecord>(path`api/Products/${productId}`, query);

// Favourites

export const getFavouriteProducts = (userId: Id, query: ListQuery) =>
  api.get<ProductRecord[]>(path`api/Users/${userId}/favourites`, query);

export const addProductToFav = (userId: Id, productId: Id) =>
  api.post(path`api/Users/${userId}/product/${productId}/add-favourite`);

export const removeProductFromFav = (userId: Id, productId: Id) =>
  api.post(path`api/Users/${userId}/product/${productId}/remove-favourite`);

// Checkout

export const getDeliverySlotsService = (query: ListQuery) =>
  api.get<DeliverySlot[]>('api/Settings/delivery-slots', query);

export const newOrderService = (body: NewOrderRequest) =>
  api.post<OrderRecord>('api/Orders/new-order', body, { query: languageQuery() });

/** Orders what an accepted offer was about. */
export const newOrderOfferService = (body: NewOrderRequest) =>
  api.post<OrderRecord>('api/Orders/offer/new-order', body);

export const getCouponService = (query: ListQuery) => api.get<Coupon[]>('api/Orders/coupons-list', query);

export const checkCouponService = (query: { couponCode: string; productId: Id }) =>
  api.get<Coupon>('api/Orders/check-coupon', query);

/**
 * The address of the page that takes the payment of an order. The server knows the buyer by the token in it: never log
 * this address, nor show it.
 */
export const paymentPage = (orderId: Id, methodId: Id, accessToken: string) =>
  api.getBaseURL() +
  path`api/Orders/${orderId}/payment-method/${methodId}/checkout` +
  encodeQuery({ access_token: accessToken });

// The buyer's orders

export const getOrderService = (userId: Id, query: ListQuery) =>
  api.get<OrderRecord[]>(path`api/Users/${userId}/orders`, query);

export const getOrderDetailService = (userId: Id, orderId: Id) =>
  api.get<OrderRecord>(path`api/Users/${userId}/orders/${orderId}`, languageQuery());

export const orderFeedbackService = (userId: Id, orderId: Id, body: { rating: number; comment: string }) =>
  api.post<Confirmation>(path`api/Users/${userId}/orders/${orderId}/feedback`, body);

export const createReturnRequest = (
  orderId: Id,
  { reason, comment }: { reason: string; comment: string },
  files: PickedMedia[],
) =>
  api.post<OrderReturn>(path`api/Orders/${orderId}/return-request`, mediaForm(files), {
    query: { reason, comment },
  });

/** The buyer agrees to pay for sending an item back. */
export const acceptShippingCost = (orderId: Id, returnRequestId: Id) =>
  api.post(path`api/Orders/${orderId}/return-request/${returnRequestId}/accept-shipping-payment`, undefined, {
    query: languageQuery(),
  });
