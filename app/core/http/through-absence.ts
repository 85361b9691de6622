import { afterAbsence, watchAbsence } from '#/platform/in-front';
import type { ApiResponse } from './response';

/**
 * Makes a call that phones may break off: they do so while the user looks at another app. Then it is made again as soon as
 * the user is back. The first one may have arrived all the same, so take this only where a second one does no harm.
 */
export async function throughAbsence<T>(send: () => Promise<ApiResponse<T>>): Promise<ApiResponse<T>> {
  const wasAway = watchAbsence();
  const answer = await send();
  if (answer.ok || answer.status !== undefined || !wasAway()) return answer;
  await afterAbsence();
  return throughAbsence(send);
}
