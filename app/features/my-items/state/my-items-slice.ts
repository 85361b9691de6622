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
  /** Why the reviewers didn't get the current item. */
  submitEditListErrorMessage: string | null;
  /** The listings whose changes are being submitted. */
  submitEditListLoader: Id[];
  /** The drafts that are being submitted. */
  submitEditDraftLoader: Id[];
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
  submitEditListLoader: [],
  submitEditDraftLoader: [],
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
  // What has been sent ends for one item, or without an id for all of them.
  submitNewEditValuesSuccess: (itemId?: Id) => ({ itemId }),
  submitNewEditFail: (errorMessage?: string, itemId?: Id) => ({ errorMessage, itemId }),
  discardEditChanges: () => ({}),
  discardEditChangesEnd: (itemId?: Id) => ({ itemId }),
  editSubmitDraft: () => ({}),
  editSubmitDraftClearLoader: (itemId?: Id) => ({ itemId }),
  paidOrderCount: () => ({}),
  paidOrderCountSuccess: (data: number) => ({ data }),
  resetPaidOrderCount: () => ({}),
});

const fetching = () => ({ loadingSingleItem: true, missing: null });

const withCurrent = (ids: Id[], { selectedItem }: MyItemsState) =>
  selectedItem ? [...ids, selectedItem.id] : ids;
const without = (ids: Id[], itemId?: Id) => (itemId ? ids.filter((id) => id !== itemId) : []);

const submitting = (state: MyItemsState) => ({
  submitEditListLoader: withCurrent(state.submitEditListLoader, state),
});
const submitted = (state: MyItemsState, itemId?: Id, errorMessage: string | null = null) => ({
  submitEditListLoader: without(state.submitEditListLoader, itemId),
  submitEditListErrorMessage:
    !itemId || itemId === state.selectedItem?.id ? errorMessage : state.submitEditListErrorMessage,
});

export const myItemsReducer = createReducer(initialState, MyItemsActions, {
  selectItem: (_, { item, isDraft }) => ({
    selectedItem: item,
    isDraft,
    loadingSingleItem: false,
    // It was about another item, or about this one before it was corrected.
    submitEditListErrorMessage: null,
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
  submitNewEditValuesSuccess: (state, { itemId }) => submitted(state, itemId),
  submitNewEditFail: (state, { errorMessage, itemId }) => submitted(state, itemId, errorMessage),
  discardEditChanges: (state) => ({
    submitEditListErrorMessage: null,
    discarding: withCurrent(state.discarding, state),
  }),
  discardEditChangesEnd: ({ discarding }, { itemId }) => ({ discarding: without(discarding, itemId) }),
  editSubmitDraft: (state) => ({
    submitEditDraftLoader: withCurrent(state.submitEditDraftLoader, state),
  }),
  editSubmitDraftClearLoader: ({ submitEditDraftLoader }, { itemId }) => ({
    submitEditDraftLoader: without(submitEditDraftLoader, itemId),
  }),
  paidOrderCountSuccess: (_, { data }) => ({ paidOrderCount: data }),
  resetPaidOrderCount: () => ({ paidOrderCount: 0 }),
});
