import { endedBy, on, ownWatcher, put, type Workflow } from '#/core/base/workflows';
import { serverMessage } from '#/core/http/response';
import { getUserWalletHistoryService } from '#/core/services/wallet';
import { ownCall } from '#/core/session/own-call';
import { inChosenCurrency } from './chosen-currency';
import { WalletHistoryActions } from './wallet-history-slice';

function* userWalletHistorySaga(): Workflow {
  const answer = yield* inChosenCurrency(yield* ownCall(getUserWalletHistoryService));
  yield* put(
    answer.ok
      ? WalletHistoryActions.getUserWalletHistoryRequestSuccess(answer.data)
      : WalletHistoryActions.walletHistoryRequestFail(serverMessage(answer)),
  );
}

// A page that has closed starts from an empty list the next time, whatever is still on its way to it.
export const walletHistoryRootSagaWatcher = ownWatcher(
  endedBy(
    [WalletHistoryActions.resetWalletHistory.type],
    on(WalletHistoryActions.getUserWalletHistoryRequest, userWalletHistorySaga, () =>
      WalletHistoryActions.walletHistoryRequestFail(),
    ),
  ),
);
