/** The fields that nearly every slice with a paged list has, beside its items. */
export interface PagedState {
  isLoading: boolean;
  /** Whether the page that was asked for last failed to load. */
  hasFailed: boolean;
  /** The server's text on the last failure, if it sent one. */
  errorMessage: string | null;
  /**
   * The offset of the page that was asked for last, or the number of items that have come: see `pageSize` of
   * `pagedList`.
   */
  offset: number;
  isLastItem: boolean;
}
export const nothingLoaded: PagedState = {
  isLoading: false,
  hasFailed: false,
  errorMessage: null,
  offset: 0,
  isLastItem: false,
};

/** Which field of the slice holds what. Fields that are called as in `PagedState` need no mention. */
export interface ListFields<State> {
  items: keyof State;
  /** Whether the end of the list was reached. */
  isLast?: keyof State;
  offset?: keyof State;
  /** Whether the first page is loading. A slice without `paging` uses this for every page. */
  loading?: keyof State;
  refreshing?: keyof State;
  /** Whether the first page is loading for a new filter. */
  filtering?: keyof State;
  /** Whether a further page is loading. */
  paging?: keyof State;
  error?: keyof State;
  failed?: keyof State;
  /** Whose items the slice holds, if several open screens share it. */
  owner?: keyof State;
}
type Role = keyof ListFields<object>;
type Values = Partial<Record<Role, unknown>>;

/** What a screen needs to know of its list. */
export interface ListView<Item> {
  items: readonly Item[];
  isLoading: boolean;
  isRefreshing: boolean;
  isPaging: boolean;
  isLast: boolean;
  /** Whether the page that was asked for last failed to load: there are items if it was a further one, or a reload. */
  hasFailed: boolean;
  /** Asks for the first page again. */
  reload?: () => void;
}

interface Page {
  data: readonly object[];
}
interface Failure {
  errorMessage?: string | null;
}

/** The loaders of a first page. */
const starting = ['loading', 'refreshing', 'filtering'] as const;
const started: Values = { loading: false, refreshing: false, filtering: false, failed: false };
const restarted: Values = { ...started, paging: false, offset: 0, isLast: false };
const emptied: Values = { ...restarted, items: [], error: null };
const none: readonly never[] = [];

const idOf = (item: object) => (item as { id?: unknown }).id;

/**
 * Adds a page to the items, without those that are there already: an item that was added at the top in the meantime
 * moves the last one into the next page.
 */
function append(items: readonly object[], page: readonly object[]) {
  const held = new Set(items.map(idOf));
  return [...items, ...page.filter((item) => idOf(item) === undefined || !held.has(idOf(item)))];
}

/**
 * The changes that every list makes which loads page by page:
 *
 *   interface OrdersState extends PagedState { orderData: OrderRecord[] }
 *   const ordersList = pagedList<OrdersState, OrderRecord>({ items: 'orderData' }, 20);
 *
 * They are update functions as `createReducer` takes them: `fetchMore: ordersList.next`. With a `pageSize` each request
 * advances the offset by it; without one the offset counts the items that came. The workers are in `core/page-workers`,
 * the screens' part in `components/paged-list`.
 */
export function pagedList<State extends object, Item>(own: ListFields<State>, pageSize?: number) {
  const fields = {
    isLast: 'isLastItem',
    offset: 'offset',
    loading: 'isLoading',
    error: 'errorMessage',
    failed: 'hasFailed',
    ...own,
  } as ListFields<State>;
  const nextLoader = fields.paging ? 'paging' : 'loading';

  const read = <Value>(state: State, role: Role, missing: Value) => {
    const field = fields[role];
    return field === undefined ? missing : (state[field] as Value);
  };
  const change = (values: Values) =>
    Object.fromEntries(
      Object.entries(values).flatMap(([role, value]) => {
        const field = fields[role as Role];
        return field === undefined ? [] : [[field, value]];
      }),
    ) as Partial<State>;
  const offsetOf = (state: State) => read(state, 'offset', 0);

  /** Where paging stands. A page that is under way has moved the offset ahead, and counts only once it is there. */
  const placeOf = (state: State): Values => ({
    offset: Math.max(0, offsetOf(state) - (pageSize && read(state, nextLoader, false) ? pageSize : 0)),
    isLast: read(state, 'isLast', false),
  });
  /**
   * While the first page is asked for again, its rows stay, and so does their place: if the page fails, the list goes
   * on behind the last of them.
   */
  const placeKept = (state: State) => (state as { keptPlace?: Values }).keptPlace;
  const keepPlace = (keptPlace?: Values) => ({ keptPlace }) as object as Partial<State>;
  const empty = (values: Values) => ({ ...change({ ...emptied, ...values }), ...keepPlace() });

  /** Whether the slice holds, or is loading, the list of this owner. */
  const isOf = (state: State, owner: string | null) => read(state, 'owner', owner) === owner;

  const firstFailed = (state: State, { errorMessage }: Failure) => ({
    ...change({ ...started, ...placeKept(state), failed: true, error: errorMessage ?? null }),
    ...keepPlace(),
  });

  /** A further page failed. The offset goes back, so that the same page is asked for again. */
  const nextFailed = (state: State, { errorMessage }: Failure) =>
    change({
      [nextLoader]: false,
      failed: true,
      error: errorMessage ?? null,
      offset: placeOf(state).offset,
    });

  /** The next page is asked for. Nothing changes while any page is loading, so that no page is skipped. */
  const next = (state: State) =>
    [...starting, 'paging' as const].some((role) => read(state, role, false))
      ? undefined
      : change({
          [nextLoader]: true,
          failed: false,
          ...(pageSize && { offset: offsetOf(state) + pageSize }),
        });

  return {
    isOf,

    /**
     * The first page is asked for. Another owner's items disappear at once; the list's own stay until the page is
     * there.
     */
    first: (state: State, owner: string | null = null) =>
      isOf(state, owner)
        ? {
            ...change({ ...restarted, loading: true }),
            ...keepPlace(placeKept(state) ?? placeOf(state)),
          }
        : empty({ loading: true, owner }),

    next,

    /** The first or a further page is asked for, in a slice that has one action for both. Such a page is `added`. */
    pageFrom: (state: State, offset = 0) => (offset > 0 ? next(state) : empty({ loading: true })),

    /** The list is emptied and asked for anew. */
    refresh: (_: State, owner: string | null = null) => empty({ refreshing: true, owner }),

    filter: (_: State, owner: string | null = null) => empty({ filtering: true, owner }),

    emptied: () => empty({}),

    /** The first page is there. */
    loaded: (_: State, { data }: Page) => ({
      ...change({
        ...started,
        items: data,
        ...(!pageSize && { offset: data.length, isLast: false }),
      }),
      ...keepPlace(),
    }),

    /**
     * The next page is there. One without anything new is the end: a server that sends the same page again and again
     * would otherwise be asked for ever.
     */
    added(state: State, { data }: Page) {
      const held = read<readonly object[]>(state, 'items', none);
      const items = append(held, data);
      return change({
        [nextLoader]: false,
        error: null,
        items,
        isLast: items.length === held.length || read(state, 'isLast', false),
        ...(!pageSize && { offset: offsetOf(state) + data.length }),
      });
    },

    /** The end is reached, in a slice that has an action for it. */
    ended: () => change({ [nextLoader]: false, filtering: false, isLast: true }),

    firstFailed,
    nextFailed,
    /** The first or a further page has failed, in a slice that has one action for both. */
    failed: (state: State, failure: Failure) => ({
      ...(!placeKept(state) && nextFailed(state, failure)),
      ...firstFailed(state, failure),
    }),

    /** The list as the screen of this owner sees it. For every other owner it is empty. */
    view(state: State, owner: string | null = null): ListView<Item> {
      const isOwn = isOf(state, owner);
      const flag = (role: Role) => isOwn && read(state, role, false);
      const items = isOwn ? read<readonly Item[]>(state, 'items', none) : none;
      // One loader serves all pages: if there are items already, a further page is loading.
      const isNext = !fields.paging && items.length > 0 && flag('loading');
      return {
        items,
        isLoading: (flag('loading') && !isNext) || flag('filtering'),
        isRefreshing: flag('refreshing'),
        isPaging: isNext || flag('paging'),
        isLast: flag('isLast'),
        hasFailed: flag('failed'),
      };
    },
  };
}
export type ListPaging<State extends object, Item> = ReturnType<typeof pagedList<State, Item>>;
