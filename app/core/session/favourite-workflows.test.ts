import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { storageWrite } from '#/core/base/storage';
import { flashMessages } from '#/core/flash-messages';
import type { Id, UserProfileRecord } from '#/core/records';
import { createStore } from '#/core/store/store';
import { later, refusal, settled, startServer, type Answer } from '#/testing/server';
import { rootScreenSelector } from './root-selectors';
import { RootScreenActions } from './root-slice';

const favourites = 'GET api/Users/u1/favourites';
const press = (id: Id, isFavourite: boolean) => RootScreenActions.favoriteListToggler('u1', id, isFavourite);

/** A signed-in user with these favourites marked. */
async function start(answers: Record<string, Answer>, marked: Id[] = []) {
  const server = startServer(answers);
  await storageWrite('userId', 'u1');
  const { store, persistor } = createStore();
  await persistor.ready;
  store.dispatch(RootScreenActions.signIn({ id: 'u1' } as UserProfileRecord, 'token'));
  store.dispatch(RootScreenActions.favoriteListInitFinish(marked));
  return {
    ...server,
    marks: () => rootScreenSelector(store.getState() as never).favoritesList,
    async dispatch(action: { type: string }) {
      store.dispatch(action);
      await settled();
    },
  };
}

beforeEach(() => localStorage.clear());
afterEach(() => vi.unstubAllGlobals());

describe('hearts', () => {
  it.each([
    ['the whole list', 2, ['new', 'p0']],
    ['the first of many', 40, ['behind', 'new', 'p0']],
  ])('that are pressed while %s loads stay as they are', async (_, length, expected) => {
    const late = later<object[]>();
    const { dispatch, marks } = await start(
      { [favourites]: late.wait, 'POST api/Users/u1/product/new/add-favourite': {} },
      ['behind', 'p1'],
    );
    await dispatch(RootScreenActions.favoriteListInitStart('u1'));
    await dispatch(press('new', false));
    await dispatch(RootScreenActions.favoriteListRemove('u1', 'p1'));
    late.answer(Array.from({ length }, (_item, index) => ({ id: `p${index}` })));
    await settled();
    expect(marks().filter((id) => !/^p([2-9]|\d\d)$/.test(id))).toEqual(expected);
  });

  it.each([
    ['addition', 'add', []],
    ['removal', 'remove', ['p1']],
  ])('tell of a refused %s and go back, though another was pressed meanwhile', async (_, verb, before) => {
    const late = later<Response>();
    const { dispatch, marks } = await start(
      {
        [`POST api/Users/u1/product/p1/${verb}-favourite`]: late.wait,
        'POST api/Users/u1/product/p2/add-favourite': {},
        [favourites]: refusal(500),
      },
      before,
    );
    await dispatch(press('p1', verb === 'remove'));
    expect(marks()).not.toEqual(before);
    await dispatch(press('p2', false));
    late.answer(refusal(500, 'Closed for repairs'));
    await settled();
    expect([...marks()].sort()).toEqual([...before, 'p2']);
    expect(flashMessages.all()).toMatchObject([{ type: 'danger', message: 'Closed for repairs' }]);
  });

  it('keep the newest press of a product, and those of the next user, when an older one fails late', async () => {
    const [first, second] = [later<Response>(), later<Response>()];
    const add = 'POST api/Users/u1/product/p1/add-favourite';
    const { dispatch, marks, answers } = await start({
      [add]: first.wait,
      'POST api/Users/u1/product/p1/remove-favourite': {},
      [favourites]: refusal(500),
    });
    await dispatch(press('p1', false));
    await dispatch(press('p1', true));
    answers[add] = {};
    await dispatch(press('p1', false));
    first.answer(refusal(500, 'Too late'));
    await settled();
    expect(marks()).toEqual(['p1']);

    answers['POST api/Users/u1/product/p2/add-favourite'] = second.wait;
    await dispatch(press('p2', false));
    await dispatch(RootScreenActions.signIn({ id: 'u2' } as UserProfileRecord, 'other'));
    await dispatch(RootScreenActions.favoriteListInitFinish(['p2']));
    second.answer(refusal(500, 'Too late'));
    await settled();
    expect(marks()).toEqual(['p2']);
    expect(flashMessages.all()).not.toContainEqual(expect.objectContaining({ message: 'Too late' }));
  });
});
