import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';

/** The step from a buyer's account to a seller's. */
export interface FirstTimeSellState {
  isLoading: boolean;
  errorMessage: string | null;
}

export const initialState: FirstTimeSellState = { isLoading: false, errorMessage: null };

export const { Creators: FirstSellActions, Types: FirstSellTypes } = createActions({
  /** From the selling flow, which goes on to the photos. */
  registerSeller: () => ({}),
  /** From anywhere else; the user stays where they are. */
  registerSellerGlobal: () => ({}),
  registerSellerSuccess: () => ({}),
  registerSellerFail: (errorMessage?: string) => ({ errorMessage }),
});

const registering = () => ({ isLoading: true });

export const firstSellReducer = createReducer(initialState, FirstSellActions, {
  registerSeller: registering,
  registerSellerGlobal: registering,
  registerSellerSuccess: () => ({ isLoading: false }),
  registerSellerFail: (_, { errorMessage }) => ({ isLoading: false, errorMessage: errorMessage ?? null }),
});
