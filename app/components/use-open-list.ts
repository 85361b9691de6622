import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { useIsFocused } from '@react-navigation/native';
import { useSelector, useStore } from 'react-redux';
import type { ListPaging, ListView } from '#/core/base/paged-list';
import type { StoreState } from '#/core/base/selectors';
import { useCountryCode } from '#/core/preference/use-country-code';
import { useViewerId } from '#/core/session/use-viewer-id';
import { longAbsence, useRenewal } from './use-renewal';

interface OpenList<State extends object, Item> {
  /** Reads the list's slice. `paging` is what `pagedList` made for it. */
  slice: (state: StoreState) => State;
  paging: Pick<ListPaging<State, Item>, 'isOf' | 'view'>;
  /** Whose list it is, where several open screens share the slice. */
  owner?: string | null;
  /** The filter of the list, if it has one. Another filter loads the list anew. */
  filter?: unknown;
  /**
   * Whether others change the list, as buyers do with orders: it is loaded anew after a long absence. A list that is only
   * browsed keeps its place.
   */
  isLive?: boolean;
  /** Asks for the first page. */
  load: () => void;
  /** Empties the slice when the screen closes. */
  reset?: () => void;
}

/**
 * Keeps a screen's list loaded while the screen is in front: it loads when the screen opens, when the country or the
 * filter has changed, when a sign-out has emptied it, and when the screen comes back to find another's items, or none.
 */
export function useOpenList<State extends object, Item>({
  slice,
  paging,
  owner = null,
  filter,
  isLive = false,
  load,
  reset,
}: OpenList<State, Item>): ListView<Item> {
  const store = useStore<StoreState>();
  const isFocused = useIsFocused();
  const country = useCountryCode();
  const viewerId = useViewerId();
  const view = paging.view(useSelector(slice), owner);
  /** Until this screen's first load ends, the list holds the rows of an earlier visit, or of another country. */
  const [isOpening, setIsOpening] = useState(false);
  if (isOpening && !view.isLoading) setIsOpening(false);
  const loaded = useRef<{ country?: string; filter?: unknown; isOld?: boolean } | null>(null);

  const loadNow = () => {
    loaded.current = { country, filter };
    load();
  };
  const keepLoaded = useEffectEvent(() => {
    const state = slice(store.getState());
    const { items, isLoading } = paging.view(state, owner);
    const own = loaded.current;
    const isOwn = own !== null && own.country === country && own.filter === filter;
    if (isOwn && !own.isOld && (items.length > 0 || isLoading)) return;
    if (!isOwn) setIsOpening(true);
    loadNow();
  });
  // In a layout effect: the first frame would otherwise say that the list is empty.
  useLayoutEffect(() => {
    if (isFocused) keepLoaded();
  }, [isFocused, country, filter, owner, viewerId]);

  useRenewal(longAbsence, () => {
    if (!isLive) return;
    if (isFocused) loadNow();
    // Behind another screen, the list waits until that one closes.
    else if (loaded.current) loaded.current.isOld = true;
  });

  const close = useEffectEvent(() => {
    // The screen below may already use the slice for its own list.
    if (paging.isOf(slice(store.getState()), owner)) reset?.();
  });
  // In a layout effect, which runs before the screen below looks whether its list is still there.
  useLayoutEffect(() => () => close(), []);

  // Whoever reads a live list goes on reading it until the new rows are there.
  const isRenewed = isLive && view.isLoading && view.items.length > 0 && !isOpening;
  return { ...view, ...(isRenewed && { isLoading: false, isPaging: true }), reload: load };
}
