import { call, put, spawn, takeLatest, type SagaGenerator } from 'typed-redux-saga';
import { reportError } from '#/platform/crash-reports';
import type { AnyAction } from './reducer';

/** Any workflow step. Steps yield effects through typed-redux-saga's `yield*`. */
export type Workflow<Result = void> = SagaGenerator<Result>;

interface Registration {
  type: string;
  work: (action: never) => Workflow;
}

/**
 * Registers a worker for an action, latest-wins: a newer action of the type cancels the worker that still runs. No
 * error leaves a worker: it is reported, then `failed` gives the action that ends what the worker had begun.
 */
export function on<Action extends AnyAction>(
  creator: { type: Action['type'] } & ((...args: never[]) => Action),
  worker: (action: Action) => Workflow<unknown>,
  failed?: (error: unknown, action: Action) => AnyAction | undefined,
): Registration {
  return {
    type: creator.type,
    *work(action: Action) {
      try {
        yield* call(worker, action);
      } catch (error) {
        reportError(error, `Workflow ${creator.type}`);
        const outcome = failed?.(error, action);
        if (outcome) yield* put(outcome);
      }
    },
  };
}

/** Makes a worker's error count like a refused request: it leads to the failure action, and nobody is told. */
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

/** A feature's watcher: it lives for the whole run and hands each action to its worker. */
export const watcher = (...registrations: Registration[]) =>
  function* watch(): Workflow {
    for (const { type, work } of registrations)
      yield* takeLatest(type, work as (action: AnyAction) => Workflow);
  };

/** A step whose failure must not stop the steps after it. */
export function* attempt(what: string, step: () => unknown): Workflow {
  try {
    yield* call(step);
  } catch (error) {
    reportError(error, what);
  }
}

/** Goes on without the worker that started it, so that a newer action does not cancel it. */
export const detached = (what: string, step: () => unknown) => spawn(attempt, what, step);
