import { on, ownWatcher, put, select, type Workflow } from '#/core/base/workflows';
import { explainFailure, flashFailure } from '#/core/explain-failure';
import { showFlashMessage } from '#/core/flash-messages';
import { serverMessage } from '#/core/http/response';
import { closeAccountService } from '#/core/services/users';
import { ownCall } from '#/core/session/own-call';
import { RootScreenActions } from '#/core/session/root-slice';
import { closeAccountRootSelector } from './close-account-selectors';
import { CloseAccountActions } from './close-account-slice';

function* closeAccountSaga({
  reqBody,
}: ReturnType<typeof CloseAccountActions.closeAccountRequest>): Workflow {
  const answer = yield* ownCall((userId) => closeAccountService(userId, reqBody));
  // A screen that closes resets its slice, and with it the loader.
  const isStillThere = (yield* select(closeAccountRootSelector)).isLoading;
  if (answer.ok) {
    if (isStillThere) {
      // The screen signs the user out, and goes on to say so.
      yield* put(CloseAccountActions.closeAccountRequestSuccess());
      return;
    }
    yield* put(RootScreenActions.deactivateSignout());
    showFlashMessage({ type: 'success', message: 'account_deleted_successfully', ns: 'myaccount' });
  } else if (isStillThere) {
    yield* put(CloseAccountActions.closeAccountRequestFail(serverMessage(answer)));
    explainFailure(answer);
  } else {
    flashFailure(answer);
  }
}

export const closeAccountRootWacher = ownWatcher(
  on(CloseAccountActions.closeAccountRequest, closeAccountSaga, () =>
    CloseAccountActions.closeAccountRequestFail(),
  ),
);
