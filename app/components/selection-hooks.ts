import { useReducer } from 'react';

type Selection<Key extends string> = Record<Key, boolean>;
/** Names the item that was pressed. */
interface SelectionAction<Key extends string> {
  type?: Key;
}

/** One chosen key at a time; the others go back to how they started. */
export function useRadioButton<Key extends string>(initialState: Selection<Key>) {
  return useReducer(
    (selection: Selection<Key>, { type }: SelectionAction<Key>) =>
      type ? { ...initialState, [type]: true } : selection,
    initialState,
  );
}

/** Keys that are switched on and off, each by itself. */
export function useCheckBoxGroup<Key extends string>(initialState: Selection<Key>) {
  return useReducer(
    (selection: Selection<Key>, { type }: SelectionAction<Key>) =>
      type ? { ...selection, [type]: !selection[type] } : selection,
    initialState,
  );
}
