import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { RootScreenActions } from '#/core/session/root-slice';
import { createStore } from '#/core/store/store';
import { later, refusal, settled, startServer, type Answer } from '#/testing/server';
import { myItemsRootSelector } from './my-items-selectors';
import { MyItemsActions, myItemsReducer } from './my-items-slice';

const call = 'GET api/Sellers/s1/orders-count';
const signIn = (seller: string) => RootScreenActions.signIn({ id: seller, seller: { id: seller } }, seller);

async function start(answer: Answer) {
  const { answers } = startServer({ [call]: answer });
  const { store, persistor } = createStore();
  store.injectReducer('myItems', myItemsReducer);
  await persistor.ready;
  store.dispatch(signIn('s1'));
  return {
    answers,
    count: () => myItemsRootSelector(store.getState() as never).paidOrderCount,
    async dispatch(action: { type: string }) {
      store.dispatch(action);
      await settled();
    },
  };
}

beforeEach(() => localStorage.clear());
afterEach(() => vi.unstubAllGlobals());

it('counts the orders that wait for the seller, and keeps the count after a failure', async () => {
  const { dispatch, count, answers } = await start(({ query }: { query: URLSearchParams }) =>
    query.get('status') === 'paid' ? 3 : 0,
  );
  await dispatch(MyItemsActions.paidOrderCount());
  expect(count()).toBe(3);
  answers[call] = refusal(500);
  await dispatch(MyItemsActions.paidOrderCount());
  expect(count()).toBe(3);
});

it('shows no seller the count of another', async () => {
  const late = later<number>();
  const { dispatch, count } = await start(late.wait);
  await dispatch(MyItemsActions.paidOrderCount());
  await dispatch(signIn('s2'));
  late.answer(3);
  await settled();
  expect(count()).toBe(0);
});
