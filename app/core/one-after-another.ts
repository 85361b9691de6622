import { storageRead } from './base/storage';
import { join, spawn, type Workflow } from './base/workflows';
import { nobodysAnswer, type ApiResponse } from './http/response';
import type { Id } from './records';
import { ownCall } from './session/own-call';

/** The latest change of each kind that is on its way, or waits for the one before. */
const latest = new Map<string, Promise<unknown>>();

/**
 * An `ownCall` for what a user can press faster than the server answers: a heart, "follow", "block". Each change is
 * sent once the one before has been answered, or the server could end with the opposite of the last press:
 *
 *   const answer = yield* oneAfterAnother(`follow ${sellerId}`, (userId) =>
 *     followSellerService({ userId, sellerId }),
 *   );
 *
 * Changes that undo each other share the text that names them: un-following says `follow …`, too. When a newer action
 * ends the worker that asked for a change, the change is sent all the same; only its answer is dropped. After the user
 * has left, nothing more of theirs is sent.
 */
export function* oneAfterAnother<T>(
  change: string,
  service: (userId: Id) => Promise<ApiResponse<T>>,
): Workflow<ApiResponse<T>> {
  const afterLast = (userId: Id) => {
    const send = async (): Promise<ApiResponse<T>> =>
      (await storageRead<Id>('userId')) === userId ? service(userId) : nobodysAnswer;
    const answer = (latest.get(change) ?? Promise.resolve()).then(send, send);
    latest.set(change, answer);
    const forget = () => void (latest.get(change) === answer && latest.delete(change));
    answer.then(forget, forget);
    return answer;
  };
  return yield* join(yield* spawn(ownCall<T>, afterLast));
}
