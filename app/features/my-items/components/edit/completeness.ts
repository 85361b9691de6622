import { itemsOf } from '#/core/base/items-of';
import type { SellerItemRecord } from '#/core/records';

interface Demands {
  minimumImages: number;
  /** How many attributes the marketplace asks for with the item's category and brand. */
  specSize: number;
  /** The item has moved to another category, and still has the brand and attributes of the old one. */
  isNewCategory: boolean;
}

/** Which sides of an item are complete. */
export function completeness(item: SellerItemRecord, { minimumImages, specSize, isNewCategory }: Demands) {
  const { images, attribute, category, itemCondition, title, description } = item;
  const attributes = attribute?.length;
  return {
    photos: itemsOf(images).length >= minimumImages,
    category: Boolean(category?.name),
    specs: !isNewCategory && attributes !== undefined && attributes > 0 === specSize > 0,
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
