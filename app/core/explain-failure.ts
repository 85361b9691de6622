import { showFlashMessage } from './flash-messages';
import { serverMessage, type ApiResponse } from './http/response';

/** Tells of a failure that no form shows: in the server's words, or in the app's where there are none. */
export function flashFailure(answer: ApiResponse) {
  if (answer.ok) return;
  const words = serverMessage(answer);
  if (words) showFlashMessage({ type: 'danger', message: words });
  else if (answer.status === undefined)
    showFlashMessage({ type: 'danger', message: 'connect_to_the_internet' });
  else showFlashMessage({ type: 'danger', message: 'error', ns: 'validation' });
}

/** A form shows the server's words on a refusal. Where there are none, this keeps the failure from being silent. */
export function explainFailure(answer: ApiResponse) {
  if (!serverMessage(answer)) flashFailure(answer);
}
