import { path } from '#/core/http/client';
import { api } from '#/core/http/clients';
import type {
  AppliedFilter,
  BrandRecord,
  CategoryNodeRecord,
  CategoryRecord,
  Id,
  ItemCondition,
  ListQuery,
  PickedMedia,
  ProductRecord,
  ProductSearchQuery,
  PromotionalCategory,
  TagRecord,
} from '#/core/records';
import { mediaForm } from '#/platform/media-form';
import { categoryList, categoryNode } from './category-tree';
import { languageQuery } from './list-query';

/** The catalogue: brands, categories, products, and what users do about a product. */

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

// Favourites and reports

export const getFavouriteProducts = (userId: Id, query: ListQuery) =>
  api.get<ProductRecord[]>(path`api/Users/${userId}/favourites`, query);

export const addProductToFav = (userId: Id, productId: Id) =>
  api.post(path`api/Users/${userId}/product/${productId}/add-favourite`);

export const removeProductFromFav = (userId: Id, productId: Id) =>
  api.post(path`api/Users/${userId}/product/${productId}/remove-favourite`);

export const reportProductService = (
  userId: Id,
  productId: Id,
  reason: string,
  comment: string,
  files: PickedMedia[],
) =>
  api.post(path`api/Users/${userId}/product/${productId}/report`, mediaForm(files), {
    query: { reason, comment },
  });
