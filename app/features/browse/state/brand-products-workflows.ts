/*
 * Loads the products of a brand or of a tag and hands the answers to the brand products slice as
 * actions. Brand loads share brandPage, with or without a filter, and endPage gets the answer
 * along with the actions it may end in. The next page takes its offset and filter from the state,
 * so it goes on from whatever the slice holds at that moment. First pages, the next page and the
 * reset form one group in pageWorkers, while the favourite toggle is watched outside it.
 */
import { call, on, put, select, unreported, watcher, type Workflow } from '#/core/base/workflows';
import type { ApiResponse } from '#/core/http/response';
import { endPage, latestFirst, pageWorkers } from '#/core/page-workers';
import type { AppliedFilter, Id, ProductRecord } from '#/core/records';
import { getProductsByBrandService, getProductsByTagService } from '#/core/services/products';
import { toggleFavourite } from '#/features/product/state/toggle-favourite';
import { brandProductsRootSelector } from './brand-products-selectors';
import { BrandProductsActions as Actions, brandProductsPerPage } from './brand-products-slice';

type Filtered = ReturnType<typeof Actions.brandProductFilterRequest>;

const failed = Actions.brandProductRequestFail;
const firstPage = { loaded: Actions.brandProductRequestSuccess, failed };

function* brandPage(
  brandId: Id,
  filter: AppliedFilter | null,
  offset = 0,
): Workflow<ApiResponse<ProductRecord[]>> {
  // The filter is spread last, so a field it shares with the paging query wins. A null filter
  // spreads to nothing and leaves the plain query.
  const query = yield* call(latestFirst, brandProductsPerPage, offset);
  return yield* call(getProductsByBrandService, brandId, { ...query, ...filter });
}

function* brandProductSaga({ brandId }: { brandId: Id }): Workflow {
  yield* endPage(yield* call(brandPage, brandId, null), firstPage);
}

function* brandProductFilterSaga({ brandId, queryParams }: Filtered): Workflow {
  yield* endPage(yield* call(brandPage, brandId, queryParams), firstPage);
}

function* pagintedBrandProductSaga({ brandId }: { brandId?: Id }): Workflow {
  // A list without a brand has no further page to ask for, so it is marked as ended without a
  // request.
  if (!brandId) {
    // The products of a tag come all at once.
    yield* put(Actions.paginatedBrandLastItem());
    return;
  }
  // The action carries no offset or filter. Both are read when the saga runs, so a filter that the
  // state holds stays in force for later pages.
  const { offset, queryParams } = yield* select(brandProductsRootSelector);
  yield* endPage(yield* call(brandPage, brandId, queryParams, offset), {
    loaded: Actions.paginatedBrandProductSuccess,
    ended: Actions.paginatedBrandLastItem,
    failed,
  });
}

function* tagProductSaga({ tagId }: { tagId: Id }): Workflow {
  const answer = yield* call(getProductsByTagService, tagId);
  yield* endPage(answer, { loaded: Actions.tagProductRequestSuccess, failed });
}

/**
 * An error becomes text before it enters the state: a TypeError with the message "Failed to fetch"
 * arrives as "TypeError: Failed to fetch".
 */
const thrown = (error: unknown) => failed(String(error));

export const brandProductsRootSagaWatcher = watcher(
  ...pageWorkers({
    first: [
      on(Actions.brandProductRequest, unreported(brandProductSaga, thrown)),
      on(Actions.brandProductRequestRefresh, unreported(brandProductSaga, thrown)),
      on(Actions.brandProductFilterRequest, unreported(brandProductFilterSaga, thrown)),
      on(Actions.tagProductRequest, unreported(tagProductSaga, thrown)),
    ],
    next: on(Actions.paginatedBrandProductRequest, unreported(pagintedBrandProductSaga, thrown)),
    reset: Actions.brandMenuReset,
  }),
  on(Actions.brandToggleFavouriteRequest, unreported(toggleFavourite(failed), thrown)),
);
