import { useEffectEvent, useLayoutEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { StoreState } from '#/core/base/selectors';
import { useSlice } from '#/core/store/use-slice';
import type { Offers } from '#/features/sell/state/offers';
import { offersRootSelector } from '#/features/sell/state/offers-selectors';
import { keyOf, OffersActions, offersReducer, type Question } from '#/features/sell/state/offers-slice';

type Answer<Kind extends keyof Offers> = Extract<Awaited<ReturnType<Offers[Kind]>>, { ok: true }>['data'];

/**
 * What the marketplace answers to a question of this page: a list to choose from, or a price. The page only sees the
 * answer to what it asks now, however late another one comes. Without terms nothing is asked.
 */
export function useAnswer<Kind extends keyof Offers>(kind: Kind, terms: Parameters<Offers[Kind]>[0] | null) {
  useSlice('offers', offersReducer);
  const dispatch = useDispatch();
  const question = terms === null ? null : ({ kind, terms } as Question);
  const key = question && keyOf(question);
  const answer = useSelector((state: StoreState) =>
    key === null ? undefined : offersRootSelector(state).answers[key],
  );
  const ask = () => {
    if (question) dispatch(OffersActions.askOffer(question));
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
