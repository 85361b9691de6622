import { useEffect, useEffectEvent } from 'react';
import { onReturn } from '#/platform/app-activity';

export { shortAbsence } from '#/platform/app-activity';
/** After an hour elsewhere, whole lists are old. */
export const longAbsence = 3_600_000;

/**
 * Loads what a page shows when its user comes back to the app after so many milliseconds. Phones keep an app for days, and a
 * page that only loads when it opens would go on showing what was true before.
 */
export function useRenewal(atLeast: number, load: () => void) {
  const renew = useEffectEvent(load);
  useEffect(() => onReturn(atLeast, () => renew()), [atLeast]);
}
