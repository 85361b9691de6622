import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import type { GuestEnquiryRequest } from '#/core/records';

export interface GuestContactUsState {
  isLoading: boolean;
}
export const initialState: GuestContactUsState = { isLoading: false };

export const { Creators: GuestContactUsActions, Types: GuestContactUsTypes } = createActions({
  guestEnquiryRequest: (postBody: GuestEnquiryRequest) => ({ postBody }),
  guestEnquirySuccess: () => ({}),
  guestEnquiryFail: () => ({}),
});

export const guestContactUsReducer = createReducer(initialState, GuestContactUsActions, {
  guestEnquiryRequest: () => ({ isLoading: true }),
  guestEnquirySuccess: () => ({ isLoading: false }),
  guestEnquiryFail: () => ({ isLoading: false }),
});
