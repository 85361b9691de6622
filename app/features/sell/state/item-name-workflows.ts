import { on, ownWatcher, uncancelled } from '#/core/base/workflows';
import { draftBodyWithOriginalPrice, itemInfoSaga, stockDraftSaga, submitConditionSaga } from './draft-steps';
import { ItemNameActions } from './item-name-slice';
import { saveToDraft } from './save-to-draft';

const exitingSellFromItemNameSaga = () =>
  saveToDraft({
    body: draftBodyWithOriginalPrice,
    saves: [submitConditionSaga, itemInfoSaga, stockDraftSaga],
    show: ItemNameActions.showSuccessModalItemName(),
    hide: ItemNameActions.hideSuccessModalItemName(),
    close: ItemNameActions.closeSuccessModalItemName(),
    clear: ItemNameActions.clearItemName(),
  });

export const itemNameRootWatcher = ownWatcher(
  uncancelled(on(ItemNameActions.exitItemInfo, exitingSellFromItemNameSaga)),
);
