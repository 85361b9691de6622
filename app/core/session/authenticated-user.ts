import { put, type Workflow } from '#/core/base/workflows';
import { recordAnswer } from '#/core/http/response';
import { PreferenceActions } from '#/core/preference/preference-slice';
import type { CountryRecord, Id } from '#/core/records';
import { getProfileService } from '#/core/services/profile';
import { i18n } from '#/i18n/i18n';
import { isSetUp } from './account-setup';
import { ownCall } from './own-call';
import { RootScreenActions } from './root-slice';

interface StoredUser {
  userId?: Id | null;
  /** The country that the device has stored, where the preferences are to be restored too. */
  country?: CountryRecord | null;
}

/** Takes over the country that the device has stored, and the app's language. */
export function* retrievePreferences(country?: CountryRecord | null): Workflow {
  if (country) yield* put(PreferenceActions.retrievePrefrences(country, i18n.language));
}

/**
 * Loads the signed-in user's profile anew and keeps it in `root`. Any worker can wait for it after a change that the
 * profile tells of:
 *
 *   yield* getAuthenticatedUser({ userId });
 *
 * It asks once, and completes with whether the profile came. A user whom the marketplace no longer knows is signed out.
 */
export function* getAuthenticatedUser({ userId, country }: StoredUser): Workflow<boolean> {
  yield* put(RootScreenActions.accountSetupHide());
  yield* retrievePreferences(country);
  return userId ? yield* loadProfile(userId) : false;
}

/** The same in the background: the set-up sheet stays open until the profile tells whether it is needed. */
export function* loadProfile(userId: Id): Workflow<boolean> {
  const answer = recordAnswer(yield* ownCall(() => getProfileService(userId)));
  // Only these very words end a session: a marketplace that can't find an address for a moment doesn't.
  if (!answer.ok && answer.data?.error?.code === 'NOT_FOUND') yield* put(RootScreenActions.signOut());
  // Without an id the app would take its user for a guest.
  if (!answer.ok || !answer.data.id) return false;
  yield* put(RootScreenActions.userStored(answer.data));
  const isComplete = isSetUp(answer.data);
  yield* put(isComplete ? RootScreenActions.accountSetupHide() : RootScreenActions.accountSetupShow());
  return true;
}
