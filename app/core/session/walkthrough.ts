import { storageWrite } from '#/core/base/storage';
import { lastPhase } from './root-slice';

/** The tour is over for good: no later start shows it again. */
export const endWalkthrough = () => storageWrite('skippedWalkthrough', true);

/** One step on. The press on the last step ends the tour. */
export function phaseFourSaved(phase: number, buttonNext: () => void) {
  buttonNext();
  if (phase === lastPhase) void endWalkthrough();
}
