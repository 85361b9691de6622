import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import type { Questions } from './marketplace-questions';

/** What the page of a stored item asks the marketplace: `{ kind: 'brands', terms: categoryId }`. */
export type Question = {
  [Kind in keyof Questions]: { kind: Kind; terms: Parameters<Questions[Kind]>[0] };
}[keyof Questions];

export const keyOf = (question: Question) => JSON.stringify(question);

export interface MarketplaceAnswersState {
  /** Each answer by its question, so that no page finds that of another. None while the marketplace is being asked. */
  answers: Partial<Record<string, { hasFailed: boolean; data?: unknown }>>;
}

export const initialState: MarketplaceAnswersState = { answers: {} };

export const { Creators: MarketplaceActions } = createActions({
  marketplaceRequest: (question: Question) => ({ question }),
  marketplaceSuccess: (question: Question, data: unknown) => ({ question, data }),
  marketplaceFail: (question: Question) => ({ question }),
});

const keep = (
  { answers }: MarketplaceAnswersState,
  question: Question,
  answer?: MarketplaceAnswersState['answers'][string],
) => ({
  answers: { ...answers, [keyOf(question)]: answer },
});

export const marketplaceAnswersReducer = createReducer(initialState, MarketplaceActions, {
  marketplaceRequest: (state, { question }) => keep(state, question),
  marketplaceSuccess: (state, { question, data }) => keep(state, question, { hasFailed: false, data }),
  marketplaceFail: (state, { question }) => keep(state, question, { hasFailed: true }),
});
