import { useEffect, useEffectEvent, useRef } from 'react';
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import { showFlashMessage } from '#/core/flash-messages';
import { myItemsStateSelector } from '#/features/my-items/state/my-items-selectors';
import { MyItemsActions } from '#/features/my-items/state/my-items-slice';
import { useSellingRole } from './use-selling-role';

interface LinkedRecord {
  /** What the link names; nothing if the screen was opened for the seller's current item. */
  id: string | undefined;
  /** Whether it is the seller's current item. */
  isCurrent: boolean;
  /** The seller has just picked it from a list, so there is nothing to load until another item takes its place. */
  isPicked?: boolean;
  /** Asks for it. Its worker runs in `whileInFront`, and says so if the record doesn't come. */
  load: () => void;
}

/**
 * Loads the item or order that a link names, while its screen is in front: when it opens, when another link comes, and
 * when the user comes back after another record was the current one. Whoever doesn't sell is told why there is nothing
 * to see. Until the record is there, `AbsentRecord` takes what this hands back.
 */
export function useLinkedRecord({ id, isCurrent, isPicked, load }: LinkedRecord) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const role = useSellingRole();
  const { missing } = useSelector(myItemsStateSelector);
  const loaded = useRef(isPicked ? id : undefined);
  useEffect(() => {
    // Changes that are saved while another record is the current one don't reach this one's copy.
    if (!isCurrent) loaded.current = undefined;
  }, [isCurrent]);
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

  const retry = () => {
    if (id) dispatch(MyItemsActions.stopFetching(id));
    load();
  };
  // Where nothing is named and nothing was picked, there is nothing to wait for.
  const nothing = id === undefined && !isCurrent ? { isUnknown: true } : null;
  return { failure: missing && missing.id === id ? missing : nothing, retry };
}
