import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, it, vi } from 'vitest';
import { storageRead } from '#/core/base/storage';
import { rootScreenSelector } from '#/core/session/root-selectors';
import { RootScreenActions } from '#/core/session/root-slice';
import { startApp } from '#/testing/app';
import { SocketActions } from '#/features/chat/state/socket-slice';
import { TabBar } from './tab-bar';
import { tabs } from './tabs';

const insets = { top: 0, right: 0, bottom: 0, left: 0 };

/** The tab bar over a store of its own; `cancelled` names the tab whose press a listener takes for itself. */
async function show(cancelled?: string) {
  const { store, read } = await startApp();
  const navigation = {
    emit: vi.fn(({ target }: { target: string }) => ({ defaultPrevented: target === cancelled })),
    navigate: vi.fn(),
  };
  const props = {
    insets,
    navigation,
    state: { index: 0, routes: tabs.map(({ name }) => ({ key: name, name })) },
    descriptors: Object.fromEntries(
      tabs.map(({ name }) => [name, { options: { tabBarAccessibilityLabel: name } }]),
    ),
  };
  render(
    <Provider store={store}>
      <TabBar {...(props as unknown as BottomTabBarProps)} />
    </Provider>,
  );
  return {
    ...navigation,
    dispatch: (action: { type: string }) => act(() => void store.dispatch(action)),
    root: () => read(rootScreenSelector),
    press: (name: string) => fireEvent.click(screen.getByRole('button', { name })),
  };
}

it('turns every press into a step of the tour until the fifth ends it for good', async () => {
  const { press, root, dispatch, emit, navigate } = await show();
  dispatch(RootScreenActions.startWalkThrough());
  for (const name of ['Sell', 'Chat', 'HomeStack', 'MyAccount']) press(name);
  expect(root()).toMatchObject({ phase: 4, walkthroughShown: true });
  expect(await storageRead('skippedWalkthrough')).toBeNull();
  press('CategoriesStack');
  expect(root()).toMatchObject({ phase: 0, walkthroughShown: false, walkthroughFinished: true });
  await waitFor(async () => expect(await storageRead('skippedWalkthrough')).toBe(true));
  expect(emit).not.toHaveBeenCalled();
  expect(navigate).not.toHaveBeenCalled();
});

it('opens a tab unless it is open or a listener takes the press', async () => {
  const { press, dispatch, emit, navigate } = await show('Sell');
  dispatch(RootScreenActions.hideWalkThrough());
  for (const name of ['HomeStack', 'Sell', 'Chat']) press(name);
  expect(emit).toHaveBeenCalledTimes(3);
  expect(navigate.mock.calls.map(([name]) => name)).toEqual(['Chat']);
});

it.each([
  [60, 39, '99', 'Chat, 99 unread'],
  [60, 40, '99+', 'Chat, 100 unread'],
  [0, 0, '', 'Chat'],
  [3, undefined, '', 'Chat'],
])(
  'shows %s and %s unread conversations as "%s"',
  async (buyingConversationCount, sellingConversationCount, text, name) => {
    const { dispatch } = await show();
    dispatch(SocketActions.setUnreadMessageCount({ buyingConversationCount, sellingConversationCount }));
    expect(screen.getByRole('button', { name }).textContent).toBe(text);
  },
);
