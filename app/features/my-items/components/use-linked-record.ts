import { useEffect, useEffectEvent, useRef } from 'react';
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useDispatch } from 'react-redux';
import { showFlashMessage } from '#/core/flash-messages';
import { MyItemsActions } from '#/features/my-items/state/my-items-slice';
import { useSellingRole } from './use-selling-role';

interface LinkedRecord {
  /** What the link names; nothing if the screen was opened for the seller's current item. */
  id: string | undefined;
  /** Whether it is the seller's current item. */
  isCurrent: boolean;
  /** The seller has just picked it from a list, so there is nothing to load until another item takes its place. */
  isPicked?: boolean;
  /** Asks for it. Its worker runs in `whileInFront`, and closes the screen if the record doesn't come. */
  load: () => void;
}

/**
 * Loads the item or order that a link names, while its screen is in front: when it opens, when another link comes, and
 * when the user comes back to find another record. Whoever doesn't sell is told why there is nothing to see.
 */
export function useLinkedRecord({ id, isCurrent, isPicked, load }: LinkedRecord) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const role = useSellingRole();
  const loaded = useRef(isPicked ? id : undefined);
  const open = useEffectEvent(() => {
    if (loaded.current === id && isCurrent) return;
    loaded.current = id;
    load();
  });
  useEffect(() => {
    if (!id || !isFocused || role === 'unknown') return undefined;
    if (role !== 'seller') {
      showFlashMessage({ type: 'danger', message: 'sellers_only', ns: 'myitems' });
      // While the app opens, its navigators are only ready a moment later.
      void Promise.resolve().then(() => navigation.isFocused() && navigation.goBack());
      return undefined;
    }
    open();
    return () => void dispatch(MyItemsActions.stopFetching(id));
  }, [id, isFocused, role, navigation, dispatch]);
}
