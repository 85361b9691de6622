import { useEffectEvent, useLayoutEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { StoreState } from '#/core/base/selectors';
import { useSlice } from '#/core/store/use-slice';
import type { Questions } from '#/features/sell/state/marketplace-questions';
import { marketplaceAnswersRootSelector } from '#/features/sell/state/marketplace-answers-selectors';
import {
  keyOf,
  MarketplaceActions,
  marketplaceAnswersReducer,
  type Question,
} from '#/features/sell/state/marketplace-answers-slice';

type Answer<Kind extends keyof Questions> = Extract<
  Awaited<ReturnType<Questions[Kind]>>,
  { ok: true }
>['data'];

/**
 * What the marketplace answers to a question of this page: a list to choose from, or a price. The page only sees the
 * answer to what it asks now, however late another one comes. Without terms nothing is asked.
 */
export function useMarketplaceAnswer<Kind extends keyof Questions>(
  kind: Kind,
  terms: Parameters<Questions[Kind]>[0] | null,
) {
  useSlice('marketplaceAnswers', marketplaceAnswersReducer);
  const dispatch = useDispatch();
  const question = terms === null ? null : ({ kind, terms } as Question);
  const key = question && keyOf(question);
  const answer = useSelector((state: StoreState) =>
    key === null ? undefined : marketplaceAnswersRootSelector(state).answers[key],
  );
  const ask = () => {
    if (question) dispatch(MarketplaceActions.marketplaceRequest(question));
  };
  const askAnew = useEffectEvent(ask);
  // Before the first frame, which would otherwise show what was answered on an earlier visit.
  useLayoutEffect(() => askAnew(), [key]);
  return {
    data: answer?.data as Answer<Kind> | undefined,
    isLoading: key !== null && !answer,
    hasFailed: answer?.hasFailed === true,
    retry: ask,
  };
}
