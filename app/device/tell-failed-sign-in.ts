import { showFlashMessage } from '#/core/flash-messages';

/** What a provider's sign-in gives: null when the user gives up, and when it fails, which the user is told. */
export const tellFailedSignIn = <Identity>(signIn: Promise<Identity | null>): Promise<Identity | null> =>
  signIn.catch(() => {
    showFlashMessage({ type: 'danger', message: 'error', ns: 'validation' });
    return null;
  });
