/*
 * Serves the search screen: product and user searches while the user types, the category tree, the
 * tags and the favourites. Both searches wait for a pause in the typing and then ask for the first
 * matches for the user's audience. Categories come first and tags follow from them. Failures name
 * what was sought, so the reducer can clear and flag that part alone.
 */
import { audience } from '#/core/audience';
import { attempt, call, delay, on, put, watcher, type Workflow } from '#/core/base/workflows';
import { endPage } from '#/core/page-workers';
import type { ProductSearchQuery } from '#/core/records';
import { getCategoriesTreeService, getTagsService, searchProductService } from '#/core/services/products';
import { searchUserService } from '#/core/services/users';
import { logMarketingEvent } from '#/device/marketing';
import { toggleFavourite } from '#/features/product/state/toggle-favourite';
import { SearchActions as Actions } from './search-slice';

const failed = Actions.searchRequestFail;
type Search = Pick<ReturnType<typeof Actions.searchProductRequest>, 'postBody'>;

/** Each key press starts the worker anew, so a word is searched once its typing pauses. */
const pause = 500;

/**
 * Both searches use the same small page, 5 matches from the start, since the screen offers
 * suggestions and not a full list.
 */
function* firstMatches({ keywords }: Search['postBody']): Workflow<ProductSearchQuery> {
  return { keywords, limit: 5, offset: 0, ...(yield* audience()) };
}

function* productSaga({ postBody }: Search): Workflow {
  // A new key press ends the worker while it waits here, so neither the event nor the request
  // below happens for a half-typed word.
  yield* delay(pause);
  const query = yield* call(firstMatches, postBody);
  // Wrapped in attempt so that an error in the marketing call can't keep the search from running.
  yield* attempt('Product Searched', () =>
    logMarketingEvent('Product Searched', { 'Search Text': postBody.keywords }),
  );
  const answer = yield* call(searchProductService, query);
  yield* endPage(answer, {
    loaded: Actions.searchProductRequestSuccess,
    failed: (message) => failed(message, 'products'),
  });
}

function* searchUserSaga({ postBody }: Search): Workflow {
  yield* delay(pause);
  const answer = yield* call(searchUserService, yield* call(firstMatches, postBody));
  yield* endPage(answer, {
    loaded: Actions.searchUserRequestSuccess,
    failed: (message) => failed(message, 'users'),
  });
}

function* categorySaga(): Workflow {
  // The tree is asked for by country alone, so the language is left out of the query.
  const { country } = yield* audience();
  const answer = yield* call(getCategoriesTreeService, { country });
  const tree = yield* endPage(answer, {
    loaded: Actions.categoryRequestSuccess,
    failed: (message) => failed(message, 'categories'),
  });
  // endPage gives back the data when it has loaded them. An empty tree is still truthy and is
  // followed by the tags; a refusal is not.
  if (tree) yield* put(Actions.tagRequest());
}

function* tagSaga(): Workflow {
  const answer = yield* call(getTagsService, yield* audience());
  // No sought is named here, so the reducer ends the loader without flagging a part as failed.
  yield* endPage(answer, { loaded: Actions.tagRequestSuccess, failed });
}

export const searchRootSagaWatcher = watcher(
  on(Actions.searchProductRequest, productSaga, () => failed(undefined, 'products')),
  on(Actions.searchUserRequest, searchUserSaga, () => failed(undefined, 'users')),
  on(Actions.categoryRequest, categorySaga, () => failed(undefined, 'categories')),
  on(Actions.tagRequest, tagSaga),
  on(Actions.searchToggleFavouriteRequest, toggleFavourite(failed)),
);
