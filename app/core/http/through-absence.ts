import { afterAbsence, watchAbsence } from '#/platform/in-front';
import type { ApiResponse } from './response';

/** How long to ask what has come of a lost call, in milliseconds: its user has waited for the answer already. */
export const lookWithin = 10_000;

/**
 * Makes a call that phones may break off: they do so while the user looks at another app. Then it is made again as soon as
 * the user is back. The first one may have arrived all the same. Where a second one would do harm, `find` asks what has
 * come of a call without an answer, also before the eyes of the user. It completes without data if that is nothing.
 */
export async function throughAbsence<T>(
  send: () => Promise<ApiResponse<T>>,
  find?: () => Promise<ApiResponse<T | undefined>>,
): Promise<ApiResponse<T>> {
  const wasAway = watchAbsence();
  const answer = await send();
  if (answer.ok || answer.status !== undefined) return answer;
  const isBroken = wasAway();
  if (isBroken) await afterAbsence();
  const late = new Promise<ApiResponse<T>>((resolve) => {
    if (find && !isBroken) setTimeout(resolve, lookWithin, answer);
  });
  const found = find && (await Promise.race([throughAbsence(find), late]));
  if (found?.ok && found.data) return found as ApiResponse<T>;
  return isBroken && found?.ok !== false ? throughAbsence(send, find) : answer;
}
