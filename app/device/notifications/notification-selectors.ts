import { createStructuredSelector } from 'reselect';
import { fieldSelectors, sliceSelector } from '#/core/base/selectors';
import { initialState } from './notification-slice';

export const notificationSlice = sliceSelector('newNotification', initialState);

export const newNotificationStateSelector = createStructuredSelector(
  fieldSelectors(notificationSlice, {
    isLoading: 'isLoading',
    notifications: 'notifications',
    listing: 'listing',
    trash: 'notificationTrash',
    message: 'message',
    unreadCount: 'unreadCount',
  }),
);
