/** Phones turn the columns of a list round by themselves. */
export const ListCell = undefined;
