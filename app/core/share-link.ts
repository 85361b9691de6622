import { showFlashMessage } from '#/core/flash-messages';
import { reportError } from '#/platform/crash-reports';
import { share } from '#/platform/share';
import type { SharedLink } from '#/platform/shared-link';

/** Lets the user send a link to somebody. Where the device has no window for it, the link can be pasted. */
export async function shareLink(content: SharedLink) {
  try {
    if ((await share(content)) === 'copied') showFlashMessage({ type: 'success', message: 'link_copied' });
  } catch (error) {
    reportError(error, 'Sharing a link');
  }
}
