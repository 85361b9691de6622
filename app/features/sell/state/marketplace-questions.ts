import {
  isUnknown,
  listAnswer,
  nobodysAnswer,
  numberAnswer,
  recordAnswer,
  recordWith,
  type ApiResponse,
} from '#/core/http/response';
import type { Id } from '#/core/records';
import { calculatePriceService, minimumListingPriceService } from '#/core/services/sellers';
import { shippingMethodsService, shippingPriceService } from '#/core/services/settings';
import {
  getBrandsAssociatedWithCategories,
  getBrandsService,
  productAttributesOtherService,
  productAttributesService,
} from './selling-services';

/**
 * What the marketplace is asked about an item: what its seller can choose, and what that costs. The steps of selling keep
 * the answers in their own slices, and the pages of stored items get them by `useMarketplaceAnswer`.
 */

export const allBrands = async () => listAnswer(await getBrandsService());

/** The brands of a category, or all of them where it has none. */
export async function brandsOf(categoryId: Id | null | undefined) {
  const answer = categoryId ? listAnswer(await getBrandsAssociatedWithCategories(categoryId)) : nobodysAnswer;
  return answer.ok && answer.data.length > 0 ? answer : allBrands();
}

/** What it wants to know of an item of this category and brand. */
export const attributesOf = async ({ categoryId, brandId }: { categoryId: Id; brandId?: Id }) =>
  listAnswer(
    await (brandId
      ? productAttributesService(categoryId, brandId)
      : productAttributesOtherService(categoryId)),
  );

export const shippingMethodsOf = async (country: string) => listAnswer(await shippingMethodsService(country));

type Terms = Parameters<typeof minimumListingPriceService>[1];

/** A charge of 0 means that nobody delivers there, and so does a price that the marketplace doesn't know. */
export async function deliveryChargeOf({
  shippingMethodId = '',
  boxSizeId = '',
  areaId = '',
}: Terms): Promise<ApiResponse<number>> {
  const answer = numberAnswer(await shippingPriceService(shippingMethodId, boxSizeId, areaId));
  return isUnknown(answer) ? { ok: true, status: 404, data: 0 } : answer;
}

export async function minimumPriceOf(terms: Terms, sellerId: Id): Promise<ApiResponse<number>> {
  const answer = recordAnswer(await minimumListingPriceService(sellerId, terms));
  return numberAnswer(answer.ok ? { ...answer, data: answer.data.data?.price } : answer);
}

/** What the seller earns shows as a whole, or not at all. */
export const breakdownOf = async (terms: Terms & { salePrice: number }, sellerId: Id) =>
  recordWith('salePrice', 'commissionAmount', 'price')(await calculatePriceService(sellerId, terms));

/** The questions that the page of a stored item can ask. Each takes its terms, and the seller. */
export const questions = {
  brands: brandsOf,
  attributes: attributesOf,
  shippingMethods: shippingMethodsOf,
  deliveryCharge: deliveryChargeOf,
  minimumPrice: minimumPriceOf,
  breakdown: breakdownOf,
};
export type Questions = typeof questions;
