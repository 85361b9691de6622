import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { storageWrite } from '#/core/base/storage';
import { PreferenceActions } from '#/core/preference/preference-slice';
import type { UserProfileRecord } from '#/core/records';
import { RootScreenActions } from '#/core/session/root-slice';
import { createStore } from '#/testing/store';

const snapshot = () => JSON.parse(localStorage.getItem('persist:root') ?? 'null');
type State = Record<string, Record<string, unknown>>;

beforeEach(() => localStorage.clear());
afterEach(() => vi.useRealTimers());

describe('the persisted snapshot', () => {
  it('keeps two slices, without the access token, after slices were added', async () => {
    const { store, persistor } = createStore();
    await persistor.ready;
    vi.useFakeTimers();
    store.injectReducer('settings', (state = { open: false }) => state);
    store.dispatch(RootScreenActions.signIn({ id: 'u1' } as UserProfileRecord, 'secret'));
    await vi.advanceTimersByTimeAsync(2900);
    expect(snapshot()).toBeNull();
    store.dispatch(PreferenceActions.selectedLanguage('ar'));
    await vi.advanceTimersByTimeAsync(200);
    expect(Object.keys(snapshot())).toEqual(['root', 'preference']);
    expect(snapshot()).toMatchObject({
      root: { userProfile: { id: 'u1' } },
      preference: { selectedLanguage: 'ar' },
    });
    expect(JSON.stringify(snapshot())).not.toContain('secret');
  });

  it.each([
    ['no record', ['?'], {}],
    ['slices of another shape', { root: 'x', preference: null }, {}],
    [
      'fields of another shape',
      { root: { phase: '2', favoritesList: null }, preference: { countries: {} } },
      {},
    ],
    ['a step that the walkthrough does not have', { root: { phase: 5 } }, {}],
    ['an older build', { root: { favoritesList: ['p1'], accessToken: 'x' } }, { favoritesList: ['p1'] }],
  ])('starts from the initial state with %s', async (_, stored, expected) => {
    await storageWrite('persist:root', stored);
    const { store, persistor } = createStore();
    await persistor.ready;
    const { root, preference } = store.getState() as State;
    expect(root).toMatchObject({ phase: 0, favoritesList: [], accessToken: null, ...expected });
    expect(preference.countries).toEqual([]);
  });

  it.each([
    ['is signed out', RootScreenActions.deactivateSignout(), null],
    ['gives way to another', RootScreenActions.signIn({ id: 'u2' }, 'other'), { id: 'u2' }],
  ])('forgets a user at once who %s', async (_, leave, userProfile) => {
    const { store, persistor } = createStore();
    await persistor.ready;
    store.dispatch(RootScreenActions.signIn({ id: 'u1' }, 'secret'));
    store.dispatch(leave);
    await Promise.resolve();
    expect(snapshot().root.userProfile).toEqual(userProfile);
  });

  it('knows at once that the walkthrough is over', async () => {
    const { store, persistor } = createStore();
    await persistor.ready;
    store.dispatch(RootScreenActions.startWalkThrough());
    store.dispatch(RootScreenActions.hideWalkThrough());
    await Promise.resolve();
    expect(snapshot().root.walkthroughShown).toBe(false);
  });

  it('stays away once it was dropped, whatever the run that broke still does', async () => {
    await storageWrite('persist:root', { root: { favoritesList: ['p1'] } });
    const { store, persistor } = createStore();
    await persistor.ready;
    vi.useFakeTimers();
    store.dispatch(RootScreenActions.favoriteListInitFinish([]));
    await persistor.drop();
    await vi.advanceTimersByTimeAsync(3000);
    expect(snapshot()).toBeNull();
  });

  it('counts as absent when its text is broken', async () => {
    localStorage.setItem('persist:root', '{"root":');
    const { store, persistor } = createStore();
    await persistor.ready;
    expect((store.getState() as State).root.phase).toBe(0);
  });
});

it('adds a slice once, and never over one that exists from launch', () => {
  const { store } = createStore();
  const counting = (state: { count: number } | undefined) => state ?? { count: 1 };
  store.injectReducer('search', counting);
  store.injectReducer('search', () => ({ count: 2 }));
  store.injectReducer('socket', () => ({ count: 3 }));
  const state = store.getState() as State;
  expect(state.search).toEqual({ count: 1 });
  expect(state.socket).not.toHaveProperty('count');
});
