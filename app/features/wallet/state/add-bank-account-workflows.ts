import { call, on, ownWatcher, put, type Workflow } from '#/core/base/workflows';
import { explainToForm } from '#/core/explain-failure';
import { screenInFront } from '#/core/navigation/in-front';
import { addWithdrawalAccounts } from '#/core/services/wallet';
import { ownCall } from '#/core/session/own-call';
import { WalletAddBankAccountActions as Actions } from './add-bank-account-slice';
import { getAccountSaga } from './payment-accounts-workflows';

function* addAccountSaga({ postBody }: ReturnType<typeof Actions.addAccountsRequest>): Workflow {
  const isStillThere = screenInFront();
  const answer = yield* ownCall((userId) => addWithdrawalAccounts(userId, postBody));
  if (!answer.ok) {
    yield* put(Actions.addAccountRequestFail(explainToForm(answer, isStillThere())));
    return;
  }
  yield* put(Actions.addAccountsRequestSuccess(answer.data));
  yield* call(getAccountSaga);
}

export const walletAddBankAccountSagaWatcher = ownWatcher(
  on(Actions.addAccountsRequest, addAccountSaga, () => Actions.addAccountRequestFail()),
);
