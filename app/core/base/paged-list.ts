/** What nearly every slice of a paged list holds, beside its items. */
export interface PagedState {
  isLoading: boolean;
  /** Whether the first page did not come. */
  hasFailed: boolean;
  /** What the marketplace said of the last failure, if anything. */
  errorMessage: string | null;
  /** Of the last page asked for, or how many items have come: `pagedList` tells them apart. */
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

/** The fields of a slice that make up its list. Those of `PagedState` need no mention. */
export interface ListFields<State> {
  items: keyof State;
  /** The end of the list was reached. */
  isLast?: keyof State;
  offset?: keyof State;
  /** A first page is on its way. Without `paging` it tells of every page. */
  loading?: keyof State;
  refreshing?: keyof State;
  /** A first page is on its way that a filter asked for. */
  filtering?: keyof State;
  /** A further page is on its way. */
  paging?: keyof State;
  error?: keyof State;
  failed?: keyof State;
  /** Whose items the slice holds, where several open screens share it. */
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
  /** The first page did not come. */
  hasFailed: boolean;
  /** Asks for it again. */
  reload?: () => void;
}

interface Page {
  data: readonly object[];
}
interface Failure {
  errorMessage?: string | null;
}

/** What tells of a first page on its way. */
const starting = ['loading', 'refreshing', 'filtering'] as const;
const started: Values = { loading: false, refreshing: false, filtering: false, failed: false };
const restarted: Values = { ...started, paging: false, offset: 0, isLast: false };
const emptied: Values = { ...restarted, items: [], error: null };
const none: readonly never[] = [];

const idOf = (item: object) => (item as { id?: unknown }).id;

/** Appends what is new: an item added at the top since the last page moves one that is held into the next page. */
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

  /** Whether the slice holds, or loads, the list of this owner. */
  const isOf = (state: State, owner: string | null) => read(state, 'owner', owner) === owner;

  const firstFailed = (_: State, { errorMessage }: Failure) =>
    change({ ...started, failed: true, error: errorMessage ?? null });

  /** The offset steps back, so that the same page is asked for again. */
  const nextFailed = (state: State, { errorMessage }: Failure) => {
    const step = pageSize && read(state, nextLoader, false) ? pageSize : 0;
    return change({
      [nextLoader]: false,
      error: errorMessage ?? null,
      offset: Math.max(0, offsetOf(state) - step),
    });
  };

  /** The next page is asked for. While any page is on its way, nothing changes: none is skipped. */
  const next = (state: State) =>
    [...starting, 'paging' as const].some((role) => read(state, role, false))
      ? undefined
      : change({ [nextLoader]: true, ...(pageSize && { offset: offsetOf(state) + pageSize }) });

  return {
    isOf,

    /** A first page is asked for. Another owner's items go at once, the list's own stay until it is there. */
    first: (state: State, owner: string | null = null) =>
      change({ ...(isOf(state, owner) ? restarted : emptied), loading: true, owner }),

    next,

    /** Either of the two, for a slice that has one action for both. Its pages are `added`. */
    pageFrom: (state: State, offset = 0) =>
      offset > 0 ? next(state) : change({ ...emptied, loading: true }),

    /** The list is emptied and asked for anew. */
    refresh: (_: State, owner: string | null = null) => change({ ...emptied, refreshing: true, owner }),

    filter: (_: State, owner: string | null = null) => change({ ...emptied, filtering: true, owner }),

    emptied: () => change(emptied),

    /** The first page is there. */
    loaded: (_: State, { data }: Page) =>
      change({
        ...started,
        items: data,
        ...(!pageSize && { offset: data.length, isLast: false }),
      }),

    /** The next page is there. An empty one is the end. */
    added: (state: State, { data }: Page) =>
      change({
        [nextLoader]: false,
        error: null,
        items: append(read(state, 'items', none), data),
        isLast: data.length === 0 || read(state, 'isLast', false),
        ...(!pageSize && { offset: offsetOf(state) + data.length }),
      }),

    /** The end is reached, for a slice that has an action for it. */
    ended: () => change({ [nextLoader]: false, filtering: false, isLast: true }),

    firstFailed,
    nextFailed,
    /** Either of the two, for a slice that has one action for both. */
    failed: (state: State, failure: Failure) => ({
      ...firstFailed(state, failure),
      ...nextFailed(state, failure),
    }),

    /** The list as its owner's screen sees it; to the others it is empty. */
    view(state: State, owner: string | null = null): ListView<Item> {
      const isOwn = isOf(state, owner);
      const flag = (role: Role) => isOwn && read(state, role, false);
      const items = isOwn ? read<readonly Item[]>(state, 'items', none) : none;
      // With one loader for all pages, the items that are there tell which one is on its way.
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
export type PagedList<State extends object, Item> = ReturnType<typeof pagedList<State, Item>>;
