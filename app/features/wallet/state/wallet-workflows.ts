import { on, ownWatcher, put, type Workflow } from '#/core/base/workflows';
import { serverMessage } from '#/core/http/response';
import { getUserWalletService } from '#/core/services/wallet';
import { ownCall } from '#/core/session/own-call';
import { inChosenCurrency } from './chosen-currency';
import { WalletActions } from './wallet-slice';

function* userWalletSaga(): Workflow {
  const answer = yield* inChosenCurrency(yield* ownCall(getUserWalletService));
  yield* put(
    answer.ok
      ? WalletActions.getUserWalletRequestSuccess(answer.data)
      : WalletActions.walletRequestFail(serverMessage(answer)),
  );
}

export const walletRootSagaWatcher = ownWatcher(
  on(WalletActions.getUserWalletRequest, userWalletSaga, () => WalletActions.walletRequestFail()),
);
