import { expect, it } from 'vitest';
import { startApp } from '#/testing/app';
import { later, refusal, type Answer } from '#/testing/server';
import { badgesRootSelector } from './badges-selectors';
import { BadgesActions, badgesReducer } from './badges-slice';
import { followRootSelector } from './follow-selectors';
import { FollowActions, followedSellersList, FollowReducer } from './follow-slice';

const sellers = ['a', 'b', 'c'].map((id) => ({ id, user: { id: `user ${id}` } }));

async function start(answers: Record<string, Answer>) {
  const app = await startApp({
    user: { id: 'u1', seller: { id: 's1' } },
    slices: { follow: FollowReducer, badges: badgesReducer },
    answers: { 'GET api/Users/u1/sellers-following': sellers, ...answers },
  });
  await app.dispatch(FollowActions.getFollowedSellersRequest());
  const followed = () => app.read(followRootSelector).followedSellers.map(({ id }) => id);
  return { ...app, followed, leaving: () => app.read(followRootSelector).leaving };
}

it('removes the right sellers, in whatever order the answers come, and shows again whom the user still follows', async () => {
  const first = later<unknown>();
  const { dispatch, followed, leaving } = await start({
    'POST api/Users/u1/seller/a/un-follow': first.wait,
    'POST api/Users/u1/seller/b/un-follow': { message: 'done' },
    'POST api/Users/u1/seller/c/un-follow': refusal(500),
  });
  await dispatch(
    FollowActions.unfollowSellerRequest('a', 0),
    FollowActions.unfollowSellerRequest('b', 1),
    FollowActions.unfollowSellerRequest('c', 2),
  );
  expect(followed()).toEqual(['a', 'c']);
  expect(leaving()).toEqual(['a']);
  first.answer({});
  await dispatch();
  expect(followed()).toEqual(['c']);
  expect(leaving()).toEqual([]);
});

it('tells a list that failed from an empty one', async () => {
  const { dispatch, read, answers } = await start({ 'GET api/Sellers/s1/followers': [{ id: 'f' }] });
  await dispatch(FollowActions.getMyFollowersRequest());
  answers['GET api/Users/u1/sellers-following'] = refusal(500, 'Down');
  await dispatch(FollowActions.getFollowedSellersRequest());
  const state = read(followRootSelector);
  expect(state).toMatchObject({ myFollowers: [{ id: 'f' }], followersFailed: false, errorMessage: 'Down' });
  expect(followedSellersList.view(state)).toMatchObject({ hasFailed: true, isLoading: false });
});

it('never takes the badges of one seller for those of another', async () => {
  const { dispatch, read } = await start({
    'GET api/Sellers/s1/badges': [{ type: 'reliable' }],
    'GET api/Sellers/s2/badges': refusal(500),
  });
  await dispatch(BadgesActions.fetchBadgesRequest('s1'));
  expect(read(badgesRootSelector)).toMatchObject({ badgesOwner: 's1', badges: [{ type: 'reliable' }] });
  await dispatch(BadgesActions.fetchBadgesRequest('s2'));
  expect(read(badgesRootSelector)).toMatchObject({ badgesOwner: 's2', badges: [], badgesLoader: false });
});
