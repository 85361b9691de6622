import { useDispatch, useSelector } from 'react-redux';
import { BottomSheet } from '#/components/composite';
import { navigate } from '#/core/navigation/navigation-service';
import type { SellerItemRecord } from '#/core/records';
import { selectedListing } from '#/features/my-items/state/my-items-selectors';
import { MyItemsActions } from '#/features/my-items/state/my-items-slice';
import { useTranslation } from '#/i18n/use-translation';
import { ItemTitle } from './my-item-modal';
import { MyItemsDraftModalOptions } from './my-items-draft-modal-options';
import { useAfterClosing } from './use-after-closing';

interface DraftSheetProps {
  visible: boolean;
  /** Closes the sheet. */
  visibleFun: () => void;
}

/** The sheet of the draft that the seller has pressed. */
export function MyItemDraftModal({ visible, visibleFun }: DraftSheetProps) {
  const dispatch = useDispatch();
  const t = useTranslation('myitems');
  const item = useSelector(selectedListing);
  const afterClosing = useAfterClosing(visible);
  if (!item) return null;

  const edit = ({ id }: SellerItemRecord) => {
    navigate('EditItem', { itemId: id, meta: 'draft', isPicked: true });
    visibleFun();
  };
  const askToDelete = (draft: SellerItemRecord) => {
    visibleFun();
    afterClosing(1000, () => dispatch(MyItemsActions.deleteItemModalShow(draft)));
  };
  return (
    <BottomSheet visible={visible} visibleFun={visibleFun} aria-label={item.title || t('unnamed')}>
      <ItemTitle item={item} />
      <MyItemsDraftModalOptions item={item} editFun={edit} deleteFun={askToDelete} />
    </BottomSheet>
  );
}
