import type { Id, ProductRecord } from '#/core/records';

/** What the slices of product lists have in common, beside their paging. */

/** Two columns, or one with the full cards. */
export type ViewType = 'grid' | 'list';

/** These two types are shared on purpose: a switch on one list turns all of them. */
export const viewTypeActions = {
  changeViewTypeToGrid: () => ({}),
  changeViewTypeToList: () => ({}),
};
export const viewTypeChanges = {
  changeViewTypeToGrid: (): { viewType: ViewType } => ({ viewType: 'grid' }),
  changeViewTypeToList: (): { viewType: ViewType } => ({ viewType: 'list' }),
};

/** A press on a heart whose mark comes with the product. */
export const favouriteToggle = (userId: Id, productId: Id, isFavourite: boolean, index: number) => ({
  userId,
  productId,
  isFavourite,
  index,
});

/** The list with the other mark on the product that was pressed. Any entry in `wishlist` marks a favourite. */
export const withToggledFavourite = (
  products: ProductRecord[],
  { isFavourite, index }: ReturnType<typeof favouriteToggle>,
) =>
  products.map((product, position) =>
    position === index ? { ...product, wishlist: isFavourite ? [] : [1, 2] } : product,
  );
