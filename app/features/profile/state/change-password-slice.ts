import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';

export interface ChangePasswordState {
  isLoading: boolean;
  /** The server's text on a refused change. */
  apiErrorMessage: string | null;
}

export const initialState: ChangePasswordState = { isLoading: false, apiErrorMessage: null };

/** The current password, and the one that takes its place. Both only pass through. */
interface PasswordChange {
  password: string;
  newPassword: string;
}

export const { Creators: ChangePasswordActions, Types: ChangePasswordTypes } = createActions({
  requestChangePassword: (data: PasswordChange) => ({ data }),
  // The reset of a forgotten password shares these two types.
  changePasswordSuccess: () => ({}),
  changePasswordFail: (errorMessage?: string) => ({ errorMessage }),
  changePasswordRest: () => ({}),
});

export const changePasswordReducer = createReducer(initialState, ChangePasswordActions, {
  requestChangePassword: () => ({ isLoading: true, apiErrorMessage: null }),
  changePasswordSuccess: () => initialState,
  changePasswordFail: (_, { errorMessage }) => ({ isLoading: false, apiErrorMessage: errorMessage ?? null }),
  changePasswordRest: () => initialState,
});
