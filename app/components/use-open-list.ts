import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { useIsFocused } from '@react-navigation/native';
import { useSelector, useStore } from 'react-redux';
import type { ListView, PagedList } from '#/core/base/paged-list';
import type { StoreState } from '#/core/base/selectors';
import { useCountryCode } from '#/core/preference/use-country-code';

interface OpenList<State extends object, Item> {
  /** The slice, and the paging that it is made of. */
  slice: (state: StoreState) => State;
  paging: Pick<PagedList<State, Item>, 'isOf' | 'view'>;
  /** Whose list it is, where several open screens share the slice. */
  owner?: string | null;
  /** What the list is narrowed by, if anything. A change of it loads the list anew. */
  filter?: unknown;
  /** Asks for the first page. */
  load: () => void;
  /** Empties the slice when the screen closes. */
  reset?: () => void;
}

/**
 * Keeps a screen's list loaded while the screen is in front: it loads when the screen opens, when the country or the
 * filter has changed, and when the screen comes back to find another's items, or none.
 */
export function useOpenList<State extends object, Item>({
  slice,
  paging,
  owner = null,
  filter,
  load,
  reset,
}: OpenList<State, Item>): ListView<Item> {
  const store = useStore<StoreState>();
  const isFocused = useIsFocused();
  const country = useCountryCode();
  const loaded = useRef<{ country?: string; filter?: unknown } | null>(null);

  const keepLoaded = useEffectEvent(() => {
    const state = slice(store.getState());
    const { items, isLoading } = paging.view(state, owner);
    const isSame = loaded.current?.country === country && loaded.current?.filter === filter;
    if (loaded.current && isSame && (items.length > 0 || isLoading)) return;
    loaded.current = { country, filter };
    load();
  });
  // Before the first frame, which would say that the list is empty.
  useLayoutEffect(() => {
    if (isFocused) keepLoaded();
  }, [isFocused, country, filter, owner]);

  const close = useEffectEvent(() => {
    // The screen below may have taken the slice over already.
    if (paging.isOf(slice(store.getState()), owner)) reset?.();
  });
  // Before the screen below looks whether it still has its list.
  useLayoutEffect(() => () => close(), []);

  return { ...paging.view(useSelector(slice), owner), reload: load };
}
