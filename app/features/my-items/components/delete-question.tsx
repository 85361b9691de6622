import { useDispatch, useSelector } from 'react-redux';
import { VarkoAlert } from '#/components/composite';
import { MyDraftsActions } from '#/features/my-items/state/my-drafts-slice';
import { myItemsStateSelector } from '#/features/my-items/state/my-items-selectors';
import { MyItemsActions } from '#/features/my-items/state/my-items-slice';
import { MyListItemsActions } from '#/features/my-items/state/my-list-items-slice';
import { useOpenQuestion } from './use-open-question';

/** Asks before a listing or draft is deleted. Only the screen in front asks: the one below it has the question too. */
export function DeleteQuestion({ message }: { message: string }) {
  const dispatch = useDispatch();
  const close = () => dispatch(MyItemsActions.deleteItemModalHide());
  const mayShow = useOpenQuestion(close);
  const { deleteAlertSelector: isAsked, itemToDelete } = useSelector(myItemsStateSelector);
  const remove = () => {
    if (!itemToDelete) return;
    const { id, draft } = itemToDelete;
    dispatch(draft ? MyDraftsActions.deleteDraftItem(id) : MyListItemsActions.deleteListedItem(id));
  };
  return <VarkoAlert visible={mayShow && isAsked} visibleFun={close} message={message} onYesPress={remove} />;
}
