import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import type { Offers } from './offers';

/** What the page of a stored item asks the marketplace: `{ kind: 'brands', terms: categoryId }`. */
export type Question = {
  [Kind in keyof Offers]: { kind: Kind; terms: Parameters<Offers[Kind]>[0] };
}[keyof Offers];

export const keyOf = (question: Question) => JSON.stringify(question);

export interface OffersState {
  /** Each answer by its question, so that no page finds that of another. None while the marketplace is being asked. */
  answers: Partial<Record<string, { hasFailed: boolean; data?: unknown }>>;
}

export const initialState: OffersState = { answers: {} };

export const { Creators: OffersActions } = createActions({
  askOffer: (question: Question) => ({ question }),
  offerSuccess: (question: Question, data: unknown) => ({ question, data }),
  offerFail: (question: Question) => ({ question }),
});

const keep = ({ answers }: OffersState, question: Question, answer?: OffersState['answers'][string]) => ({
  answers: { ...answers, [keyOf(question)]: answer },
});

export const offersReducer = createReducer(initialState, OffersActions, {
  askOffer: (state, { question }) => keep(state, question),
  offerSuccess: (state, { question, data }) => keep(state, question, { hasFailed: false, data }),
  offerFail: (state, { question }) => keep(state, question, { hasFailed: true }),
});
