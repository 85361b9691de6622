import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import type { Id, SellerItemRecord } from '#/core/records';
import { sellerList } from './seller-list-rules';

/** The seller's listings past the draft: under review, on sale, taken off sale or rejected. */
export interface MyListItemsState {
  listedItems: SellerItemRecord[];
  listLoading: boolean;
  listRefreshLoader: boolean;
  listPagingLoader: boolean;
  /** How many listings the last next page skipped; 0 while only the first page is there. */
  listOffset: number;
  lastListPageReach: boolean;
  hasFailed: boolean;
  errorMessage: string | null;
}

export const initialState: MyListItemsState = {
  listedItems: [],
  listLoading: false,
  listRefreshLoader: false,
  listPagingLoader: false,
  listOffset: 0,
  lastListPageReach: false,
  hasFailed: false,
  errorMessage: null,
};

export const { Creators: MyListItemsActions, Types: MyListItemsTypes } = createActions({
  fetchListedItems: () => ({}),
  refreshedAllItems: () => ({}),
  fetchMoreListItems: () => ({}),
  fetchListedSuccess: (items: SellerItemRecord[]) => ({ items }),
  fetchListedFail: (errorMessage?: string) => ({ errorMessage }),
  fetchMoreListItemsSuccess: (items: SellerItemRecord[]) => ({ items }),
  clearPagingLoader: () => ({}),
  lastPageReached: () => ({}),
  deleteListedItem: (listedId: Id) => ({ listedId }),
  listedItemRefreshed: (listedItem: SellerItemRecord) => ({ listedItem }),
});

export const listingsList = sellerList<MyListItemsState, SellerItemRecord>({
  items: 'listedItems',
  loading: 'listLoading',
  refreshing: 'listRefreshLoader',
  paging: 'listPagingLoader',
  offset: 'listOffset',
  isLast: 'lastListPageReach',
});

export const myItemsListReducer = createReducer(initialState, MyListItemsActions, {
  fetchListedItems: (state) => listingsList.first(state),
  refreshedAllItems: listingsList.pulled,
  fetchListedSuccess: (state, { items }) => listingsList.replaced(state, items),
  fetchListedFail: listingsList.firstFailed,
  fetchMoreListItems: listingsList.next,
  fetchMoreListItemsSuccess: (state, { items }) => listingsList.added(state, { data: items }),
  clearPagingLoader: (state) => listingsList.nextFailed(state, {}),
  lastPageReached: listingsList.ended,
  deleteListedItem: (state, { listedId }) => listingsList.without(state, listedId),
  listedItemRefreshed: (state, { listedItem }) => listingsList.toTop(state, listedItem),
});
