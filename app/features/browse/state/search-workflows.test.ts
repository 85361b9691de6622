/*
 * Runs the search workers and the reducer together against a stubbed server, with a clock that the
 * tests move by hand. Typing is imitated by dispatching both search actions, after which the tests
 * look at the calls sent and at the state. They cover the typing pause, late and failed answers,
 * the filter for sellers, and the order of categories and tags.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { startApp } from '#/testing/app';
import { later, refusal, type Answer } from '#/testing/server';
import { searchRootSelector, selectUserList } from './search-selectors';
import { SearchActions as Actions, searchReducer } from './search-slice';

const products = 'GET api/Products/search';
const users = 'GET api/Users/search';
const tree = 'GET api/Products/categories/tree';
const tags = 'GET api/Products/tags';

// The workers wait 500 ms before they search; with a fake clock the tests can stop just before or
// after that moment.
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/**
 * Starts the app with the search slice. Answers in given are spread last and so replace the
 * default ones, which return a single record whose id is the keyword asked for.
 */
async function start(given: Record<string, Answer>, country?: string) {
  const keywords: (string | null)[] = [];
  const found = ({ query }: { query: URLSearchParams }) => {
    keywords.push(query.get('keywords'));
    return [{ id: query.get('keywords') }];
  };
  const { store, read, calls, answers } = await startApp({
    answers: { [products]: found, [users]: found, ...given },
    slices: { search: searchReducer },
    country,
  });
  return {
    answers,
    calls,
    keywords,
    state: () => read(searchRootSelector),
    sellers: () => read(selectUserList()),
    dispatch: store.dispatch,
    // Stands for one key press: both searches are asked for, products first, which is also the
    // order that the calls are expected in.
    type(text: string) {
      store.dispatch(Actions.searchProductRequest({ keywords: text }));
      store.dispatch(Actions.searchUserRequest({ keywords: text }));
    },
  };
}

it('searches once for a word that is typed without a pause', async () => {
  const { calls, keywords, state, type } = await start({});
  // The presses fall at 0, 450 and 900 ms, each within the 500 ms pause of the one before. At 1350
  // ms nothing has been sent; the last pause ends at 1400 ms, inside the 100 ms added below.
  for (const text of ['c', 'ca', 'cam']) {
    type(text);
    await vi.advanceTimersByTimeAsync(450);
  }
  expect(calls).toEqual([]);
  // Set by the request action itself, so the screen can show that users are being looked for
  // during the pause.
  expect(state().isFindingUsers).toBe(true);
  await vi.advanceTimersByTimeAsync(100);
  expect([calls, keywords]).toEqual([
    [products, users],
    ['cam', 'cam'],
  ]);
  expect(state()).toMatchObject({ productData: [{ id: 'cam' }], isFindingUsers: false });
});

it('says that there is nothing only once the marketplace has said so', async () => {
  const { state, type } = await start({
    [products]: ({ query }) => (query.get('keywords') === 'xy' ? refusal(500) : []),
  });
  for (const [text, isWithoutProducts] of [
    ['x', true],
    ['xy', false],
  ] as const) {
    type(text);
    // In the second round this proves that the request clears the flag, which the empty answer for
    // "x" had set to true.
    expect(state().isWithoutProducts).toBe(false);
    await vi.advanceTimersByTimeAsync(600);
    expect(state().isWithoutProducts).toBe(isWithoutProducts);
  }
});

it('shows nothing of an earlier word when the search for the next one fails', async () => {
  const late = later<Answer>();
  const { answers, state, type } = await start({ [products]: [{ id: 'old' }], [users]: [{ id: 'old' }] });
  type('bag');
  await vi.advanceTimersByTimeAsync(600);
  // The answers object is changed in place, so the running app meets the new answers at its next
  // call. The users' answer is held back to look at the state in between.
  Object.assign(answers, { [products]: refusal(500), [users]: late.wait });
  type('watch');
  await vi.advanceTimersByTimeAsync(600);
  // Products have failed while users are still awaited, so one flag is set and the other is not.
  expect(state()).toMatchObject({ productData: [], hasFailed: { products: true, users: false } });
  expect(state().isFindingUsers).toBe(true);
  late.answer(refusal(500));
  await vi.advanceTimersByTimeAsync(100);
  expect(state()).toMatchObject({ userList: [], isFindingUsers: false, hasFailed: { users: true } });
  // Typing again clears both failures at once, without waiting for the pause to end.
  type('watches');
  expect(state().hasFailed).toMatchObject({ products: false, users: false });
});

it('asks for the categories of the country, in no language', async () => {
  const asked: string[] = [];
  // push returns the new length, here 1, so the expression goes on to the empty list that serves
  // as the answer.
  const { dispatch } = await start({ [tree]: ({ query }) => asked.push(String(query)) && [] }, 'KW');
  dispatch(Actions.categoryRequest());
  await vi.advanceTimersByTimeAsync(100);
  expect(asked).toEqual(['country=KW']);
});

it('drops what an earlier word finds too late', async () => {
  // The resolver is taken out of the promise so that the test decides when the slow answer
  // arrives.
  let answer: (data: object[]) => void = () => undefined;
  const slow = new Promise<object[]>((resolve) => (answer = resolve));
  const { state, type } = await start({
    [products]: ({ query }) => (query.get('keywords') === 'lamp' ? slow : [{ id: 'new' }]),
  });
  type('lamp');
  await vi.advanceTimersByTimeAsync(600);
  type('lamps');
  // The request for "lamp" left at 500 ms and is still open. Its worker has been replaced by the
  // one for "lamps", so this answer must not reach the state.
  answer([{ id: 'old' }]);
  await vi.advanceTimersByTimeAsync(600);
  expect(state().productData).toEqual([{ id: 'new' }]);
});

it('offers sellers alone among the users', async () => {
  const seller = { id: 's', displayName: 'Mona', seller: { id: '1' } };
  const { sellers, type } = await start({ [users]: [{ id: 'b', displayName: 'Buyer' }, seller] });
  type('m');
  await vi.advanceTimersByTimeAsync(600);
  expect(sellers()).toEqual([seller]);
});

it.each([
  ['asks for the tags after the categories', [{ data: { id: 'c' } }, { data: null }], [tree, tags], 1],
  ['ends its loader without the categories', refusal(500), [tree], 0],
  [
    'ends its loader when there is no answer',
    () => Promise.reject(new TypeError('Failed to fetch')),
    [tree],
    0,
  ],
])('%s', async (_, answer, expected, length) => {
  // The columns are the title, the answer for the tree, the calls expected and the number of
  // categories kept. In the first row one of two nodes has null as its data and is dropped, which
  // leaves 1.
  const { calls, dispatch, state } = await start({ [tree]: answer, [tags]: [] });
  dispatch(Actions.categoryRequest());
  await vi.advanceTimersByTimeAsync(100);
  expect(calls).toEqual(expected);
  expect(state().isLoading).toBe(false);
  expect(state().categoryData).toHaveLength(length);
});
