import { adjustEvent } from '#/core/base/constants';
import type { SellerItemRecord } from '#/core/records';
import { useAdjust } from '#/device/hooks';
import { ItemAction } from './item-action';

interface MyItemsDraftModalOptionsProps {
  item: SellerItemRecord;
  editFun: (item: SellerItemRecord) => void;
  deleteFun: (item: SellerItemRecord) => void;
}

/** What can be done with a draft. */
export function MyItemsDraftModalOptions({ item, editFun, deleteFun }: MyItemsDraftModalOptionsProps) {
  const edit = () => {
    useAdjust.trackEvent(adjustEvent.edit_draft);
    editFun(item);
  };
  const remove = () => {
    useAdjust.trackEvent(adjustEvent.delete_draft);
    deleteFun(item);
  };
  return (
    <>
      <ItemAction title="edit_draft" icon="create-outline" onPress={edit} />
      <ItemAction isDanger title="delete_draft" icon="trash-outline" onPress={remove} />
    </>
  );
}
