import { select } from 'typed-redux-saga';
import { on, ownWatcher, type Workflow } from '#/core/base/workflows';
import { draftBody, itemInfoSaga, stockDraftSaga, submitConditionSaga } from './draft-steps';
import { ItemNameActions } from './item-name-slice';
import { saveToDraft } from './save-to-draft';
import shippingOptionsStateSelector from './shipping-options-selectors';

function* exitingSellFromItemNameSaga(): Workflow {
  const { originalBuyingPrice } = yield* select(shippingOptionsStateSelector);
  yield* saveToDraft({
    body: { ...draftBody(yield* select()), originalBuyingPrice },
    saves: [submitConditionSaga, itemInfoSaga, stockDraftSaga],
    show: ItemNameActions.showSuccessModalItemName(),
    hide: ItemNameActions.hideSuccessModalItemName(),
    close: ItemNameActions.closeSuccessModalItemName(),
    clear: ItemNameActions.clearItemName(),
  });
}

export const itemNameRootWatcher = ownWatcher(
  on(ItemNameActions.exitItemInfo, exitingSellFromItemNameSaga, () =>
    ItemNameActions.closeSuccessModalItemName(),
  ),
);
