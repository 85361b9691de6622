import { i18n } from '#/i18n/i18n';
import { biometricCredentials } from '#/platform/biometric-credentials';
import { reportError } from '#/platform/crash-reports';
import type { Credentials } from '#/platform/types';

/** The last password login, which the user's face or finger replays. It outlives the sign-out. */
const service = 'login-credintials';

/** Never fails: a login goes on without it. */
export async function encryptedWrite(pair: Credentials): Promise<void> {
  try {
    await biometricCredentials.write(service, pair);
  } catch (error) {
    reportError(error, 'Keeping the login for biometry');
  }
}

/** Asks the user, and fails when the user declines. */
export const encryptedRead = () =>
  biometricCredentials.read(service, { title: i18n.t('login'), cancel: i18n.t('cancel') });

/** The name of the device's biometry, null without any. */
export async function encryptedBiometricType(): Promise<string | null> {
  try {
    return await biometricCredentials.kind();
  } catch (error) {
    reportError(error, 'Asking for the kind of biometry');
    return null;
  }
}
