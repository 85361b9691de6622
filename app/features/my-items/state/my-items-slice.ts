import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import type { Id, OrderRecord, SellerItemRecord } from '#/core/records';

export interface MyItemsState {
  /** The listing, draft or sold order that the seller works on, as the server sent it last. */
  selectedItem: SellerItemRecord | OrderRecord | null;
  isDraft: boolean;
  loadingSingleItem: boolean;
  /** The item or order that a link names didn't come. `isUnknown`: the seller has none like it. */
  missing: { id: string; isUnknown: boolean } | null;
  deleteAlertModal: boolean;
  /** What the seller was asked about. The current item can be another one by the time of the answer. */
  itemToDelete: SellerItemRecord | null;
  submitEditListErrorMessage: string | null;
  submitEditListLoader: boolean;
  submitEditDraftLoader: boolean;
  /** The listings whose changes are being dropped. Until the marketplace has answered, they still show them. */
  discarding: Id[];
  paidOrderCount: number;
}

export const initialState: MyItemsState = {
  selectedItem: null,
  isDraft: false,
  loadingSingleItem: false,
  missing: null,
  deleteAlertModal: false,
  itemToDelete: null,
  submitEditListErrorMessage: null,
  submitEditListLoader: false,
  submitEditDraftLoader: false,
  discarding: [],
  paidOrderCount: 0,
};

export const { Creators: MyItemsActions, Types: MyItemsTypes } = createActions({
  selectItem: (item: SellerItemRecord, isDraft: boolean) => ({ item, isDraft }),
  /** Null where a link names an order that the seller doesn't have. */
  selectOrder: (order: OrderRecord | null) => ({ order }),
  fetchSingleList: (itemId: Id) => ({ itemId }),
  fetchSingleDraft: (draftId: Id) => ({ draftId }),
  fetchingFailed: (id: string, isUnknown: boolean) => ({ id, isUnknown }),
  /**
   * The screen for which a link has named this item or order is no longer in front: a record that comes now would
   * replace another one.
   */
  stopFetching: (id: string) => ({ id }),
  deleteItemModalShow: (item: SellerItemRecord | null = null) => ({ item }),
  deleteItemModalHide: () => ({}),
  changePublishStatus: (status: boolean) => ({ status }),
  submitNewEditValues: () => ({}),
  submitRejectEditValues: () => ({}),
  submitNewEditValuesSuccess: () => ({}),
  submitNewEditFail: (errorMessage?: string) => ({ errorMessage }),
  discardEditChanges: () => ({}),
  /** Without an id, all of them. */
  discardEditChangesEnd: (itemId?: Id) => ({ itemId }),
  editSubmitDraft: () => ({}),
  editSubmitDraftClearLoader: () => ({}),
  paidOrderCount: () => ({}),
  paidOrderCountSuccess: (data: number) => ({ data }),
  resetPaidOrderCount: () => ({}),
});

const fetching = () => ({ loadingSingleItem: true, missing: null });
const submitting = () => ({ submitEditListLoader: true });

export const myItemsReducer = createReducer(initialState, MyItemsActions, {
  selectItem: ({ selectedItem, submitEditListErrorMessage }, { item, isDraft }) => ({
    selectedItem: item,
    isDraft,
    loadingSingleItem: false,
    // Why the changes of another item were refused says nothing about this one.
    submitEditListErrorMessage: selectedItem?.id === item.id ? submitEditListErrorMessage : null,
  }),
  selectOrder: (_, { order }) => ({ selectedItem: order, isDraft: false, loadingSingleItem: false }),
  fetchSingleList: fetching,
  fetchSingleDraft: fetching,
  fetchingFailed: (_, { id, isUnknown }) => ({ loadingSingleItem: false, missing: { id, isUnknown } }),
  stopFetching: () => ({ loadingSingleItem: false, missing: null }),
  deleteItemModalShow: (_, { item }) => ({ deleteAlertModal: true, itemToDelete: item }),
  deleteItemModalHide: () => ({ deleteAlertModal: false, itemToDelete: null }),
  submitNewEditValues: submitting,
  submitRejectEditValues: submitting,
  submitNewEditValuesSuccess: () => ({ submitEditListLoader: false, submitEditListErrorMessage: null }),
  submitNewEditFail: (_, { errorMessage }) => ({
    submitEditListLoader: false,
    submitEditListErrorMessage: errorMessage ?? null,
  }),
  discardEditChanges: ({ selectedItem, discarding }) => ({
    submitEditListErrorMessage: null,
    discarding: selectedItem ? [...discarding, selectedItem.id] : discarding,
  }),
  discardEditChangesEnd: ({ discarding }, { itemId }) => ({
    discarding: itemId ? discarding.filter((id) => id !== itemId) : [],
  }),
  editSubmitDraft: () => ({ submitEditDraftLoader: true }),
  editSubmitDraftClearLoader: () => ({ submitEditDraftLoader: false }),
  paidOrderCountSuccess: (_, { data }) => ({ paidOrderCount: data }),
  resetPaidOrderCount: () => ({ paidOrderCount: 0 }),
});
