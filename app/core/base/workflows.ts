import { call, put, race, spawn, take, takeLatest, type SagaGenerator } from 'typed-redux-saga';
import { reportError } from '#/platform/crash-reports';
import type { AnyAction } from './reducer';
import { userLeft } from './slices';

/** Every workflow takes its effects from here, so that the library behind them can be exchanged in one file. */
export {
  actionChannel,
  all,
  call,
  delay,
  fork,
  join,
  put,
  race,
  select,
  spawn,
  take,
  takeLeading,
} from 'typed-redux-saga';

/** Any workflow step. Steps yield effects by `yield*`. */
export type Workflow<Result = void> = SagaGenerator<Result>;

export interface Registration {
  type: string;
  work: (action: never) => Workflow;
}

/**
 * Registers a worker for an action, latest-wins: a newer action of the type cancels the worker that still runs. No
 * error leaves a worker: it is reported under `reportName`, then `failed` gives the action that ends what the worker
 * had begun.
 */
export function on<Action extends AnyAction>(
  creator: { type: Action['type'] } & ((...args: never[]) => Action),
  worker: (action: Action) => Workflow<unknown>,
  failed?: (error: unknown, action: Action) => AnyAction | undefined,
  reportName = `Workflow ${creator.type}`,
): Registration {
  return {
    type: creator.type,
    *work(action: Action) {
      try {
        yield* call(worker, action);
      } catch (error) {
        reportError(error, reportName);
        const outcome = failed?.(error, action);
        if (outcome) yield* put(outcome);
      }
    },
  };
}

/** For a worker whose errors are no news: an error leads to the failure action, and no crash report is sent. */
export const unreported = <Action extends object>(
  worker: (action: Action) => Workflow,
  failed: (error: unknown) => AnyAction,
) =>
  function* quiet(action: Action): Workflow {
    try {
      yield* call(worker, action);
    } catch (error) {
      yield* put(failed(error));
    }
  };

/** The same worker, which also ends as soon as an action of one of these types comes. */
export const endedBy = (types: string[], { type, work }: Registration): Registration => ({
  type,
  *work(action: never) {
    yield* race([call(work, action), take(types)]);
  },
});

/**
 * The same worker, which no newer action cancels: for what users press on one thing after another, as each press has
 * its own outcome. It only ends when the user leaves.
 */
export const uncancelled = (registration: Registration): Registration => {
  const { type, work } = endedBy([userLeft.type], registration);
  return {
    type,
    *work(action: never) {
      yield* spawn(work, action);
    },
  };
};

/** A feature's watcher. It lives as long as the app runs, and starts the worker of each action. */
export const watcher = (...registrations: Registration[]) =>
  function* watch(): Workflow {
    for (const { type, work } of registrations)
      yield* takeLatest(type, work as (action: AnyAction) => Workflow);
  };

/**
 * The watcher of a feature whose slices hold a user's own data. Its workers end when the user leaves, so that no late
 * answer brings anything of theirs back.
 */
export const ownWatcher = (...registrations: Registration[]) =>
  watcher(...registrations.map((registration) => endedBy([userLeft.type], registration)));

/** Runs a step. If it throws, that is reported, and the steps after it go on. */
export function* attempt(what: string, step: () => unknown): Workflow {
  try {
    yield* call(step);
  } catch (error) {
    reportError(error, what);
  }
}

/** Starts a step that goes on by itself: a newer action, which cancels its worker, doesn't cancel the step. */
export const detached = (what: string, step: () => unknown) => spawn(attempt, what, step);
