import { afterEach, describe, expect, it } from 'vitest';
import { flashMessages } from '#/core/flash-messages';
import type { Id } from '#/core/records';
import { startApp } from '#/testing/app';
import { later, refusal, settled, type Answer } from '#/testing/server';
import { rootScreenSelector } from './root-selectors';
import { RootScreenActions } from './root-slice';

const favourites = 'GET api/Users/u1/favourites';
const change = (verb: 'add' | 'remove', id: Id) => `POST api/Users/u1/product/${id}/${verb}-favourite`;
const press = (id: Id, isFavourite: boolean) => RootScreenActions.favoriteListToggler('u1', id, isFavourite);

/** A signed-in user with these favourites marked. */
async function start(answers: Record<string, Answer>, marked: Id[] = []) {
  const app = await startApp({ answers: { [favourites]: refusal(500), ...answers }, user: { id: 'u1' } });
  await app.dispatch(RootScreenActions.favoriteListInitFinish(marked));
  return { ...app, marks: () => app.read(rootScreenSelector).favoritesList };
}

afterEach(() => flashMessages.all().forEach(({ id }) => flashMessages.remove(id)));

describe('hearts', () => {
  it.each([
    ['the whole list', 2, ['new', 'p0']],
    ['the first of many', 40, ['behind', 'new', 'p0']],
  ])('that are pressed while %s loads stay as they are', async (_, length, expected) => {
    const late = later<object[]>();
    const { dispatch, marks } = await start({ [favourites]: late.wait, [change('add', 'new')]: {} }, [
      'behind',
      'p1',
    ]);
    await dispatch(RootScreenActions.favoriteListInitStart('u1'));
    await dispatch(press('new', false));
    await dispatch(RootScreenActions.favoriteListRemove('u1', 'p1'));
    late.answer(Array.from({ length }, (_item, index) => ({ id: `p${index}` })));
    await settled();
    expect(marks().filter((id) => !/^p([2-9]|\d\d)$/.test(id))).toEqual(expected);
  });

  it('that the marketplace has not answered yet outlast a list without them', async () => {
    const [added, list] = [later<object>(), later<object[]>()];
    const { dispatch, marks } = await start({ [favourites]: list.wait, [change('add', 'p1')]: added.wait });
    await dispatch(press('p1', false), RootScreenActions.favoriteListInitStart('u1'));
    added.answer({});
    await settled();
    list.answer([{ id: 'p0' }]);
    await settled();
    expect(marks()).toEqual(['p1', 'p0']);
  });

  it.each([
    ['addition', 'add', []],
    ['removal', 'remove', ['p1']],
  ] as const)(
    'tell of a refused %s and go back, though another was pressed meanwhile',
    async (_, verb, before) => {
      const late = later<Response>();
      const { dispatch, marks } = await start(
        { [change(verb, 'p1')]: late.wait, [change('add', 'p2')]: {} },
        [...before],
      );
      await dispatch(press('p1', verb === 'remove'));
      expect(marks()).not.toEqual(before);
      await dispatch(press('p2', false));
      late.answer(refusal(500, 'Closed for repairs'));
      await settled();
      expect([...marks()].sort()).toEqual([...before, 'p2']);
      expect(flashMessages.all()).toMatchObject([{ type: 'danger', message: 'Closed for repairs' }]);
    },
  );

  it('reach the marketplace one after another, and end with what it has', async () => {
    const [add, remove] = [change('add', 'p1'), change('remove', 'p1')];
    const [first, second, third] = [later<unknown>(), later<unknown>(), later<unknown>()];
    const { dispatch, marks, answers, calls } = await start({ [add]: first.wait, [remove]: second.wait });
    await dispatch(press('p1', false), press('p1', true), press('p1', false));
    expect(calls).toEqual([add]);
    answers[add] = third.wait;
    first.answer(refusal(500, 'Too busy'));
    await settled();
    expect(calls).toEqual([add, remove]);
    expect(marks()).toEqual(['p1']);
    second.answer({});
    await settled();
    expect(calls.filter((call) => call !== favourites)).toEqual([add, remove, add]);
    expect(flashMessages.all()).toEqual([]);
    third.answer(refusal(500, 'Full'));
    await settled();
    expect(marks()).toEqual([]);
    expect(flashMessages.all()).toMatchObject([{ message: 'Full' }]);
  });

  it('of a user who has left change nothing for the next one, and are not sent with their token', async () => {
    const late = later<Response>();
    const { dispatch, marks, calls } = await start({ [change('add', 'p2')]: late.wait });
    await dispatch(press('p2', false), press('p2', true));
    await dispatch(RootScreenActions.deactivateSignout());
    await dispatch(RootScreenActions.signIn({ id: 'u2' }, 'other'));
    await dispatch(RootScreenActions.favoriteListInitFinish(['p2']));
    late.answer(refusal(500, 'Too late'));
    await settled();
    expect(marks()).toEqual(['p2']);
    expect(calls).toEqual([change('add', 'p2')]);
    expect(flashMessages.all()).toEqual([]);
  });
});
