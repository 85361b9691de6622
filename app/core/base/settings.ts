import { buildSettings } from '#/platform/build-settings';
import { localMarketplace } from '#/platform/local-marketplace';

/** A setting's text, empty when the build has none. */
export const setting = (name: string) => buildSettings[name] ?? '';

/** The address of an outside service; the local marketplace stands in for one that is not set. */
export const address = (name: string, localPath = '') => setting(name) || `${localMarketplace}${localPath}`;

export const API_URL = address('API_URL');
export const SOCKET_URL = address('SOCKET_URL');
export const ENV = setting('ENV');
export const UXCAM_KEY = setting('UXCAM_KEY');
export const BUCKET_NAME = setting('BUCKET_NAME');
