import { on, ownWatcher, put, type Workflow } from '#/core/base/workflows';
import { explainToForm, flashUnconfirmed } from '#/core/explain-failure';
import { showFlashMessage } from '#/core/flash-messages';
import { listAnswer, mayHaveArrived, serverMessage } from '#/core/http/response';
import { isInFront, screenInFront } from '#/core/navigation/in-front';
import { createWithdrawalRequestService, getWithdrawalAccountsService } from '#/core/services/wallet';
import { ownCall } from '#/core/session/own-call';
import { WalletHistoryActions } from './wallet-history-slice';
import { WalletActions } from './wallet-slice';
import { WalletWithdrawalActions } from './wallet-withdrawal-slice';

function* withdrawalAccountSaga(): Workflow {
  const answer = listAnswer(yield* ownCall(getWithdrawalAccountsService));
  yield* put(
    answer.ok
      ? WalletWithdrawalActions.getWithdrawalAccountRequestSuccess(
          answer.data.filter(({ verified }) => verified),
        )
      : WalletWithdrawalActions.getWithdrawalAccountRequestFail(serverMessage(answer)),
  );
}

/**
 * Shows what a withdrawal has done, or may have, and what made the marketplace refuse it. The user can have gone on to the
 * history by now.
 */
function* lookAtWallet(): Workflow {
  yield* put(WalletActions.getUserWalletRequest());
  if (isInFront('WalletHistoryScreen')) yield* put(WalletHistoryActions.getUserWalletHistoryRequest());
}

function* createWithdrawalRequestSaga({
  postBody,
}: ReturnType<typeof WalletWithdrawalActions.createWithdrawalRequest>): Workflow {
  const isStillThere = screenInFront();
  const answer = yield* ownCall((userId) => createWithdrawalRequestService(userId, { ...postBody, userId }));
  if (answer.ok) {
    yield* put(WalletWithdrawalActions.createWithdrawalRequestSuccess(answer.data));
    // The form says so by itself.
    if (!isInFront('WalletWithdrawal'))
      showFlashMessage({ type: 'success', message: 'withdrawal_request_created', ns: 'wallet' });
  } else if (mayHaveArrived(answer)) {
    yield* put(WalletWithdrawalActions.withdrawalRequestFail());
    flashUnconfirmed('withdrawal_unconfirmed', 'wallet');
  } else {
    const isShown = isStillThere();
    yield* put(WalletWithdrawalActions.withdrawalRequestFail(explainToForm(answer, isShown), isShown));
  }
  yield* lookAtWallet();
}

export const walletWithdrawalRootSagaWatcher = ownWatcher(
  on(WalletWithdrawalActions.getWithdrawalAccountRequest, withdrawalAccountSaga, () =>
    WalletWithdrawalActions.getWithdrawalAccountRequestFail(),
  ),
  on(WalletWithdrawalActions.createWithdrawalRequest, createWithdrawalRequestSaga, () =>
    WalletWithdrawalActions.withdrawalRequestFail(),
  ),
);
