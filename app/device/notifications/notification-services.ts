import { path } from '#/core/http/client';
import { api } from '#/core/http/clients';
import type { Id } from '#/core/records';
import type { NotificationRecord } from './notification-slice';

export const notificationService = (userId: Id) =>
  api.get<NotificationRecord[]>(path`api/Notifications/${userId}/notification`);

export const unreadCountService = (userId: Id) =>
  api.get<number>(path`api/Notifications/${userId}/notification/unreadCount`);

export const markReadService = (userId: Id, notificationId: Id) =>
  api.post(path`api/Notifications/${userId}/notification/${notificationId}/read`);

export const markReadAllService = (userId: Id) =>
  api.post(path`api/Notifications/${userId}/notification/readAll`);

export const deleteNotificationService = (userId: Id, fk: Id[]) =>
  api.post(path`api/Notifications/${userId}/notification/delete`, { fk });
