import { on, ownWatcher, put, uncancelled, type Workflow } from '#/core/base/workflows';
import type { ApiResponse } from '#/core/http/response';
import type { Id } from '#/core/records';
import { sellerCall } from '#/core/session/own-call';
import { questions } from './marketplace-questions';
import { MarketplaceActions } from './marketplace-answers-slice';

function* askMarketplace({ question }: ReturnType<typeof MarketplaceActions.marketplaceRequest>): Workflow {
  const ask = questions[question.kind] as (terms: unknown, sellerId: Id) => Promise<ApiResponse>;
  const answer = yield* sellerCall((sellerId) => ask(question.terms, sellerId));
  yield* put(
    answer.ok
      ? MarketplaceActions.marketplaceSuccess(question, answer.data)
      : MarketplaceActions.marketplaceFail(question),
  );
}

// A page asks several questions at once, and each gets its answer.
export const marketplaceAnswersWatcher = ownWatcher(
  uncancelled(
    on(MarketplaceActions.marketplaceRequest, askMarketplace, (_, { question }) =>
      MarketplaceActions.marketplaceFail(question),
    ),
  ),
);
