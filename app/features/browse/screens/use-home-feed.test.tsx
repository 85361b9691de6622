import type { PropsWithChildren } from 'react';
import { act, renderHook } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, it } from 'vitest';
import { PreferenceActions } from '#/core/preference/preference-slice';
import { RootScreenActions } from '#/core/session/root-slice';
import { startHomeEarly } from '#/features/browse/state/early-start';
import { startApp } from '#/testing/app';
import { countryRecord } from '#/testing/records';
import { comparableVersion, useHomeFeed } from './use-home-feed';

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
  const { store, dispatch } = await startApp({
    answers: { 'GET api/Settings/home': ({ query }) => asked.push(query.get('country')) },
  });
  const choose = (alpha2Code: string) =>
    act(() => dispatch(PreferenceActions.selectedCountry(countryRecord(alpha2Code))));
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
