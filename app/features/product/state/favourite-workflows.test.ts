import { applyMiddleware, combineReducers, legacy_createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import type { Id, ProductRecord, UserProfileRecord } from '#/core/records';
import { getFavouriteProducts, removeProductFromFav } from '#/core/services/products';
import { RootScreenActions, rootScreenReducer } from '#/core/session/root-slice';
import { FavouriteActions, favouriteReducer } from './favourite-slice';
import { favouriteRootSagaWatcher } from './favourite-workflows';

vi.mock('#/core/services/products', () => ({ getFavouriteProducts: vi.fn(), removeProductFromFav: vi.fn() }));

const user = 'u';
const ids = (from: number, to: number) => Array.from({ length: to - from }, (_, index) => `p${from + index}`);
const page = (from: number, to: number) => ({
  ok: true as const,
  status: 200,
  data: ids(from, to).map((id) => ({ id }) as ProductRecord),
});
const refusal = { ok: false as const, status: 500, data: { error: { message: 'No' } } };
const settled = () => new Promise((done) => setTimeout(done));

/** A signed-in user with these favourites marked. */
function start(marked: Id[] = []) {
  const sagas = createSagaMiddleware();
  const reducer = combineReducers({ root: rootScreenReducer, favourite: favouriteReducer });
  const store = legacy_createStore(reducer, applyMiddleware(sagas));
  sagas.run(favouriteRootSagaWatcher);
  store.dispatch(RootScreenActions.signIn({ id: user } as UserProfileRecord, 'token'));
  store.dispatch(RootScreenActions.favoriteListInitFinish(marked));
  return {
    dispatch: store.dispatch,
    marks: () => store.getState().root.favoritesList,
    list: () => store.getState().favourite,
    rows: () => store.getState().favourite.productData.map(({ id }) => id),
  };
}
const firstPage = FavouriteActions.favouriteProductRequest(user);
const nextPage = FavouriteActions.favouriteProductPaginationRequest(user);

/** Lets a test answer the calls of a service when it wants to. */
function held<Answer>(service: { mockImplementation(call: () => Promise<Answer>): unknown }) {
  const answers: ((answer: Answer) => void)[] = [];
  service.mockImplementation(() => new Promise((answer) => answers.push(answer)));
  return async (call: number, answer: Answer) => {
    answers[call](answer);
    await settled();
  };
}
const askedOffsets = () =>
  vi.mocked(getFavouriteProducts).mock.calls.map(([, { filter }]) => JSON.parse(filter ?? '').offset);

beforeEach(() => void vi.resetAllMocks());

describe('favourites', () => {
  it.each([
    ['a short first page is the whole list', ['old', 'p0'], 3, ids(0, 3)],
    ['no favourites leave no mark', ['old'], 0, []],
    ['a full first page keeps the marks behind it', ['old', 'p0'], 20, ['old', ...ids(0, 20)]],
  ])('%s', async (_, marked, length, expected) => {
    vi.mocked(getFavouriteProducts).mockResolvedValue(page(0, length));
    const { dispatch, marks, rows } = start(marked);
    dispatch(firstPage);
    await settled();
    expect(rows()).toEqual(ids(0, length));
    expect([...marks()].sort()).toEqual([...expected].sort());
  });

  it('keep a mark that was set while the first page was on its way', async () => {
    const answer = held(vi.mocked(getFavouriteProducts));
    const { dispatch, marks } = start(['old']);
    dispatch(firstPage);
    dispatch(RootScreenActions.favoriteListToggler(user, 'new', false));
    await answer(0, page(0, 1));
    expect(marks()).toEqual(['new', 'p0']);
  });

  it('add later pages, each product once, until an empty one', async () => {
    vi.mocked(getFavouriteProducts)
      .mockResolvedValueOnce(page(0, 20))
      .mockResolvedValueOnce(page(19, 39))
      .mockResolvedValueOnce(page(0, 0));
    const { dispatch, marks, list, rows } = start();
    for (const action of [firstPage, nextPage, nextPage]) {
      dispatch(action);
      await settled();
    }
    expect(askedOffsets()).toEqual([0, 20, 40]);
    expect(rows()).toEqual(ids(0, 39));
    expect(marks()).toEqual(ids(0, 39));
    expect(list()).toMatchObject({ isLastItem: true, paginationLoader: false });
  });

  it.each([
    ['refused', () => Promise.resolve(refusal), 'No'],
    ['answered in another shape', () => Promise.resolve({ ...page(0, 0), data: {} as never }), null],
    ['broken off by an error', () => Promise.reject(new Error('broken')), null],
  ])('ask for a page again that was %s', async (_, failure, errorMessage) => {
    vi.mocked(getFavouriteProducts).mockImplementation(failure);
    const { dispatch, list } = start();
    dispatch(firstPage);
    await settled();
    expect(list()).toMatchObject({ isLoading: false, errorMessage });
    for (let attempt = 0; attempt < 2; attempt++) {
      dispatch(nextPage);
      await settled();
      expect(list()).toMatchObject({ paginationLoader: false, errorMessage });
    }
    expect(askedOffsets()).toEqual([0, 20, 20]);
  });

  it('drop the page that a new first page overtakes', async () => {
    const answer = held(vi.mocked(getFavouriteProducts));
    const { dispatch, list, rows } = start();
    dispatch(nextPage);
    dispatch(firstPage);
    await answer(1, page(0, 20));
    await answer(0, page(20, 40));
    expect(rows()).toEqual(ids(0, 20));
    expect(list()).toMatchObject({ offset: 0, isLoading: false, paginationLoader: false });
  });

  it('take nothing from an answer that comes after the sign-out', async () => {
    const answerPage = held(vi.mocked(getFavouriteProducts));
    const answerRemoval = held(vi.mocked(removeProductFromFav));
    const { dispatch, marks, list } = start();
    dispatch(firstPage);
    dispatch(FavouriteActions.removeFromFavouriteRequest(user, 'shared'));
    dispatch(RootScreenActions.deactivateSignout());
    dispatch(RootScreenActions.signIn({ id: 'other' } as UserProfileRecord, 'token'));
    dispatch(RootScreenActions.favoriteListInitFinish(['shared']));
    await answerPage(0, page(0, 3));
    await answerRemoval(0, page(0, 0));
    expect(marks()).toEqual(['shared']);
    expect(list()).toMatchObject({ isLoading: false, productData: [] });
  });

  it('come from behind the rows that were all removed', async () => {
    vi.mocked(getFavouriteProducts).mockResolvedValueOnce(page(0, 2)).mockResolvedValueOnce(page(2, 4));
    vi.mocked(removeProductFromFav).mockResolvedValue(page(0, 0));
    const { dispatch, rows } = start();
    dispatch(firstPage);
    await settled();
    dispatch(RootScreenActions.favoriteListInitFinish(ids(0, 4)));
    for (const id of ids(0, 2)) dispatch(FavouriteActions.removeFromFavouriteRequest(user, id));
    await settled();
    expect(rows()).toEqual(ids(2, 4));
  });

  it('lose the marks of all removals, also of quick ones, but not of a refused one', async () => {
    const answer = held(vi.mocked(removeProductFromFav));
    vi.mocked(getFavouriteProducts).mockResolvedValue(page(0, 4));
    const { dispatch, marks, list } = start();
    dispatch(firstPage);
    await settled();
    for (const id of ids(0, 3)) dispatch(FavouriteActions.removeFromFavouriteRequest(user, id));
    await answer(0, page(0, 0));
    await answer(1, refusal);
    await answer(2, page(0, 0));
    expect(marks()).toEqual(['p1', 'p3']);
    expect(list().errorMessage).toBe('No');
  });
});
