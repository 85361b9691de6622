import { afterEach, expect, it, vi } from 'vitest';
import { flashMessages } from '#/core/flash-messages';
import { navigateBack } from '#/core/navigation/navigation-service';
import { RootScreenActions } from '#/core/session/root-slice';
import { startApp } from '#/testing/app';
import { later, refusal, type Answer } from '#/testing/server';
import { profileRootSelector } from './profile-selectors';
import { ProfileActions, profileReducer, reviewsList } from './profile-slice';

const front = vi.hoisted(() => ({ name: 'ReportUser', key: 'report' }));
vi.mock('#/core/navigation/navigation-service', () => ({
  navigate: vi.fn(),
  navigateBack: vi.fn(),
  navigationRef: { isReady: () => true, getCurrentRoute: () => ({ ...front }) },
}));

const user = { id: 'u1' };
const seller = (id: string) => ({ id: `s${id}`, userId: `u${id}`, blocked: false });

async function visit(answers: Record<string, Answer> = {}, signedIn: typeof user | null = user) {
  const app = await startApp({
    user: signedIn ?? undefined,
    slices: { profile: profileReducer },
    answers: {
      'GET api/Sellers/s2/profile': seller('2'),
      'GET api/Sellers/s3/profile': seller('3'),
      ...answers,
    },
  });
  await app.dispatch(ProfileActions.visitedSellerProfileRequest('s2'));
  return { ...app, state: () => app.read(profileRootSelector) };
}

function flashed() {
  const shown = flashMessages.all();
  shown.forEach(({ id }) => flashMessages.remove(id));
  return shown.map(({ type, message }) => `${type}: ${message}`);
}

afterEach(() => {
  front.key = 'report';
  vi.clearAllMocks();
  flashed();
});

it('loads reviews page by page, and asks again for a page that failed', async () => {
  const asked: number[] = [];
  let isDown = false;
  const { dispatch, state } = await visit({
    'GET api/Sellers/s2/reviews': ({ query }) => {
      const { offset } = JSON.parse(query.get('filter') ?? '') as { offset: number };
      asked.push(offset);
      return isDown ? refusal(500) : Array.from({ length: Math.min(50, 70 - offset) }, () => ({ rating: 5 }));
    },
  });
  const more = ProfileActions.sellerReviewMoreRequest('s2');
  await dispatch(ProfileActions.sellerReviewRequest('s2'));
  isDown = true;
  await dispatch(more);
  expect(state()).toMatchObject({ reviewsLoader: false, isLastItem: false });
  isDown = false;
  await dispatch(more);
  await dispatch(more);
  expect(asked).toEqual([0, 50, 50, 100]);
  expect(state().reviews).toHaveLength(70);
  expect(state().isLastItem).toBe(true);
});

it('shows no reviews of the seller who was visited before', async () => {
  const slow = later<unknown>();
  const { dispatch, state } = await visit({
    'GET api/Sellers/s2/reviews': slow.wait,
    'GET api/Sellers/s3/reviews': refusal(500),
  });
  await dispatch(ProfileActions.sellerReviewRequest('s2'));
  await dispatch(ProfileActions.clearProfileItems());
  await dispatch(ProfileActions.sellerReviewRequest('s3'));
  slow.answer([{ rating: 1 }]);
  await dispatch();
  expect(reviewsList.view(state(), 's3')).toMatchObject({ items: [], isLoading: false, hasFailed: true });
});

it('loads the profile anew once its seller is followed, unless another page has opened', async () => {
  const slow = later<unknown>();
  const { dispatch, calls, state } = await visit({
    'POST api/Users/u1/seller/s2/follow': {},
    'POST api/Users/u1/seller/s2/un-follow': slow.wait,
  });
  await dispatch(ProfileActions.requestFollowSeller({ sellerId: 's2', userId: 'u1' }));
  expect(calls.filter((call) => call.endsWith('s2/profile'))).toHaveLength(2);

  await dispatch(ProfileActions.requestUnfollowSeller({ sellerId: 's2', userId: 'u1' }));
  await dispatch(ProfileActions.visitedSellerProfileRequest('s3'));
  slow.answer({});
  await dispatch();
  expect(state()).toMatchObject({ isLoading: false, visitedProfile: { id: 's3' } });
});

it('blocks, and marks nobody but whom it blocked', async () => {
  const slow = later<unknown>();
  const { dispatch, state } = await visit({
    'POST api/Users/u1/block/u2': { message: 'Blocked' },
    'POST api/Users/u1/un-block/u2': { message: 'Free again' },
    'POST api/Users/u1/block/u3': slow.wait,
  });
  await dispatch(ProfileActions.blockingUser('u2'));
  expect(state().visitedProfile).toMatchObject({ blocked: true });
  await dispatch(ProfileActions.unBlockingUser('u2'));
  expect(state().visitedProfile).toMatchObject({ blocked: false });
  await dispatch(ProfileActions.blockingUser('u3'));
  slow.answer({ message: 'Blocked, too' });
  await dispatch();
  expect(state().visitedProfile).toMatchObject({ id: 's2', blocked: false });
  expect(flashed()).toEqual(['danger: Blocked', 'success: Free again', 'danger: Blocked, too']);
});

const report = ProfileActions.reportUser({ reason: '' }, 'u2');
const path = 'POST api/Users/u1/report/u2';

it.each([
  ['a refusal', { [path]: refusal(422, 'Say why') }, user, 'Say why', []],
  [
    'no answer',
    { [path]: () => Promise.reject(new Error()) },
    user,
    null,
    ['danger: connect_to_the_internet'],
  ],
  ['a guest', {}, null, null, ['danger: favorite_fallback']],
])(
  'frees the page after a report that ended with %s',
  async (_, answers, signedIn, reportError, messages) => {
    const { dispatch, state, calls } = await visit(answers, signedIn);
    await dispatch(report);
    expect(state()).toMatchObject({ isReporting: false, reportModal: false, reportError });
    expect(flashed()).toEqual(messages);
    expect(calls.some((call) => call.includes('report'))).toBe(signedIn !== null);
  },
);

it.each([
  ['goes back after a report', 'report', 1],
  ['leaves alone whoever has gone on since', 'elsewhere', 0],
])('%s', async (_, key, times) => {
  const { dispatch, store, state, bodies } = await visit({ [path]: {} });
  await dispatch(report);
  expect(bodies[path]).toEqual({ reason: '' });
  expect(state()).toMatchObject({ isReporting: false, reportModal: true });
  front.key = key;
  await vi.waitFor(
    () => expect(profileRootSelector(store.getState() as never).reportModal).toBe(false),
    10_000,
  );
  expect(navigateBack).toHaveBeenCalledTimes(times);
});

it('reports whom the form is about, and lets the profile of somebody else load on', async () => {
  const [slowReport, slowProfile] = [later<unknown>(), later<unknown>()];
  const { dispatch, state, calls } = await visit({
    [path]: slowReport.wait,
    'GET api/Sellers/s3/profile': slowProfile.wait,
  });
  await dispatch(ProfileActions.visitedSellerProfileRequest('s3'), report);
  expect(calls).toContain(path);
  slowReport.answer({});
  await dispatch();
  expect(state()).toMatchObject({ isReporting: false, isLoading: true });
  slowProfile.answer(seller('3'));
  await dispatch();
  expect(state()).toMatchObject({ isLoading: false, visitedProfile: { id: 's3' } });
});

it.each([
  ['a refusal', user, ['danger: Not this one']],
  ['a guest', null, ['danger: favorite_fallback']],
])('frees the button that follows after %s, and says why', async (_, signedIn, messages) => {
  const follow = { 'POST api/Users/u1/seller/s2/follow': refusal(422, 'Not this one') };
  const { dispatch, state } = await visit(follow, signedIn);
  await dispatch(ProfileActions.requestFollowSeller({ sellerId: 's2', userId: 'u1' }));
  expect(state().followUnderWay).toBeNull();
  expect(flashed()).toEqual(messages);
});

it('keeps nothing of a user who has left', async () => {
  const slow = later<unknown>();
  const { dispatch, state } = await visit({ 'GET api/Sellers/s3/profile': slow.wait });
  await dispatch(ProfileActions.visitedSellerProfileRequest('s3'));
  await dispatch(RootScreenActions.deactivateSignout());
  slow.answer(seller('3'));
  await dispatch();
  expect(state()).toMatchObject({ isLoading: false, visitedProfile: null });
});
