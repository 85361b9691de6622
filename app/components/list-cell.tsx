/** In Arabic, phones mirror the columns of a list by themselves. */
export const ListCell = undefined;
