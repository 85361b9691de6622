import { expect, it } from 'vitest';
import type { AddressRecord } from '#/core/records';
import { RootScreenActions } from '#/core/session/root-slice';
import { newNotificationStateSelector } from '#/device/notifications/notification-selectors';
import { NewNotificationActions } from '#/device/notifications/notification-slice';
import { myAddressesStateSelector } from '#/features/account/state/my-addresses-selectors';
import { MyAddressActions, myAddressesReducer } from '#/features/account/state/my-addresses-slice';
import { SocketRootSelector } from '#/features/chat/state/socket-selectors';
import { SocketActions } from '#/features/chat/state/socket-slice';
import { startApp } from '#/testing/app';
import { later } from '#/testing/server';

const addresses = [{ id: 'a1' } as AddressRecord];
const user = { id: 'u1' };
const start = (answers = {}) => startApp({ answers, slices: { myAddresses: myAddressesReducer }, user });

it.each([
  ['signs out', RootScreenActions.signOut()],
  ['is signed out', RootScreenActions.deactivateSignout()],
  ['gives way to another', RootScreenActions.signIn({ id: 'u2' }, 'other')],
])('takes what is theirs along when a user %s', async (_, leave) => {
  const { dispatch, read } = await start({ 'POST api/Users/logout': {} });
  await dispatch(
    MyAddressActions.addressRequestSuccess(addresses),
    SocketActions.setCurrentConversation('c1'),
  );
  await dispatch(leave);
  expect(read(myAddressesStateSelector).addresses).toBeNull();
  expect(read(SocketRootSelector).conversationId).toBeNull();
});

it('takes what is theirs along when somebody else logs in before the profile of a stored sign-in came', async () => {
  const { dispatch, read } = await startApp({
    slices: { myAddresses: myAddressesReducer },
    stored: { userId: 'u1', accessToken: 'old' },
    answers: { 'GET api/Users/u1/profile': () => new Promise(() => undefined) },
  });
  await dispatch(
    RootScreenActions.restoreUser('old', 'u1'),
    MyAddressActions.addressRequestSuccess(addresses),
  );
  await dispatch(RootScreenActions.signIn({ id: 'u2' }, 'other'));
  expect(read(myAddressesStateSelector).addresses).toBeNull();
});

it("keeps a user's data through a new token, and the connection of the running app through a sign-out", async () => {
  const { dispatch, read } = await start();
  await dispatch(
    MyAddressActions.addressRequestSuccess(addresses),
    SocketActions.setUnreadMessageCount({ buyingConversationCount: 2 }),
    SocketActions.connectionAnnounced('s1'),
  );
  await dispatch(RootScreenActions.signIn(user, 'newer'));
  expect(read(myAddressesStateSelector).addresses).toEqual(addresses);
  await dispatch(RootScreenActions.deactivateSignout());
  expect(read(SocketRootSelector)).toMatchObject({ announcedId: 's1', conversationCount: {} });
});

it('lets no late answer bring back what has gone', async () => {
  const list = later<unknown>();
  const { dispatch, read } = await start({ 'GET api/Notifications/u1/notification': list.wait });
  await dispatch(NewNotificationActions.getNotificationRequest());
  await dispatch(RootScreenActions.deactivateSignout());
  list.answer([{ notificationId: 'n1' }]);
  await dispatch();
  expect(read(newNotificationStateSelector)).toMatchObject({ notifications: [], isLoading: false });
});
