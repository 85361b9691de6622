import { applyMiddleware, legacy_createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { describe, expect, it } from 'vitest';
import { settled } from '#/testing/server';
import { createActions } from './base/actions';
import { pagedList } from './base/paged-list';
import { createReducer, type AnyAction } from './base/reducer';
import { call, on, select, watcher, type Workflow } from './base/workflows';
import type { ApiResponse } from './http/response';
import { endPage, pageWorkers } from './page-workers';

interface Row {
  id: string;
}
const initialState = {
  rows: [] as Row[],
  offset: 0,
  isLoading: false,
  isRefreshing: false,
  isPaging: false,
  isLast: false,
  owner: null as string | null,
  hasFailed: false,
  errorMessage: null as string | null,
};
type State = typeof initialState;

const rowsOf = (data: Row[]) => ({ data });
const { Creators: Actions } = createActions({
  first: (owner: string) => ({ owner }),
  refresh: (owner: string) => ({ owner }),
  next: () => ({}),
  firstCame: rowsOf,
  nextCame: rowsOf,
  failed: (errorMessage?: string) => ({ errorMessage }),
  reset: () => ({}),
});

const page = (ids: string) => ({ ok: true as const, status: 200, data: Array.from(ids, (id) => ({ id })) });
const refusal = { ok: false as const, status: 500, data: { error: { message: 'No' } } };

/** A list of pages of two, whose answers come when the test gives them. Without `pageSize` the offset counts rows. */
function start(pageSize?: number) {
  const list = pagedList<State, Row>(
    { items: 'rows', isLast: 'isLast', refreshing: 'isRefreshing', paging: 'isPaging', owner: 'owner' },
    pageSize,
  );
  const reducer = createReducer(initialState, Actions, {
    first: (state, { owner }) => list.first(state, owner),
    refresh: (state, { owner }) => list.refresh(state, owner),
    next: list.next,
    firstCame: list.loaded,
    nextCame: list.added,
    failed: list.failed,
    reset: () => initialState,
  });
  const sagas = createSagaMiddleware();
  const store = legacy_createStore(reducer, applyMiddleware(sagas));

  const offsets: number[] = [];
  const answers: { give: (answer: ApiResponse<Row[]>) => void; fail: (error: Error) => void }[] = [];
  const worker = (loaded: typeof Actions.firstCame | typeof Actions.nextCame) =>
    function* load(): Workflow {
      const { offset } = (yield* select()) as State;
      offsets.push(offset);
      const answer = yield* call(
        () => new Promise<ApiResponse<Row[]>>((give, fail) => answers.push({ give, fail })),
      );
      yield* endPage(answer, { loaded, failed: Actions.failed });
    };
  const ending = () => Actions.failed();
  sagas.run(
    watcher(
      ...pageWorkers({
        first: [
          on(Actions.first, worker(Actions.firstCame), ending),
          on(Actions.refresh, worker(Actions.firstCame), ending),
        ],
        next: on(Actions.next, worker(Actions.nextCame), ending),
        reset: Actions.reset,
      }),
    ),
  );
  const ids = (rows: readonly Row[]) => rows.map(({ id }) => id).join('');
  return {
    offsets,
    answers,
    dispatch: (action: AnyAction) => void store.dispatch(action),
    state: () => ({ ...store.getState(), rows: ids(store.getState().rows) }),
    seenBy: (owner: string) => ids(list.view(store.getState(), owner).items),
    async load(action: AnyAction, answer: ApiResponse<Row[]>) {
      store.dispatch(action);
      answers.at(-1)?.give(answer);
      await settled();
    },
  };
}
const idle = { isLoading: false, isRefreshing: false, isPaging: false };

describe('a paged list', () => {
  it.each([
    ['by its page size', 2, [0, 2, 4]],
    ['by the rows that came', undefined, [0, 2, 4]],
  ])('advances %s until an empty page, and holds a row once that two pages bring', async (_, size, asked) => {
    const { load, state, offsets } = start(size);
    await load(Actions.first('me'), page('ab'));
    await load(Actions.next(), page('bc'));
    expect(state()).toMatchObject({ rows: 'abc', isLast: false });
    await load(Actions.next(), page(''));
    expect(offsets).toEqual(asked);
    expect(state()).toMatchObject({ ...idle, rows: 'abc', isLast: true });
  });

  it.each([
    ['refused', refusal, 'No'],
    ['no list', { ...page(''), data: {} as never }, null],
    ['an error', new Error('broken'), null],
  ])('asks for the same page again after an answer that was %s', async (_, answer, errorMessage) => {
    for (const size of [2, undefined]) {
      const { load, dispatch, answers, state, offsets } = start(size);
      await load(Actions.first('me'), page('ab'));
      for (let attempt = 0; attempt < 2; attempt++) {
        dispatch(Actions.next());
        if (answer instanceof Error) answers.at(-1)?.fail(answer);
        else answers.at(-1)?.give(answer);
        await settled();
        // The list offers to try again, until it is asked.
        expect(state()).toMatchObject({ ...idle, rows: 'ab', errorMessage, hasFailed: true });
      }
      dispatch(Actions.next());
      expect(state()).toMatchObject({ isPaging: true, hasFailed: false });
      expect(offsets).toEqual([0, 2, 2, 2]);
    }
  });

  it.each([2, undefined])(
    'goes on behind its last row after a failed reload (page size %s)',
    async (size) => {
      const { load, state, offsets } = start(size);
      await load(Actions.first('me'), page('ab'));
      await load(Actions.next(), page('cd'));
      await load(Actions.first('me'), refusal);
      await load(Actions.first('me'), refusal);
      expect(state()).toMatchObject({ ...idle, rows: 'abcd' });
      await load(Actions.next(), page('ef'));
      expect(state()).toMatchObject({ rows: 'abcdef', isLast: false });
      expect(offsets).toEqual([0, 2, 0, 0, 4]);
    },
  );

  it.each([
    ['a refresh', Actions.refresh('me'), { rows: '', isRefreshing: true }],
    ['a new first page', Actions.first('me'), { rows: 'ab', isLoading: true }],
    ["another's first page", Actions.first('you'), { rows: '', isLoading: true, owner: 'you' }],
    ['a reset', Actions.reset(), { rows: '' }],
  ])('drops the page that %s overtakes', async (_, overtaking, expected) => {
    const { load, dispatch, answers, state } = start(2);
    await load(Actions.first('me'), page('ab'));
    dispatch(Actions.next());
    dispatch(overtaking);
    answers[1].give(page('cd'));
    await settled();
    expect(state()).toMatchObject({ ...idle, offset: 0, ...expected });
  });

  it('skips no page when the next one is asked for too early', async () => {
    const { load, dispatch, answers, state } = start(2);
    dispatch(Actions.first('me'));
    dispatch(Actions.next());
    expect(state()).toMatchObject({ offset: 0, isPaging: false });
    answers[0].give(page('ab'));
    await settled();
    dispatch(Actions.next());
    await load(Actions.next(), page('cd'));
    expect(state()).toMatchObject({ ...idle, rows: 'abcd', offset: 2 });
  });

  it('shows its items to their owner only', async () => {
    const { load, seenBy } = start(2);
    await load(Actions.first('me'), page('ab'));
    expect([seenBy('me'), seenBy('you')]).toEqual(['ab', '']);
  });
});
