import { on, ownWatcher, put, unreported, type Workflow } from '#/core/base/workflows';
import { flashFailure } from '#/core/explain-failure';
import { listAnswer, numberAnswer } from '#/core/http/response';
import { ownCall } from '#/core/session/own-call';
import {
  deleteNotificationService,
  markReadAllService,
  markReadService,
  notificationService,
  unreadCountService,
} from './notification-services';
import { NewNotificationActions as Actions } from './notification-slice';

function* notificationRequestSaga(): Workflow {
  const answer = listAnswer(yield* ownCall(notificationService));
  if (!answer.ok) {
    yield* put(Actions.getNotificationRequestFailed());
    return;
  }
  // All that a notification says is in its payload: without one it has no row.
  yield* put(Actions.getNotificationRequestSuccess(answer.data.filter(({ payload }) => payload)));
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
  const answer = yield* ownCall((userId) => deleteNotificationService(userId, ids));
  if (!answer.ok) {
    yield* put(Actions.deleteNotificationFailed());
    flashFailure(answer);
    return;
  }
  yield* put(Actions.deleteNotificationSuccess());
  yield* put(Actions.removeNotificationLocally(ids));
}

function* unreadNotificationCountSaga(): Workflow {
  const answer = numberAnswer(yield* ownCall(unreadCountService));
  yield* put(answer.ok ? Actions.unreadNotifCountSuccess(answer.data) : Actions.unreadNotifCountFailed());
}

export const notificationRootSagaWatcher = ownWatcher(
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
