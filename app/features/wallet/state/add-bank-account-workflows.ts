import { call, on, ownWatcher, put, type Workflow } from '#/core/base/workflows';
import { sendingForm } from '#/core/sending-form';
import { addWithdrawalAccounts } from '#/core/services/wallet';
import { ownCall } from '#/core/session/own-call';
import { WalletAddBankAccountActions as Actions } from './add-bank-account-slice';
import { getAccountSaga } from './payment-accounts-workflows';

function* addAccountSaga({ postBody }: ReturnType<typeof Actions.addAccountsRequest>): Workflow {
  const form = sendingForm('add_bank_account');
  const answer = yield* ownCall((userId) => addWithdrawalAccounts(userId, postBody));
  if (!answer.ok) {
    yield* put(Actions.addAccountRequestFail(form.refusal(answer)));
    return;
  }
  // The page says so by itself.
  if (form.isInFront()) yield* put(Actions.addAccountsRequestSuccess(answer.data));
  else form.finish('account_added_successfully', { ns: 'wallet' });
  yield* call(getAccountSaga);
}

export const walletAddBankAccountSagaWatcher = ownWatcher(
  on(Actions.addAccountsRequest, addAccountSaga, () => Actions.addAccountRequestFail()),
);
