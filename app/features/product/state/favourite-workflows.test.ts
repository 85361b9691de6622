import { describe, expect, it } from 'vitest';
import type { Id } from '#/core/records';
import { rootScreenSelector } from '#/core/session/root-selectors';
import { RootScreenActions } from '#/core/session/root-slice';
import { startApp } from '#/testing/app';
import { later, refusal, settled, type Answer } from '#/testing/server';
import { favouriteRootSelector } from './favourite-selectors';
import { FavouriteActions, favouriteReducer, initalState } from './favourite-slice';

const user = 'u';
const list = `GET api/Users/${user}/favourites`;
const removal = (id: Id) => `POST api/Users/${user}/product/${id}/remove-favourite`;
const ids = (from: number, to: number) => Array.from({ length: to - from }, (_, index) => `p${from + index}`);
const page = (from: number, to: number) => ids(from, to).map((id) => ({ id }));
const firstPage = FavouriteActions.favouriteProductRequest(user);
const nextPage = FavouriteActions.favouriteProductPaginationRequest(user);
const remove = (id: Id) => FavouriteActions.removeFromFavouriteRequest(user, id);

/** The open list of a signed-in user with these favourites marked. `offsets` tells which pages were asked for. */
async function start(answers: Record<string, Answer>, marked: Id[] = []) {
  const offsets: number[] = [];
  const { [list]: given, ...others } = answers;
  const app = await startApp({
    answers: others,
    slices: { favourite: favouriteReducer },
    user: { id: user },
  });
  const pages = (given as unknown[]).values();
  app.answers[list] = ({ query }: { query: URLSearchParams }) => {
    offsets.push(JSON.parse(query.get('filter') ?? '').offset);
    const answer = pages.next().value;
    return typeof answer === 'function' ? answer() : answer;
  };
  await app.dispatch(RootScreenActions.favoriteListInitFinish(marked));
  return {
    ...app,
    offsets,
    marks: () => app.read(rootScreenSelector).favoritesList,
    favourites: () => app.read(favouriteRootSelector),
    rows: () => app.read(favouriteRootSelector).productData.map(({ id }) => id),
  };
}

describe('favourites', () => {
  it.each([
    ['a short first page is the whole list', ['old', 'p0'], 3, ids(0, 3)],
    ['no favourites leave no mark', ['old'], 0, []],
    ['a full first page keeps the marks behind it', ['old', 'p0'], 20, ['old', ...ids(0, 20)]],
  ])('%s', async (_, marked, length, expected) => {
    const { dispatch, marks, rows } = await start({ [list]: [page(0, length)] }, marked);
    await dispatch(firstPage);
    expect(rows()).toEqual(ids(0, length));
    expect([...marks()].sort()).toEqual([...expected].sort());
  });

  it('keep a mark that was set while the first page was on its way', async () => {
    const late = later<object[]>();
    const { dispatch, marks } = await start(
      { [list]: [late.wait], [`POST api/Users/${user}/product/new/add-favourite`]: {} },
      ['old'],
    );
    await dispatch(firstPage, RootScreenActions.favoriteListToggler(user, 'new', false));
    late.answer(page(0, 1));
    await settled();
    expect(marks()).toEqual(['new', 'p0']);
  });

  it('add later pages, each product once, until an empty one', async () => {
    const { dispatch, marks, favourites, rows, offsets } = await start({
      [list]: [page(0, 20), page(19, 39), []],
    });
    for (const action of [firstPage, nextPage, nextPage]) await dispatch(action);
    expect(offsets).toEqual([0, 20, 40]);
    expect(rows()).toEqual(ids(0, 39));
    expect(marks()).toEqual(ids(0, 39));
    expect(favourites()).toMatchObject({ isLastItem: true, paginationLoader: false });
  });

  it.each([
    ['refused', refusal(500, 'No'), 'No'],
    ['answered in another shape', {}, null],
  ])('ask for a page again that was %s', async (_, failure, errorMessage) => {
    const { dispatch, favourites, offsets } = await start({ [list]: [failure, failure, failure] });
    await dispatch(firstPage);
    expect(favourites()).toMatchObject({ isLoading: false, errorMessage });
    for (let attempt = 0; attempt < 2; attempt++) {
      await dispatch(nextPage);
      expect(favourites()).toMatchObject({ paginationLoader: false, errorMessage });
    }
    expect(offsets).toEqual([0, 20, 20]);
  });

  it('drop the page that a new first page overtakes', async () => {
    const late = later<object[]>();
    const { dispatch, favourites, rows } = await start({ [list]: [late.wait, page(0, 20)] });
    await dispatch(nextPage);
    await dispatch(firstPage);
    late.answer(page(20, 40));
    await settled();
    expect(rows()).toEqual(ids(0, 20));
    expect(favourites()).toMatchObject({ offset: 0, isLoading: false, paginationLoader: false });
  });

  it('show a guest nothing of the user whose session ends with a refused page', async () => {
    const { dispatch, favourites, rows } = await start({ [list]: [page(0, 20), refusal(401, 'Expired')] });
    await dispatch(firstPage);
    expect(rows()).toHaveLength(20);
    await dispatch(nextPage);
    expect(favourites()).toEqual(initalState);
  });

  it('take nothing from an answer that comes after the sign-out', async () => {
    const [late, removed] = [later<object[]>(), later<object>()];
    const { dispatch, marks, favourites } = await start({
      [list]: [late.wait],
      [removal('p1')]: removed.wait,
    });
    await dispatch(firstPage, remove('p1'));
    await dispatch(
      RootScreenActions.deactivateSignout(),
      RootScreenActions.signIn({ id: 'other' }, 'token'),
      RootScreenActions.favoriteListInitFinish(['p1']),
    );
    late.answer(page(0, 3));
    removed.answer({});
    await settled();
    expect(marks()).toEqual(['p1']);
    expect(favourites()).toEqual(initalState);
  });

  it('come from behind the rows that were all removed', async () => {
    const { dispatch, rows } = await start({
      [list]: [page(0, 2), page(2, 4)],
      [removal('p0')]: {},
      [removal('p1')]: {},
    });
    await dispatch(firstPage);
    await dispatch(RootScreenActions.favoriteListInitFinish(ids(0, 4)), ...ids(0, 2).map(remove));
    expect(rows()).toEqual(ids(2, 4));
  });

  it('lose the marks of all removals, also of quick ones, but nothing of a refused one', async () => {
    const { dispatch, marks, favourites, rows } = await start({
      [list]: [page(0, 4)],
      [removal('p0')]: {},
      [removal('p1')]: refusal(500, 'No'),
      [removal('p2')]: {},
    });
    await dispatch(firstPage);
    await dispatch(...ids(0, 3).map(remove));
    expect(marks()).toEqual(['p1', 'p3']);
    expect(rows()).toEqual(['p1', 'p3']);
    expect(favourites().errorMessage).toBe('No');
  });
});
