import { flashMessages, showFlashMessage, type FlashMessage } from './flash-messages';
import { nobodysAnswer, serverMessage, type ApiResponse } from './http/response';

/**
 * Tells of a failure that no form shows: in the server's words, or in the app's where there are none. `headline` is a text
 * that names what has failed, for a user who looks at something else by now.
 */
export function flashFailure(answer: ApiResponse, headline?: string) {
  if (answer.ok || answer === nobodysAnswer) return;
  const ownWords = answer.status === undefined ? 'connect_to_the_internet' : 'error';
  const reason = serverMessage(answer) ?? ownWords;
  showFlashMessage({
    type: 'danger',
    message: headline ?? reason,
    description: headline && reason,
    ns: reason === 'error' ? 'validation' : undefined,
  });
}

/**
 * Tells that nobody knows whether a call has arrived (`mayHaveArrived`). It stays until the user taps it. `message` is a
 * key of the dictionary; the same key with "_hint" says where to look before sending it again.
 */
export const flashUnconfirmed = (message: string, ns: FlashMessage['ns'], onTap?: () => void) =>
  showFlashMessage({ type: 'warning', message, description: `${message}_hint`, ns, autoHide: false, onTap });

/**
 * Takes that back once the very thing has turned out well. Another try that has gone well says nothing of the first, and
 * where money is at stake both may have gone through.
 */
export const takeBackUnconfirmed = (message: string) =>
  flashMessages
    .all()
    .filter((shown) => shown.message === message)
    .forEach(({ id }) => flashMessages.remove(id));

/** A form shows the server's words on a refusal. Where there are none, this keeps the failure from being silent. */
export function explainFailure(answer: ApiResponse) {
  if (!serverMessage(answer)) flashFailure(answer);
}

/**
 * The server's words for the form that it has refused, which shows them. Where there are none, or the user has left the
 * form by now, a message tells of the failure: otherwise the form would show the words when it opens for something else.
 */
export function explainToForm(answer: ApiResponse, isFormThere: boolean, headline?: string) {
  if (isFormThere) explainFailure(answer);
  else flashFailure(answer, headline);
  return isFormThere ? serverMessage(answer) : undefined;
}
