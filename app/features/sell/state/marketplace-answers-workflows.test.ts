import { expect, it } from 'vitest';
import { userLeft } from '#/core/base/slices';
import { startApp } from '#/testing/app';
import { later, refusal, settled, type Answer } from '#/testing/server';
import { seller } from '#/testing/selling';
import { marketplaceAnswersRootSelector } from './marketplace-answers-selectors';
import {
  keyOf,
  MarketplaceActions,
  marketplaceAnswersReducer,
  type Question,
} from './marketplace-answers-slice';

const brandsOf = (terms: string): Question => ({ kind: 'brands', terms });
const [lamps, vases] = [brandsOf('lamps'), brandsOf('vases')];
const call = (category: string) => `GET api/Products/categories/${category}/brands`;

async function start(answers: Record<string, Answer>) {
  const app = await startApp({
    user: seller,
    slices: { marketplaceAnswers: marketplaceAnswersReducer },
    answers,
  });
  return {
    ...app,
    answerTo: (question: Question) => app.read(marketplaceAnswersRootSelector).answers[keyOf(question)],
  };
}

it('keeps each answer by its question, in whatever order they come', async () => {
  const [late, quick] = [later<unknown>(), later<unknown>()];
  const { dispatch, answerTo } = await start({ [call('lamps')]: late.wait, [call('vases')]: quick.wait });
  await dispatch(MarketplaceActions.marketplaceRequest(lamps), MarketplaceActions.marketplaceRequest(vases));
  quick.answer([{ id: 'v' }]);
  await settled();
  expect([answerTo(lamps), answerTo(vases)]).toMatchObject([undefined, { data: [{ id: 'v' }] }]);
  late.answer([{ id: 'l' }]);
  await settled();
  expect([answerTo(lamps), answerTo(vases)]).toMatchObject([
    { data: [{ id: 'l' }] },
    { data: [{ id: 'v' }] },
  ]);
});

it('tells of a failure, and forgets it when it is asked again', async () => {
  const price: Question = { kind: 'minimumPrice', terms: { boxSizeId: 'small' } };
  const minimum = 'POST api/Sellers/s1/minimum-listing-price';
  const { dispatch, answerTo, answers } = await start({ [minimum]: refusal(500) });
  await dispatch(MarketplaceActions.marketplaceRequest(price));
  expect(answerTo(price)).toEqual({ hasFailed: true });
  answers[minimum] = { data: { price: 3 } };
  await dispatch(MarketplaceActions.marketplaceRequest(price));
  expect(answerTo(price)).toEqual({ hasFailed: false, data: 3 });
});

it('keeps nothing for a seller who has left', async () => {
  const late = later<unknown>();
  const { dispatch, answerTo } = await start({ [call('lamps')]: late.wait });
  await dispatch(MarketplaceActions.marketplaceRequest(lamps), userLeft);
  late.answer([{ id: 'l' }]);
  await settled();
  expect(answerTo(lamps)).toBeUndefined();
});
