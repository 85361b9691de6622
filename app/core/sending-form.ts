import { i18n } from '#/i18n/i18n';
import { explainToForm } from './explain-failure';
import { showFlashMessage, type FlashMessage } from './flash-messages';
import { serverMessage, type ApiResponse } from './http/response';
import { sendingScreen } from './navigation/sending-place';
import type { RouteName } from './navigation/route-params';

/**
 * The form in front, which has just been sent. By the time the answer comes, its user can be looking at another page, which
 * a push message has opened above it. There they read what has become of the form:
 *
 *   const form = sendingForm('edit_profile');
 *   const answer = yield* ownCall((userId) => updateProfileService(userId, values));
 *   if (answer.ok) form.finish('profile_saved');
 *   else yield* put(EditProfileActions.editProfileFailed(form.refusal(answer)));
 *
 * `title` is that of its page, and names it where it was refused. A flow of several steps is a `sendingFlow()`.
 */
export function sendingForm(title: string, place = sendingScreen()) {
  /** The headline for a failure that is read on another page; nothing while the user still looks at the form. */
  const headline = () => (place.isInFront() ? undefined : i18n.t('problem_with', { value: i18n.t(title) }));
  return {
    ...place,
    headline,
    /** As `explainToForm`. A form under another page keeps the words for its user's return. */
    refusal: (answer: ApiResponse) =>
      explainToForm(answer, place.isInFront(), headline()) ??
      (place.isOpen() ? serverMessage(answer) : undefined),
    /**
     * Closes the form once the server has what it sent: left open under another page, it would look as if nothing had
     * gone out. Only there the user reads `news`, a key of the dictionary. `base` as for `close`.
     */
    finish(news: string, { ns, base }: { ns?: FlashMessage['ns']; base?: RouteName } = {}) {
      if (!place.isInFront()) showFlashMessage({ type: 'success', message: news, ns });
      place.close(base);
    },
  };
}

export type SendingForm = ReturnType<typeof sendingForm>;
