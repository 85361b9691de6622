import { on, ownWatcher, put, type Workflow } from '#/core/base/workflows';
import { flashUnconfirmed } from '#/core/explain-failure';
import { listAnswer, mayHaveArrived, serverMessage } from '#/core/http/response';
import { isInFront } from '#/core/navigation/in-front';
import { sendingForm } from '#/core/sending-form';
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
  const form = sendingForm('wallet_withdrawal');
  const answer = yield* ownCall((userId) => createWithdrawalRequestService(userId, { ...postBody, userId }));
  if (answer.ok) {
    yield* put(WalletWithdrawalActions.createWithdrawalRequestSuccess(answer.data));
    // The form says so by itself, also one that has been opened since.
    if (!isInFront('WalletWithdrawal')) form.finish('withdrawal_request_created', { ns: 'wallet' });
  } else if (mayHaveArrived(answer)) {
    yield* put(WalletWithdrawalActions.withdrawalRequestFail());
    flashUnconfirmed('withdrawal_unconfirmed', 'wallet');
  } else {
    const isShown = form.isInFront();
    yield* put(WalletWithdrawalActions.withdrawalRequestFail(form.refusal(answer), isShown));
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
