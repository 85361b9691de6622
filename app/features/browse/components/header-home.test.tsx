import { act, render } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, it, vi } from 'vitest';
import { NewNotificationActions as Actions } from '#/device/notifications/notification-slice';
import { setAppBadge } from '#/platform/app-badge';
import { startApp } from '#/testing/app';
import { HeaderHome } from './header-home';

vi.mock('#/platform/app-badge', () => ({ setAppBadge: vi.fn() }));

it("keeps the number on the app's icon while nobody knows another", async () => {
  const { store, dispatch } = await startApp();
  render(
    <Provider store={store}>
      <HeaderHome />
    </Provider>,
  );
  expect(setAppBadge).not.toHaveBeenCalled();
  await act(() => dispatch(Actions.unreadNotifCountSuccess(3)));
  await act(() => dispatch(Actions.resetNotificationScreen()));
  expect(setAppBadge).toHaveBeenLastCalledWith(3);
});
