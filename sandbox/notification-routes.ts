/*
 * Lists an account's notifications latest first, counts the unread ones, marks them read and
 * deletes them. The handlers all start from one filter over the marketplace's shared list, which
 * yields a new array holding the same records. So sorting leaves the shared order alone, while
 * setting isRead changes the stored notification.
 */
import { find, type Call, type Routes } from './call';
import type { Notification } from './marketplace';
import { badRequest } from './refusals';

const ownNotifications = (call: Call) => {
  const account = call.owner();
  return call.market.notifications.filter((notification) => notification.account === account);
};

/** These calls carry no language: the texts come in the one that the account last asked in. */
const notificationRecord = ({ id, account, isRead, creationDate, title, body, link }: Notification) => ({
  notificationId: id,
  isRead,
  creationDate,
  payload: { title: title[account.language], body: body[account.language], link, data: { link } },
});

export const notificationRoutes: Routes = {
  'GET api/Notifications/:userId/notification': (call) =>
    ownNotifications(call)
      .sort((a, b) => b.creationDate.localeCompare(a.creationDate))
      .map(notificationRecord),
  'GET api/Notifications/:userId/notification/unreadCount': (call) =>
    ownNotifications(call).filter(({ isRead }) => !isRead).length,
  'POST api/Notifications/:userId/notification/:notificationId/read': (call) => {
    find(ownNotifications(call), call.path.notificationId).isRead = true;
  },
  'POST api/Notifications/:userId/notification/readAll': (call) => {
    for (const notification of ownNotifications(call)) notification.isRead = true;
  },
  'POST api/Notifications/:userId/notification/delete': (call) => {
    const own = ownNotifications(call);
    const { fk } = call.body;
    if (!Array.isArray(fk)) throw badRequest('"fk" must be a list of notification ids.');
    // Deleting puts a new array in place of the shared one. An id from the body that is unknown or
    // belongs to another account removes nothing, and neither does an empty list.
    call.market.notifications = call.market.notifications.filter(
      (notification) => !own.includes(notification) || !fk.includes(notification.id),
    );
  },
};
