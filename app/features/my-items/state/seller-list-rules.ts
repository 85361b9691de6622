import { pagedList, type ListFields } from '#/core/base/paged-list';
import type { Id } from '#/core/records';

/** How many listings, drafts or orders a page holds. */
export const pageSize = 10;

type Fields<State> = ListFields<State> &
  Required<Pick<ListFields<State>, 'loading' | 'refreshing' | 'offset'>>;

/** A seller's list: ten records at a time, what changed last first. A record that changes goes to the top. */
export function sellerList<State extends object, Item extends { id: Id }>(fields: Fields<State>) {
  const list = pagedList<State, Item>(fields, pageSize);
  const itemsOf = (state: State) => state[fields.items] as Item[];
  const others = (state: State, id: Id) => itemsOf(state).filter((item) => item.id !== id);
  const change = (field: keyof State, value: unknown) => ({ [field]: value }) as Partial<State>;
  return {
    ...list,

    /** The first page is asked for again, and what is there stays until it comes. */
    pulled: (state: State) => ({
      ...list.first(state),
      ...change(fields.loading, false),
      ...change(fields.refreshing, true),
    }),

    /** These records take the place of all others: the first page, or more. Paging goes on behind the last of them. */
    replaced: (state: State, data: Item[]) => ({
      ...list.first(state),
      ...list.loaded(state, { data }),
      ...change(fields.error ?? ('errorMessage' as keyof State), null),
      ...change(fields.offset, Math.max(0, Math.ceil(data.length / pageSize) - 1) * pageSize),
    }),

    toTop: (state: State, item: Item) => change(fields.items, [item, ...others(state, item.id)]),
    without: (state: State, id: Id) => change(fields.items, others(state, id)),
  };
}
