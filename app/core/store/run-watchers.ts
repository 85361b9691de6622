import type { Store } from 'redux';
import { buffers, multicastChannel, runSaga } from 'redux-saga';
import type { AnyAction } from '#/core/base/reducer';
import { actionChannel, call, fork, put, take, type Workflow } from '#/core/base/workflows';

export type Watcher = () => Workflow;

/** Starts watchers in their order, which counts where two of them register the same action type. */
export function* runWatchers(watchers: Watcher[]): Workflow {
  for (const watch of watchers) yield* fork(watch);
}

/**
 * Starts watchers whose script has yet to come. They get every action since the launch, in its order: what was asked
 * for before they were there is done late, not lost.
 */
export function* runLateWatchers(
  { dispatch, getState }: Pick<Store<object, AnyAction>, 'dispatch' | 'getState'>,
  script: Promise<Watcher[]>,
): Workflow {
  const actions = yield* actionChannel('*', buffers.expanding<AnyAction>());
  const watchers = yield* call(() => script);
  const channel = multicastChannel<AnyAction>();
  runSaga({ channel, dispatch, getState }, runWatchers, watchers);
  while (true) yield* put(channel, yield* take(actions));
}
