import { useEffect } from 'react';
import { render } from '@testing-library/react';
import { Provider, useDispatch } from 'react-redux';
import { expect, it, vi } from 'vitest';
import type { UserProfileRecord } from '#/core/records';
import { rootScreenSelector } from '#/core/session/root-selectors';
import { RootScreenActions } from '#/core/session/root-slice';
import { startApp } from '#/testing/app';
import MyAccountScreen from './my-account-screen';

// What the screen draws is none of this test's business, and takes long to load.
const { nothing } = vi.hoisted(() => ({ nothing: () => null }));
vi.mock('#/components/basic', () => ({ Loader: nothing }));
vi.mock('#/components/composite', () => ({ FooterButton: nothing, MyAccountList: nothing }));
vi.mock('#/components/feature', () => ({ MyAccountImageSection: nothing }));
vi.mock('#/components/safe-page', () => ({ SafePage: nothing }));
vi.mock('#/features/account/components/preference-sheets', () => ({ PreferenceSheets: nothing }));

const stored: UserProfileRecord = { id: 'u1' };
const complete = { id: 'u1', firstName: 'Noura', lastName: 'Sabah', email: 'n@a.kw', onboarded: true };

/** The answer that comes after the screen was drawn, and before the screen looks at what it has drawn. */
function Answer({ profile }: { profile: UserProfileRecord }) {
  const dispatch = useDispatch();
  useEffect(() => void dispatch(RootScreenActions.userStored(profile)), [dispatch, profile]);
  return null;
}

it.each([
  ['asks for what an account lacks', stored, true],
  ['does not ask for what has come meanwhile', complete, false],
])('%s', async (_, profile, asks) => {
  const { store, read } = await startApp({ user: stored });
  render(
    <Provider store={store}>
      <Answer profile={profile} />
      <MyAccountScreen />
    </Provider>,
  );
  expect(read(rootScreenSelector).accountModalVisible).toBe(asks);
});
