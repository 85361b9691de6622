import { buildSettings } from './build-settings';

const key = 'device-id';

function uniqueId() {
  const id = localStorage.getItem(key) ?? crypto.randomUUID();
  localStorage.setItem(key, id);
  return id;
}

export const deviceDetails = {
  os: 'web' as 'ios' | 'android' | 'web',
  uniqueId,
  brand: 'Browser',
  model: /Firefox|Edg|Chrome|Safari/.exec(navigator.userAgent)?.[0] ?? '',
  systemVersion: '',
  version: buildSettings.VERSION ?? '',
  build: '',
  locale: () => navigator.language,
  manufacturer: async () => '',
  isTablet: () => false,
  isEmulator: async () => false,
};
