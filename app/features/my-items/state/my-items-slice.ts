import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import type { Id, OrderRecord, SellerItemRecord } from '#/core/records';

export interface MyItemsState {
  /** The listing, draft or sold order that the seller works on, as the server sent it last. */
  selectedItem: SellerItemRecord | OrderRecord | null;
  isDraft: boolean;
  loadingSingleItem: boolean;
  deleteAlertModal: boolean;
  submitEditListErrorMessage: string | null;
  submitEditListLoader: boolean;
  submitEditDraftLoader: boolean;
  paidOrderCount: number;
}

export const initialState: MyItemsState = {
  selectedItem: null,
  isDraft: false,
  loadingSingleItem: false,
  deleteAlertModal: false,
  submitEditListErrorMessage: null,
  submitEditListLoader: false,
  submitEditDraftLoader: false,
  paidOrderCount: 0,
};

export const { Creators: MyItemsActions, Types: MyItemsTypes } = createActions({
  selectItem: (item: SellerItemRecord, isDraft: boolean) => ({ item, isDraft }),
  selectOrder: (order: OrderRecord) => ({ order }),
  fetchSingleList: (itemId: Id) => ({ itemId }),
  fetchSingleDraft: (draftId: Id) => ({ draftId }),
  deleteItemModalShow: () => ({}),
  deleteItemModalHide: () => ({}),
  changePublishStatus: (status: boolean) => ({ status }),
  submitNewEditValues: () => ({}),
  submitRejectEditValues: () => ({}),
  submitNewEditValuesSuccess: () => ({}),
  submitNewEditFail: (errorMessage?: string) => ({ errorMessage }),
  discardEditChanges: () => ({}),
  editSubmitDraft: () => ({}),
  editSubmitDraftClearLoader: () => ({}),
  paidOrderCount: () => ({}),
  paidOrderCountSuccess: (data: number) => ({ data }),
  resetPaidOrderCount: () => ({}),
});

const fetching = () => ({ loadingSingleItem: true });
const submitting = () => ({ submitEditListLoader: true });

export const myItemsReducer = createReducer(initialState, MyItemsActions, {
  selectItem: (_, { item, isDraft }) => ({ selectedItem: item, isDraft, loadingSingleItem: false }),
  selectOrder: (_, { order }) => ({ selectedItem: order, isDraft: false, loadingSingleItem: false }),
  fetchSingleList: fetching,
  fetchSingleDraft: fetching,
  deleteItemModalShow: () => ({ deleteAlertModal: true }),
  deleteItemModalHide: () => ({ deleteAlertModal: false }),
  submitNewEditValues: submitting,
  submitRejectEditValues: submitting,
  submitNewEditValuesSuccess: () => ({ submitEditListLoader: false, submitEditListErrorMessage: null }),
  submitNewEditFail: (_, { errorMessage }) => ({
    submitEditListLoader: false,
    submitEditListErrorMessage: errorMessage ?? null,
  }),
  discardEditChanges: () => ({ submitEditListErrorMessage: null }),
  editSubmitDraft: () => ({ submitEditDraftLoader: true }),
  editSubmitDraftClearLoader: () => ({ submitEditDraftLoader: false }),
  paidOrderCountSuccess: (_, { data }) => ({ paidOrderCount: data }),
  resetPaidOrderCount: () => ({ paidOrderCount: 0 }),
});
