import { buildSettings } from '#/platform/build-settings';
import { localMarketplace } from '#/platform/local-marketplace';

/** The text of a setting, empty where the build has none. */
export const setting = (name: string) => buildSettings[name] ?? '';

/** The address of an outside service. Where it isn't set, the local marketplace stands in. */
export const address = (name: string, localPath = '') => setting(name) || `${localMarketplace}${localPath}`;

export const API_URL = address('API_URL');
export const SOCKET_URL = address('SOCKET_URL');
export const ENV = setting('ENV');
export const UXCAM_KEY = setting('UXCAM_KEY');
export const BUCKET_NAME = setting('BUCKET_NAME');
