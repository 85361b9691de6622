import { on, ownWatcher, put, uncancelled, type Workflow } from '#/core/base/workflows';
import type { ApiResponse } from '#/core/http/response';
import type { Id } from '#/core/records';
import { sellerCall } from '#/core/session/own-call';
import { offers } from './offers';
import { OffersActions } from './offers-slice';

function* askMarketplace({ question }: ReturnType<typeof OffersActions.askOffer>): Workflow {
  const ask = offers[question.kind] as (terms: unknown, sellerId: Id) => Promise<ApiResponse>;
  const answer = yield* sellerCall((sellerId) => ask(question.terms, sellerId));
  yield* put(
    answer.ok ? OffersActions.offerSuccess(question, answer.data) : OffersActions.offerFail(question),
  );
}

// A page asks several questions at once, and each gets its answer.
export const offersWatcher = ownWatcher(
  uncancelled(
    on(OffersActions.askOffer, askMarketplace, (_, { question }) => OffersActions.offerFail(question)),
  ),
);
