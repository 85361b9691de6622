import type { PropsWithChildren } from 'react';
import { act, renderHook } from '@testing-library/react';
import { Provider } from 'react-redux';
import { afterEach, expect, it, vi } from 'vitest';
import { PreferenceActions } from '#/core/preference/preference-slice';
import type { CountryRecord } from '#/core/records';
import { RootScreenActions } from '#/core/session/root-slice';
import { createStore } from '#/core/store/store';
import { startHomeEarly } from '#/features/browse/state/early-start';
import { settled, startServer } from '#/testing/server';
import { comparableVersion, useHomeFeed } from './use-home-feed';

afterEach(() => vi.unstubAllGlobals());

it.each([
  ['1.4.2', '1.4.2'],
  ['2.0.1 (45)', '2.0.1'],
  ['10.2.13', '10.2.'],
  ['', ''],
])('asks about version "%s" as "%s"', (version, asked) => expect(comparableVersion(version)).toBe(asked));

it.each([
  ['home opens in the country that the start has asked for', 'KW', ['KW', 'SA']],
  ['the country has changed since the start', 'AE', ['KW', 'AE', 'SA']],
  ['nothing was asked for at the start', null, ['KW', 'SA']],
])('loads the feed once for each country when %s', async (_, opensIn, expected) => {
  const asked: unknown[] = [];
  startServer({
    'GET api/Settings/home': ({ query }: { query: URLSearchParams }) => asked.push(query.get('country')),
  });
  const { store, persistor } = createStore();
  await persistor.ready;
  const choose = (alpha2Code: string) =>
    act(async () => {
      store.dispatch(PreferenceActions.selectedCountry({ id: alpha2Code, alpha2Code } as CountryRecord));
      await settled();
    });
  await choose('KW');
  if (opensIn) {
    store.dispatch(RootScreenActions.restoreAnon(true));
    void startHomeEarly(store);
    await choose(opensIn);
  }
  const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
  renderHook(useHomeFeed, { wrapper });
  await choose(opensIn ?? 'KW');
  await choose('SA');
  expect(asked).toEqual(expected);
});
