import { showFlashMessage } from '#/core/flash-messages';
import { serverMessage, type ApiResponse } from '#/core/http/response';

/** A form shows the server's words on a refusal. Where there are none, this keeps the failure from being silent. */
export function explainFailure(answer: ApiResponse) {
  if (answer.ok || serverMessage(answer)) return;
  if (answer.status === undefined) showFlashMessage({ type: 'danger', message: 'connect_to_the_internet' });
  else showFlashMessage({ type: 'danger', message: 'error', ns: 'validation' });
}
