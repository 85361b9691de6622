import { afterAbsence, watchAbsence } from '#/platform/app-activity';
import { mayHaveArrived, type ApiResponse } from './response';

/** How long to ask what has come of a lost call, in milliseconds: its user has waited for the answer already. */
export const lookWithin = 10_000;

/**
 * Makes a call, and makes it again if the phone broke it off because the user looked at another app.
 *
 * Without an answer, nobody knows whether a call has arrived. Where a second one would do harm, `find` reads from the server
 * what the first should have made. It completes with that, or without data if there is nothing.
 */
export async function throughAbsence<T>(
  send: () => Promise<ApiResponse<T>>,
  find?: () => Promise<ApiResponse<T | undefined>>,
): Promise<ApiResponse<T>> {
  const wasAway = watchAbsence();
  const answer = await send();
  const hasAnswer = answer.ok || answer.status !== undefined;
  // A gateway that gave up waiting knows as little of the call as nobody at all.
  if (hasAnswer && !(find && mayHaveArrived(answer))) return answer;

  const isBroken = !hasAnswer && wasAway();
  if (isBroken) await afterAbsence();
  if (!find) return isBroken ? throughAbsence(send) : answer;

  const late = new Promise<ApiResponse<T>>((resolve) => {
    if (!isBroken) setTimeout(resolve, lookWithin, answer);
  });
  const found = await Promise.race([find(), late]);
  if (!found.ok) return answer;
  if (found.data) return found as ApiResponse<T>;
  return isBroken ? throughAbsence(send, find) : answer;
}
