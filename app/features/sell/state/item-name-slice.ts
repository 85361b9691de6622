import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import { stepLoader } from '#/core/base/step-loader';
import type { PickedMedia, WrittenText } from '#/core/records';

/** What the item form sends: the texts as typed, and the photos that prove the item authentic. */
export interface ItemFormValues {
  itemName: string;
  description: string;
  images?: PickedMedia[];
}

/** What the item form asks for beside that. */
export interface ItemTerms {
  quantity: number;
  boxAvailable: boolean;
  warranty: boolean;
  acceptReturns: boolean;
  acceptOffers: boolean;
}

/**
 * Name, description and terms of a new listing. A stored item only has the loader and the message of its change here.
 */
export interface ItemNameState {
  itemInfo: { title: WrittenText; description: WrittenText };
  authFiles: PickedMedia[];
  quantity: number;
  boxAvailable: boolean;
  acceptReturn: boolean;
  acceptOffer: boolean;
  warranty: boolean;
  warrantyNote: string | null;
  /** A draft is being saved from this step; `successModal` shows the sheet that tells of it. */
  isLoading: boolean;
  successModal: boolean;
  editLoading: boolean;
  editErrorMessage: string | null;
}

const nothingWritten: WrittenText = { en: null, ar: null };

export const initialState: ItemNameState = {
  itemInfo: { title: nothingWritten, description: nothingWritten },
  authFiles: [],
  quantity: 1,
  boxAvailable: false,
  acceptReturn: true,
  acceptOffer: true,
  warranty: false,
  warrantyNote: null,
  isLoading: false,
  successModal: false,
  editLoading: false,
  editErrorMessage: null,
};

const formValues = (itemInfo: ItemFormValues) => ({ itemInfo });
const editedValues = (itemInfo: ItemFormValues, terms: ItemTerms) => ({ itemInfo, terms });

export const { Creators: ItemNameActions, Types: ItemNameTypes } = createActions({
  addItemInfo: formValues,
  editItemDrafted: editedValues,
  editItemListed: editedValues,
  editItemSuccess: () => ({}),
  editItemFail: (errorMessage?: string) => ({ errorMessage }),
  exitItemInfo: () => ({}),
  /** Closes the sheet and keeps every answer: no draft could be created. */
  closeSuccessModalItemName: () => ({}),
  boxAvailableSelected: (boolVal: boolean) => ({ boolVal }),
  inWarrentySelected: (boolVal: boolean, note: string | null) => ({ boolVal, note }),
  acceptReturnSelected: (boolVal: boolean) => ({ boolVal }),
  acceptOfferSelected: (boolVal: boolean) => ({ boolVal }),
  quantity: (quantity: number) => ({ quantity }),
  clearItemName: () => ({}),
  showSuccessModalItemName: () => ({}),
  hideSuccessModalItemName: () => ({}),
});

/** The marketplace files what a seller types under English, whatever language it is in, and translates it itself. */
export const written = (text: string): WrittenText => ({ en: text, ar: null });

/** Proofs are added to those at hand, so a form that sends all of its photos again empties the slice first. */
const answers = ({ authFiles }: ItemNameState, { itemInfo }: { itemInfo: ItemFormValues }) => ({
  authFiles: [...authFiles, ...(itemInfo.images ?? [])],
  itemInfo: { title: written(itemInfo.itemName), description: written(itemInfo.description) },
});
const editing = () => ({ editLoading: true, editErrorMessage: null });

export const itemNameReducer = createReducer(initialState, ItemNameActions, {
  addItemInfo: (state, action) => ({ ...answers(state, action), ...stepLoader(state, false) }),
  editItemDrafted: editing,
  editItemListed: editing,
  editItemSuccess: () => ({ editLoading: false, editErrorMessage: null }),
  editItemFail: (_, { errorMessage }) => ({ editLoading: false, editErrorMessage: errorMessage ?? null }),
  closeSuccessModalItemName: () => ({ isLoading: false, successModal: false }),
  boxAvailableSelected: (_, { boolVal }) => ({ boxAvailable: boolVal }),
  inWarrentySelected: (_, { boolVal, note }) => ({ warranty: boolVal, warrantyNote: note }),
  acceptReturnSelected: (_, { boolVal }) => ({ acceptReturn: boolVal }),
  acceptOfferSelected: (_, { boolVal }) => ({ acceptOffer: boolVal }),
  quantity: (_, { quantity }) => ({ quantity }),
  clearItemName: () => initialState,
  showSuccessModalItemName: () => ({ isLoading: true, successModal: true }),
  hideSuccessModalItemName: () => ({ isLoading: false }),
});
