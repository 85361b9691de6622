import { put } from 'typed-redux-saga';
import { on, ownWatcher, type Workflow } from '#/core/base/workflows';
import { explainToForm } from '#/core/explain-failure';
import { listAnswer, serverMessage } from '#/core/http/response';
import { screenInFront } from '#/core/navigation/in-front';
import { createWithdrawalRequestService, getWithdrawalAccountsService } from '#/core/services/users';
import { ownCall } from '#/core/session/own-call';
import { WalletActions } from './wallet-slice';
import { WalletWithdrawalActions } from './wallet-withdrawal-slice';

function* withdrawalAccountSaga(): Workflow {
  const answer = listAnswer(yield* ownCall(getWithdrawalAccountsService));
  yield* put(
    answer.ok
      ? WalletWithdrawalActions.getWithdrawalAccountRequestSuccess(
          answer.data.filter(({ verified }) => verified),
        )
      : WalletWithdrawalActions.withdrawalRequestFail(serverMessage(answer)),
  );
}

function* createWithdrawalRequestSaga({
  postBody,
}: ReturnType<typeof WalletWithdrawalActions.createWithdrawalRequest>): Workflow {
  const isStillThere = screenInFront();
  const answer = yield* ownCall((userId) => createWithdrawalRequestService(userId, { ...postBody, userId }));
  if (answer.ok) {
    yield* put(WalletWithdrawalActions.createWithdrawalRequestSuccess(answer.data));
  } else {
    const isInFront = isStillThere();
    const text = explainToForm(answer, isInFront);
    yield* put(WalletWithdrawalActions.withdrawalRequestFail(text, isInFront));
  }
  // A request whose answer got lost may have been accepted all the same: the balance tells.
  if (answer.ok || answer.status === undefined) yield* put(WalletActions.getUserWalletRequest());
}

const fail = () => WalletWithdrawalActions.withdrawalRequestFail();

export const walletWithdrawalRootSagaWatcher = ownWatcher(
  on(WalletWithdrawalActions.getWithdrawalAccountRequest, withdrawalAccountSaga, fail),
  on(WalletWithdrawalActions.createWithdrawalRequest, createWithdrawalRequestSaga, fail),
);
