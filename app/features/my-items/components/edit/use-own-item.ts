import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { useIsFocused } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import { myItemsStateSelector, selectedListing } from '#/features/my-items/state/my-items-selectors';
import { MyItemsActions } from '#/features/my-items/state/my-items-slice';

/**
 * The item for which a step was opened, and whether it is a draft. Another one can become the current item above the
 * step: an order that a push opens, or a draft that the seller looks at. Once the step is in front again, its own item
 * is the current one, before anything can be pressed.
 */
export function useOwnItem() {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const current = useSelector(selectedListing);
  const { isDraft } = useSelector(myItemsStateSelector);
  const [own, setOwn] = useState({ item: current, isDraft });
  const isCurrent = current?.id === own.item?.id;
  // After a change the marketplace sends a newer copy.
  if (isCurrent && current !== own.item) setOwn({ item: current, isDraft });

  const takeBack = useEffectEvent(() => {
    if (own.item) dispatch(MyItemsActions.selectItem(own.item, own.isDraft));
  });
  useLayoutEffect(() => {
    if (isFocused && !isCurrent) takeBack();
  }, [isFocused, isCurrent]);
  return own;
}
