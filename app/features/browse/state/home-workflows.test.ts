import { afterEach, expect, it, vi } from 'vitest';
import { createStore } from '#/core/store/store';
import { refusal, settled, startServer } from '#/testing/server';
import { homeRootSelector } from './home-selectors';
import { HomeActions } from './home-slice';

const versionCall = 'GET api/Settings/app-version';
const query = { currentVersion: '2.0.1', os: 'android' };
afterEach(() => vi.unstubAllGlobals());

async function start(answer: unknown) {
  const server = startServer({ [versionCall]: answer });
  const { store } = createStore();
  return {
    ...server,
    home: () => homeRootSelector(store.getState() as never),
    async dispatch(action: { type: string }) {
      store.dispatch(action);
      await settled();
    },
  };
}

it('asks once about the installed version, even when the answer repeats the question', async () => {
  const answer = { ...query, hasUpdate: true, forcedUpdate: false };
  const { dispatch, home, calls } = await start(answer);
  await dispatch(HomeActions.appVersion(query));
  expect(home().appVersion).toEqual(answer);
  expect(calls).toEqual([versionCall]);
});

it.each([
  ['refused', refusal(500, 'No'), query, 1],
  ['without a version to ask about', {}, { ...query, currentVersion: '' }, 0],
])('keeps the question when it is %s', async (_, answer, asked, count) => {
  const { dispatch, home, calls } = await start(answer);
  await dispatch(HomeActions.appVersion(asked));
  expect(home().appVersion).toEqual(asked);
  expect(calls).toHaveLength(count);
});

it('ends the loader of a start, and that of the pull that began it', async () => {
  const { dispatch, home } = await start({});
  await dispatch(HomeActions.homeRefresh());
  await dispatch(HomeActions.homeScreenStartup());
  expect(home()).toMatchObject({ isBottomLoaderVisible: false, homeRefresh: false });
});
