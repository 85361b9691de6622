import { useReducer } from 'react';

type Selection<Key extends string> = Record<Key, boolean>;
/** The item that was pressed. */
interface SelectionAction<Key extends string> {
  type?: Key;
}

/** A choice of one: choosing a key puts all others back to their initial values. */
export function useRadioButton<Key extends string>(initialState: Selection<Key>) {
  return useReducer(
    (selection: Selection<Key>, { type }: SelectionAction<Key>) =>
      type ? { ...initialState, [type]: true } : selection,
    initialState,
  );
}

/** A choice of several: each key is switched on and off by itself. */
export function useCheckBoxGroup<Key extends string>(initialState: Selection<Key>) {
  return useReducer(
    (selection: Selection<Key>, { type }: SelectionAction<Key>) =>
      type ? { ...selection, [type]: !selection[type] } : selection,
    initialState,
  );
}
