import { describe, expect, it } from 'vitest';
import { flashMessages } from '#/core/flash-messages';
import type { UserProfileRecord } from '#/core/records';
import { RootScreenActions } from '#/core/session/root-slice';
import { reportedErrors } from '#/platform/crash-reports.web';
import { startApp } from '#/testing/app';
import { later, refusal, settled, type Answer } from '#/testing/server';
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

async function start(
  answers: Record<string, Answer> = {},
  session: { user?: UserProfileRecord } = { user: { id: 'u1' } },
) {
  const app = await startApp({
    answers: { [`GET ${base}`]: [a, b], [`GET ${base}/unreadCount`]: 2, ...answers },
    ...session,
  });
  return { ...app, centre: () => app.read(newNotificationStateSelector) };
}

describe('the notification centre', () => {
  it('loads the list and the count, and marks one as read', async () => {
    const { dispatch, centre } = await start({ [`POST ${base}/a/read`]: undefined });
    await dispatch(Actions.getNotificationRequest(), Actions.unreadNotifCount());
    expect(centre()).toMatchObject({ isLoading: false, notifications: [a, b], unreadCount: 2 });
    await dispatch(Actions.markReadRequest('a'));
    expect(centre().notifications).toEqual([{ ...a, isRead: true }, b]);
  });

  it('leaves out what has nothing to show', async () => {
    const { dispatch, centre } = await start({ [`GET ${base}`]: [null, { ...b, payload: undefined }, a] });
    await dispatch(Actions.getNotificationRequest());
    expect(centre()).toMatchObject({ notifications: [a], listing: 'shown' });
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
    expect(flashMessages.all()).toMatchObject([{ type: 'danger', message: 'error' }]);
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
    expect(centre()).toMatchObject({
      isLoading: false,
      notifications: [a, b],
      listing: 'failed',
      unreadCount: 2,
    });
  });

  it('asks nothing for a guest', async () => {
    const { dispatch, centre, calls } = await start({}, {});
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
