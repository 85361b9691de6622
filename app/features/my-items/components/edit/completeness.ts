import { itemsOf } from '#/core/base/items-of';
import type { SellerItemRecord } from '#/core/records';

interface Demands {
  minimumImages: number;
  /** How many attributes the marketplace asks for with the item's category and brand, once it has said so. */
  specSize: number | undefined;
}

/** Which sides of an item are complete. */
export function completeness(item: SellerItemRecord, { minimumImages, specSize }: Demands) {
  const { images, attribute, category, itemCondition, title, description } = item;
  const attributes = attribute?.length;
  // While nobody knows what is asked for, nothing says that an answer is missing.
  const asked = specSize ?? attributes ?? 0;
  return {
    photos: itemsOf(images).length >= minimumImages,
    category: Boolean(category?.name),
    specs: attributes !== undefined && attributes > 0 === asked > 0,
    condition: Boolean(itemCondition?.name),
    texts: Boolean(title && description),
    delivery: Boolean(item.price && item.boxSizeId && item.shippingMethod?.id && item.pickupAddress?.id),
  };
}

/** Whether the reviewers take the item. They ask for a price and a box, and choose the shipping method themselves. */
export function isReady(item: SellerItemRecord, sides: ReturnType<typeof completeness>) {
  const { photos, category, specs, condition, texts } = sides;
  const isWhole = photos && condition && texts && (!item.draft || (category && specs));
  return isWhole && Boolean(item.pickupAddress?.id && item.boxSize?.id && item.salePrice);
}
