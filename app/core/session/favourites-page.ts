import { call, select } from 'typed-redux-saga';
import type { Workflow } from '#/core/base/workflows';
import { listAnswer, type ApiResponse } from '#/core/http/response';
import { latestFirst } from '#/core/page-workers';
import type { Id, ProductRecord } from '#/core/records';
import { getFavouriteProducts } from '#/core/services/products';
import { rootStateSelector } from './root-selectors';

/** A page of a user's favourites, newest first. Once that user has signed out, the answer counts as a failure. */
export function* favouritesPage(
  userId: Id,
  limit: number,
  offset = 0,
): Workflow<ApiResponse<ProductRecord[]>> {
  const query = yield* call(latestFirst, limit, offset);
  const answer = listAnswer(yield* call(getFavouriteProducts, userId, query));
  const { userProfile } = yield* select(rootStateSelector);
  return userProfile?.id === userId ? answer : { ok: false };
}
