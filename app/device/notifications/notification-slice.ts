import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import type { DateText, Id } from '#/core/records';

export interface NotificationRecord {
  notificationId: Id;
  isRead: boolean;
  /** The second form is milliseconds since the epoch. */
  creationDate: DateText | number;
  payload: { title?: string; body?: string; link?: string; data?: { link?: string } };
}

export interface NewNotificationState {
  /** Shared by the list, the deletion and the count: whichever ends first clears it. */
  isLoading: boolean;
  message: boolean;
  notifications: NotificationRecord[];
  /** Whether the notifications have come since the centre was opened. */
  listing: 'awaited' | 'shown' | 'failed';
  /** What is selected in edit mode. */
  notificationTrash: NotificationRecord[];
  /** Without a value the badges stay as they are. */
  unreadCount: number | undefined;
}

export const initialState: NewNotificationState = {
  isLoading: false,
  message: false,
  notifications: [],
  listing: 'awaited',
  notificationTrash: [],
  unreadCount: undefined,
};

const failure = (message?: string) => ({ message });

export const { Creators: NewNotificationActions, Types: NewNotificationTypes } = createActions({
  getNotificationRequest: () => ({}),
  getNotificationRequestSuccess: (data: NotificationRecord[]) => ({ data }),
  getNotificationRequestFailed: failure,
  markReadRequest: (notificationId: Id) => ({ notificationId }),
  markReadRequestSuccess: (notificationId: Id) => ({ notificationId }),
  markReadRequestFailed: failure,
  markReadAllRequest: () => ({}),
  markReadAllRequestSuccess: (data?: unknown) => ({ data }),
  markReadAllRequestFailed: failure,
  deleteNotification: (notificationArray: NotificationRecord[]) => ({ notificationArray }),
  deleteNotificationSuccess: () => ({}),
  deleteNotificationFailed: failure,
  unreadNotifCount: () => ({}),
  unreadNotifCountSuccess: (data: number) => ({ data }),
  unreadNotifCountFailed: failure,
  addNotification: (notification: NotificationRecord) => ({ notification }),
  removeNotificationLocally: (deletedNotificationArray: Id[]) => ({ deletedNotificationArray }),
  addToTrash: (notification: NotificationRecord) => ({ notification }),
  removeFromTrash: (notification: NotificationRecord) => ({ notification }),
  resetTrash: () => ({}),
  resetNotificationScreen: () => ({}),
});

const loading = () => ({ isLoading: true });
const ended = () => ({ isLoading: false });

export const newNotificationReducer = createReducer(initialState, NewNotificationActions, {
  getNotificationRequest: () => ({ isLoading: true, listing: 'awaited' }),
  getNotificationRequestSuccess: (_, { data }) => ({
    isLoading: false,
    notifications: data,
    listing: 'shown',
  }),
  getNotificationRequestFailed: () => ({ isLoading: false, listing: 'failed' }),
  markReadRequestSuccess: ({ notifications }, { notificationId }) => ({
    isLoading: false,
    notifications: notifications.map((record) =>
      record.notificationId === notificationId ? { ...record, isRead: true } : record,
    ),
  }),
  deleteNotification: loading,
  deleteNotificationSuccess: ended,
  deleteNotificationFailed: ended,
  unreadNotifCount: loading,
  unreadNotifCountSuccess: (_, { data }) => ({ isLoading: false, unreadCount: data }),
  unreadNotifCountFailed: ended,
  addNotification: ({ notifications }, { notification }) => ({
    notifications: [...notifications, notification],
  }),
  removeNotificationLocally: ({ notifications }, { deletedNotificationArray }) => ({
    notifications: notifications.filter(
      ({ notificationId }) => !deletedNotificationArray.includes(notificationId),
    ),
    notificationTrash: [],
  }),
  addToTrash: ({ notificationTrash }, { notification }) => ({
    notificationTrash: [...notificationTrash, notification],
  }),
  removeFromTrash: ({ notificationTrash }, { notification }) => ({
    notificationTrash: notificationTrash.filter(
      ({ notificationId }) => notificationId !== notification.notificationId,
    ),
  }),
  resetTrash: () => ({ notificationTrash: [] }),
  resetNotificationScreen: () => ({ ...initialState, unreadCount: undefined }),
});
