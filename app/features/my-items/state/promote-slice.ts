import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import type { DateText, SellerItemRecord } from '#/core/records';

/** A seller lowers the price of a listing for a while, which moves it up in the search. */
export interface PromoteState {
  /** A promotion begins or ends. After a success it lasts until the screen has closed. */
  promoteItemLoader: boolean;
  promoteItemErrorMessage: string | null;
  cancelPromotionModal: boolean;
  promoteSuccessModal: boolean;
}

export const initialState: PromoteState = {
  promoteItemLoader: false,
  promoteItemErrorMessage: null,
  cancelPromotionModal: false,
  promoteSuccessModal: false,
};

export const { Creators: PromotionActions, Types: PromotionTypes } = createActions({
  promoteItem: (discount: number, promotionMode: string, startDate: DateText, endDate: DateText) => ({
    discount,
    promotionMode,
    startDate,
    endDate,
  }),
  promoteSuccess: () => ({}),
  hidePromoteSuccessModal: () => ({}),
  promoteFail: (errorMessage?: string) => ({ errorMessage }),
  cancelPromotionModal: () => ({}),
  hidePromotionModal: () => ({}),
  cancelPromotion: (item?: SellerItemRecord) => ({ item }),
  cancelPromotionSuccess: () => ({}),
  cancelPromotionFail: (errorMessage?: string) => ({ errorMessage }),
});

const starting = () => ({ promoteItemLoader: true, promoteItemErrorMessage: null });
const done = { promoteItemLoader: false, promoteItemErrorMessage: null };
const failed = (_: PromoteState, { errorMessage }: { errorMessage?: string }) => ({
  promoteItemLoader: false,
  promoteItemErrorMessage: errorMessage ?? null,
});

export const promoteReducer = createReducer(initialState, PromotionActions, {
  // The success of another listing may still be showing.
  promoteItem: () => ({ ...starting(), promoteSuccessModal: false }),
  cancelPromotion: starting,
  promoteSuccess: () => ({ ...done, promoteSuccessModal: true }),
  hidePromoteSuccessModal: () => ({ promoteSuccessModal: false }),
  promoteFail: failed,
  cancelPromotionFail: failed,
  cancelPromotionModal: ({ cancelPromotionModal }) => ({ cancelPromotionModal: !cancelPromotionModal }),
  hidePromotionModal: () => ({ cancelPromotionModal: false }),
  cancelPromotionSuccess: () => done,
});
