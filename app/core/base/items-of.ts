/**
 * The items of a list that stands within a record: a product's attributes, say. The marketplace may send null for the
 * whole list, and for an item that it could not fill. Either would break the screen that draws the others.
 */
export const itemsOf = <Item>(list: readonly (Item | null)[] | null | undefined): Item[] =>
  Array.isArray(list) ? list.filter((item) => item !== null) : [];
