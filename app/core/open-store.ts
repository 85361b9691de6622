import { Platform } from 'react-native';
import { addresses } from '#/platform/addresses';
import { reportError } from '#/platform/crash-reports';
import { Config } from '#/core/base/config';

const pages: Partial<Record<string, string>> = Config.STORE_LINK;
const ratingPages: Partial<Record<string, string>> = {
  ios: `${Config.STORE_LINK.ios}?action=write-review`,
  android: Config.STORE_LINK.android,
};

/** Browsers have no store. */
export const hasStore = Platform.OS in pages;

async function open(page: string | undefined, fallback?: () => void) {
  try {
    if (page && (await addresses.canOpen(page))) await addresses.open(page);
    else fallback?.();
  } catch (error) {
    reportError(error, 'Opening the store');
  }
}

/** Opens the app's page in the store of this phone. Where there is no store, `fallback` runs in its place. */
export const openStore = (fallback: () => void) => open(pages[Platform.OS], fallback);

/** Opens the place in the store where users rate the app. */
export const openStoreRating = () => open(ratingPages[Platform.OS]);
