import { call, put } from 'typed-redux-saga';
import { storageRead } from '#/core/base/storage';
import { on, unreported, watcher, type Workflow } from '#/core/base/workflows';
import { listAnswer, numberAnswer, type ApiResponse } from '#/core/http/response';
import type { Id } from '#/core/records';
import {
  deleteNotificationService,
  markReadAllService,
  markReadService,
  notificationService,
  unreadCountService,
} from './notification-services';
import { NewNotificationActions as Actions } from './notification-slice';

/** A call for the signed-in user. It fails for a guest, and when the user has signed out before the answer. */
function* ownCall<T>(service: (userId: Id) => Promise<ApiResponse<T>>): Workflow<ApiResponse<T>> {
  const userId = yield* call(storageRead<Id>, 'userId');
  if (!userId) return { ok: false };
  const answer = yield* call(service, userId);
  return (yield* call(storageRead<Id>, 'userId')) === userId ? answer : { ok: false };
}

function* notificationRequestSaga(): Workflow {
  const answer = listAnswer(yield* ownCall(notificationService));
  yield* put(
    answer.ok ? Actions.getNotificationRequestSuccess(answer.data) : Actions.getNotificationRequestFailed(),
  );
}

function* markReadRequestSaga({ notificationId }: ReturnType<typeof Actions.markReadRequest>): Workflow {
  const { ok } = yield* ownCall((userId) => markReadService(userId, notificationId));
  if (ok) yield* put(Actions.markReadRequestSuccess(notificationId));
}

function* markReadAllRequestSaga(): Workflow {
  const answer = yield* ownCall(markReadAllService);
  if (!answer.ok) return;
  yield* put(Actions.markReadAllRequestSuccess(answer.data));
  yield* put(Actions.unreadNotifCount());
}

function* deleteNotificationSaga({
  notificationArray,
}: ReturnType<typeof Actions.deleteNotification>): Workflow {
  const ids = notificationArray.map(({ notificationId }) => notificationId);
  const { ok } = yield* ownCall((userId) => deleteNotificationService(userId, ids));
  if (!ok) {
    yield* put(Actions.deleteNotificationFailed());
    return;
  }
  yield* put(Actions.deleteNotificationSuccess());
  yield* put(Actions.removeNotificationLocally(ids));
}

function* unreadNotificationCountSaga(): Workflow {
  const answer = numberAnswer(yield* ownCall(unreadCountService));
  yield* put(answer.ok ? Actions.unreadNotifCountSuccess(answer.data) : Actions.unreadNotifCountFailed());
}

export const notificationRootSagaWatcher = watcher(
  on(
    Actions.getNotificationRequest,
    unreported(notificationRequestSaga, () => Actions.getNotificationRequestFailed()),
  ),
  on(
    Actions.markReadRequest,
    unreported(markReadRequestSaga, () => Actions.markReadRequestFailed()),
  ),
  on(
    Actions.markReadAllRequest,
    unreported(markReadAllRequestSaga, () => Actions.markReadAllRequestFailed()),
  ),
  on(
    Actions.deleteNotification,
    unreported(deleteNotificationSaga, () => Actions.deleteNotificationFailed()),
  ),
  on(
    Actions.unreadNotifCount,
    unreported(unreadNotificationCountSaga, () => Actions.unreadNotifCountFailed()),
  ),
);
