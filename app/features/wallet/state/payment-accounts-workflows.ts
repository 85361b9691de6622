import { call, on, ownWatcher, put, uncancelled, type Workflow } from '#/core/base/workflows';
import { flashFailure } from '#/core/explain-failure';
import { listAnswer, serverMessage } from '#/core/http/response';
import { deleteWithdrawalAccounts, getWithdrawalAccountsService } from '#/core/services/wallet';
import { ownCall } from '#/core/session/own-call';
import { WalletPaymentAccountsActions as Actions } from './payment-accounts-slice';

/** Loads the saved accounts. A new account has them loaded again, too. */
export function* getAccountSaga(): Workflow {
  const answer = listAnswer(yield* ownCall(getWithdrawalAccountsService));
  yield* put(
    answer.ok
      ? Actions.getAccountsRequestSuccess(answer.data)
      : Actions.walletPaymentRequestFail(serverMessage(answer)),
  );
}

/** The account has left the list at once. After a refusal the user hears of it, and the list shows what is there. */
function* deleteAccountSaga({ accountId }: ReturnType<typeof Actions.deleteAccountRequest>): Workflow {
  const answer = yield* ownCall((userId) => deleteWithdrawalAccounts(userId, accountId));
  if (answer.ok) return;
  flashFailure(answer);
  yield* put(Actions.walletPaymentRequestFail(serverMessage(answer)));
  yield* call(getAccountSaga);
}

const fail = () => Actions.walletPaymentRequestFail();

export const walletPaymentAccountsSagaWatcher = ownWatcher(
  on(Actions.getAccountsRequest, getAccountSaga, fail),
  uncancelled(on(Actions.deleteAccountRequest, deleteAccountSaga, fail)),
);
