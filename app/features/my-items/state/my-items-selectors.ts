import { createSelector, createStructuredSelector } from 'reselect';
import { itemsOf } from '#/core/base/items-of';
import { fieldSelector, sliceSelector, type StoreState } from '#/core/base/selectors';
import type { Id, ListingAttribute, OrderRecord, PickedMedia, ProductAttribute } from '#/core/records';
import { isRTL } from '#/platform/direction';
import { initialState, type MyItemsState } from './my-items-slice';

export const myItemsRootSelector = sliceSelector('myItems', initialState);

export const selectorItem = fieldSelector(myItemsRootSelector, 'selectedItem');
export const selectorIsDraft = fieldSelector(myItemsRootSelector, 'isDraft');
export const deleteAlertSelector = fieldSelector(myItemsRootSelector, 'deleteAlertModal');
/** Whether this runs for the current item, and not just for another one. */
const isRunning = (field: 'submitEditListLoader' | 'submitEditDraftLoader') => () => (state: StoreState) => {
  const { selectedItem, [field]: ids } = myItemsRootSelector(state);
  return selectedItem !== null && ids.includes(selectedItem.id);
};
export const submitUpdatesButtonLoaderSelector = isRunning('submitEditListLoader');
export const submitEditDraftButtonLoaderSelector = isRunning('submitEditDraftLoader');
export const submitUpdatesErrorMessageSelector = fieldSelector(
  myItemsRootSelector,
  'submitEditListErrorMessage',
);
export const paidOrderCountSelector = fieldSelector(myItemsRootSelector, 'paidOrderCount');
export const selectSingleItemLoader = fieldSelector(myItemsRootSelector, 'loadingSingleItem');

export const selectMissing = fieldSelector(myItemsRootSelector, 'missing');
export const selectDiscarding = fieldSelector(myItemsRootSelector, 'discarding');
export const selectItemToDelete = fieldSelector(myItemsRootSelector, 'itemToDelete');

export const itemSelection = selectorItem();

const isOrder = (item: MyItemsState['selectedItem']): item is OrderRecord =>
  item !== null && 'orderNumber' in item;

/** The current record where it is a listing or a draft. */
export const selectedListing = (state: StoreState) => {
  const item = itemSelection(state);
  return isOrder(item) ? null : item;
};
/** The current record where it is a sold order. */
export const selectedOrder = (state: StoreState) => {
  const item = itemSelection(state);
  return isOrder(item) ? item : null;
};

/** An attribute of the current item, in the shape in which the specs step keeps a chosen one. */
export interface SelectedAttribute {
  id: Id;
  attribute: ListingAttribute;
}

/** The server sends plain texts in the language of the layout. */
function chosen({
  id,
  attributeId,
  attributeValueId,
  name,
  value,
}: Required<ProductAttribute>): SelectedAttribute {
  const language = isRTL() ? 'ar' : 'en';
  return {
    id,
    attribute: { attributeId, name: { [language]: name }, value: { [language]: value }, attributeValueId },
  };
}

const attributes = createSelector([selectedListing], (item) =>
  // The seller's own items always name what was chosen.
  (itemsOf(item?.attribute) as Required<ProductAttribute>[]).map(chosen),
);
export const selectorAttributes = () => attributes;

export const selectorMapAttributes = () =>
  createSelector([attributes], (list): Record<Id, SelectedAttribute> =>
    Object.fromEntries(list.map((entry) => [entry.attribute.attributeId, entry])),
  );

/** Stored media have an address, but neither a name nor, for photos, a type. */
export type ItemMedia = Pick<PickedMedia, 'uri'> & Partial<PickedMedia>;

/** The item's photos and video, as the media picker takes them. */
export const assetsSelector = () =>
  createSelector([selectedListing], (item): ItemMedia[] => {
    const photos = itemsOf(item?.images).map((uri) => ({ uri }));
    if (!item?.video) return photos;
    return [...photos, { uri: item.video, thumbnail: item.videoThumbnail, type: 'video/mp4' }];
  });

/** Brand and attribute values, or false where the item has no automatic title. */
export const autoTitleSelector = () =>
  createSelector([selectedListing], (item) => {
    const values = itemsOf(item?.attribute);
    if (!item?.brand?.name || values.length === 0) return false;
    return [item.brand.name, ...values.map(({ value }) => value)].join(' | ');
  });

export const myItemsStateSelector = createStructuredSelector({
  selectedItem: selectorItem(),
  isDraft: selectorIsDraft(),
  selectedAttributes: selectorAttributes(),
  selectedAttributesMap: selectorMapAttributes(),
  selectedAssets: assetsSelector(),
  selectedAutoTitle: autoTitleSelector(),
  deleteAlertSelector: deleteAlertSelector(),
  submitUpdatesButtonLoader: submitUpdatesButtonLoaderSelector(),
  submitEditDraftLoader: submitEditDraftButtonLoaderSelector(),
  submitUpdatesErrorMessage: submitUpdatesErrorMessageSelector(),
  paidOrderCount: paidOrderCountSelector(),
  singleItemLoader: selectSingleItemLoader(),
  missing: selectMissing(),
  discarding: selectDiscarding(),
  itemToDelete: selectItemToDelete(),
});
