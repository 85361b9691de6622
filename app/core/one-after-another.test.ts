import { expect, it } from 'vitest';
import { SearchResultActions } from '#/features/browse/state/search-result-slice';
import { startApp } from '#/testing/app';
import { later, settled } from '#/testing/server';

const add = (id: string) => `POST api/Users/u/product/${id}/add-favourite`;
const press = (id: string) => SearchResultActions.searchResultToggleFavouriteRequest('u', id, false, 0);

it('sends every change, each after the answer to the one before, though each press ends the former worker', async () => {
  const late = later<object>();
  const { dispatch, calls } = await startApp({ user: { id: 'u' }, answers: { [add('a')]: late.wait } });
  await dispatch(press('a'), press('b'), press('a'));
  expect(calls).toEqual([add('a'), add('b')]);
  late.answer({});
  await settled();
  expect(calls).toEqual([add('a'), add('b'), add('a')]);
});
