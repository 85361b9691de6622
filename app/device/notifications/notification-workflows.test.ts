import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { storageWrite } from '#/core/base/storage';
import { RootScreenActions } from '#/core/session/root-slice';
import { createStore } from '#/core/store/store';
import { reportedErrors } from '#/platform/crash-reports.web';
import { later, refusal, settled, startServer, type Answer } from '#/testing/server';
import { newNotificationStateSelector } from './notification-selectors';
import { NewNotificationActions as Actions, type NotificationRecord } from './notification-slice';

const record = (notificationId: string): NotificationRecord => ({
  notificationId,
  isRead: false,
  creationDate: 0,
  payload: {},
});
const [a, b] = [record('a'), record('b')];
const base = 'api/Notifications/u1/notification';

async function start(answers: Record<string, Answer> = {}, userId: string | null = 'u1') {
  if (userId) await storageWrite('userId', userId);
  const server = startServer({ [`GET ${base}`]: [a, b], [`GET ${base}/unreadCount`]: 2, ...answers });
  const { store, persistor } = createStore();
  await persistor.ready;
  return {
    ...server,
    centre: () => newNotificationStateSelector(store.getState() as never),
    async dispatch(...actions: { type: string }[]) {
      actions.forEach((action) => store.dispatch(action));
      await settled();
    },
  };
}

beforeEach(() => localStorage.clear());
afterEach(() => vi.unstubAllGlobals());

describe('the notification centre', () => {
  it('loads the list and the count, and marks one as read', async () => {
    const { dispatch, centre } = await start({ [`POST ${base}/a/read`]: undefined });
    await dispatch(Actions.getNotificationRequest(), Actions.unreadNotifCount());
    expect(centre()).toMatchObject({ isLoading: false, notifications: [a, b], unreadCount: 2 });
    await dispatch(Actions.markReadRequest('a'));
    expect(centre().notifications).toEqual([{ ...a, isRead: true }, b]);
  });

  it('asks for the count again once everything is read', async () => {
    const { dispatch, calls } = await start({ [`POST ${base}/readAll`]: undefined });
    await dispatch(Actions.markReadAllRequest(), Actions.resetNotificationScreen());
    expect(calls).toEqual([`POST ${base}/readAll`, `GET ${base}/unreadCount`]);
  });

  it('deletes exactly what was sent, and keeps list and selection after a refusal', async () => {
    const sent: unknown[] = [];
    const { dispatch, centre, answers } = await start({ [`POST ${base}/delete`]: refusal(500) });
    await dispatch(Actions.getNotificationRequest());
    await dispatch(Actions.addToTrash(b), Actions.deleteNotification([b]));
    expect(centre()).toMatchObject({ isLoading: false, notifications: [a, b], trash: [b] });
    answers[`POST ${base}/delete`] = ({ body }: { body: unknown }) => void sent.push(body);
    await dispatch(Actions.deleteNotification([b]));
    expect(sent).toEqual([{ fk: ['b'] }]);
    expect(centre()).toMatchObject({ isLoading: false, notifications: [a], trash: [] });
  });

  it.each([
    ['a refusal', refusal(500)],
    ['an answer of another shape', { error: 'none of the two' }],
    ['no connection', () => Promise.reject(new TypeError('offline'))],
  ])('keeps what it has after %s, and ends its loader', async (_, answer) => {
    const { dispatch, centre, answers } = await start();
    await dispatch(Actions.getNotificationRequest(), Actions.unreadNotifCount());
    answers[`GET ${base}`] = answers[`GET ${base}/unreadCount`] = answer;
    await dispatch(Actions.getNotificationRequest());
    await dispatch(Actions.unreadNotifCount());
    expect(centre()).toMatchObject({ isLoading: false, notifications: [a, b], unreadCount: 2 });
  });

  it('asks nothing for a guest', async () => {
    const { dispatch, centre, calls } = await start({}, null);
    await dispatch(
      Actions.getNotificationRequest(),
      Actions.markReadAllRequest(),
      Actions.deleteNotification([a]),
    );
    expect(calls).toEqual([]);
    expect(centre().isLoading).toBe(false);
  });

  it('shows nobody the notifications of the user before', async () => {
    const late = later<NotificationRecord[]>();
    const { dispatch, centre } = await start({ [`GET ${base}`]: late.wait, 'POST api/Users/logout': {} });
    await dispatch(Actions.unreadNotifCount(), Actions.getNotificationRequest(), RootScreenActions.signOut());
    late.answer([a, b]);
    await settled();
    expect(centre()).toMatchObject({ isLoading: false, notifications: [], unreadCount: undefined });
  });

  it('ends a worker that breaks without a report', async () => {
    const { dispatch, centre } = await start();
    const before = reportedErrors.length;
    await dispatch(Actions.deleteNotification(null as never));
    expect(centre().isLoading).toBe(false);
    expect(reportedErrors).toHaveLength(before);
  });
});
