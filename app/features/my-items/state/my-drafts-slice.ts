import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import type { Id, SellerItemRecord } from '#/core/records';
import { sellerList } from './seller-list-rules';

/** What the seller has begun to sell, and not handed over yet. */
export interface MyDraftsState {
  draftsItems: SellerItemRecord[];
  draftsLoader: boolean;
  draftRefreshLoader: boolean;
  draftPagingLoader: boolean;
  /** How many drafts the last next page skipped; 0 while only the first page is there. */
  draftOffset: number;
  lastDraftPageReach: boolean;
  hasFailed: boolean;
  draftErrorMessage: string | null;
}

export const initialState: MyDraftsState = {
  draftsItems: [],
  draftsLoader: false,
  draftRefreshLoader: false,
  draftPagingLoader: false,
  draftOffset: 0,
  lastDraftPageReach: false,
  hasFailed: false,
  draftErrorMessage: null,
};

export const { Creators: MyDraftsActions, Types: MyDraftsTypes } = createActions({
  fetchDrafts: () => ({}),
  draftsRefresh: () => ({}),
  fetchMoreDrafts: () => ({}),
  draftsRequestSuccess: (drafts: SellerItemRecord[]) => ({ drafts }),
  draftsRequestFail: (errorMessage?: string) => ({ errorMessage }),
  fetchMoreDraftsSuccess: (moreDrafts: SellerItemRecord[]) => ({ moreDrafts }),
  clearMyDraftPagingLoader: () => ({}),
  lastMyDraftPageReached: () => ({}),
  deleteDraftItem: (draftId: Id) => ({ draftId }),
  draftItemRefreshed: (draftItem: SellerItemRecord) => ({ draftItem }),
});

export const draftsList = sellerList<MyDraftsState, SellerItemRecord>({
  items: 'draftsItems',
  loading: 'draftsLoader',
  refreshing: 'draftRefreshLoader',
  paging: 'draftPagingLoader',
  offset: 'draftOffset',
  isLast: 'lastDraftPageReach',
  error: 'draftErrorMessage',
});

export const myDraftsReducer = createReducer(initialState, MyDraftsActions, {
  fetchDrafts: (state) => ({ ...draftsList.first(state), draftErrorMessage: null }),
  draftsRefresh: draftsList.pulled,
  draftsRequestSuccess: (state, { drafts }) => draftsList.replaced(state, drafts),
  draftsRequestFail: draftsList.firstFailed,
  fetchMoreDrafts: draftsList.next,
  fetchMoreDraftsSuccess: (state, { moreDrafts }) => draftsList.added(state, { data: moreDrafts }),
  clearMyDraftPagingLoader: (state) => draftsList.nextFailed(state, {}),
  lastMyDraftPageReached: draftsList.ended,
  deleteDraftItem: (state, { draftId }) => draftsList.without(state, draftId),
  draftItemRefreshed: (state, { draftItem }) => draftsList.toTop(state, draftItem),
});
