import { call, put } from 'typed-redux-saga';
import { on, ownWatcher, uncancelled, type Workflow } from '#/core/base/workflows';
import { flashFailure } from '#/core/explain-failure';
import { listAnswer, serverMessage } from '#/core/http/response';
import { getWithdrawalAccountsService } from '#/core/services/users';
import { ownCall } from '#/core/session/own-call';
import { WalletPaymentAccountsActions as Actions } from './payment-accounts-slice';
import { deleteWithdrawalAccounts } from './wallet-services';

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
