import { expect, it } from 'vitest';
import { createActions } from './actions';
import { createReducer } from './reducer';

const { Creators } = createActions({ add: (by: number) => ({ by }), clear: () => ({}) });
const initialState = { count: 0, name: 'a' };

it('changes the fields that an action names, and keeps the very same state for any other', () => {
  const reducer = createReducer(initialState, Creators, {
    add: ({ count }, { by }) => (by ? { count: count + by } : undefined),
  });
  const state = reducer(undefined, Creators.add(2));
  expect(state).toEqual({ count: 2, name: 'a' });
  for (const action of [Creators.add(0), Creators.clear(), { type: 'ELSEWHERE' }]) {
    expect(reducer(state, action)).toBe(state);
  }
});

it('lets the compiler find misspelt fields and creators', () => {
  // @ts-expect-error there is no field "coumt"
  createReducer(initialState, Creators, { clear: () => ({ count: 0, coumt: 0 }) });
  // @ts-expect-error there is no creator "claer"
  expect(() => createReducer(initialState, Creators, { claer: () => ({ count: 0 }) })).toThrow();
});
