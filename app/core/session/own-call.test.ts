import { expect, it } from 'vitest';
import { homeRootSelector } from '#/features/browse/state/home-selectors';
import { HomeActions } from '#/features/browse/state/home-slice';
import { startApp } from '#/testing/app';
import { later, settled } from '#/testing/server';
import { RootScreenActions } from './root-slice';

const products = [{ id: 'p1' }];

it.each([
  ['has signed out', RootScreenActions.deactivateSignout(), null],
  ['has given way to another', RootScreenActions.signIn({ id: 'u2' }, 'other'), null],
  ['has a new token', RootScreenActions.signIn({ id: 'u1' }, 'newer'), products],
])('an answer counts for the user who asked, who %s since', async (_, change, shown) => {
  const late = later<object[]>();
  const { dispatch, read } = await startApp({
    user: { id: 'u1' },
    answers: { 'GET api/Users/u1/recomended-products': late.wait },
  });
  await dispatch(HomeActions.recommendedRequest());
  await dispatch(change);
  late.answer(products);
  await settled();
  expect(read(homeRootSelector)).toMatchObject({ recommendedData: shown, isLoading: false });
});
