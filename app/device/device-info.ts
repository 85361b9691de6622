import { deviceDetails } from '#/platform/device-details';

/** iOS shows its build number too, "2.4.1 (118)". */
export const getAppVersion = () =>
  deviceDetails.os === 'ios' ? `${deviceDetails.version} (${deviceDetails.build})` : deviceDetails.version;

export const getDeviceUniqueID = deviceDetails.uniqueId;
export const getDeviceLocale = deviceDetails.locale;
export const getManufacturer = deviceDetails.manufacturer;
export const isTablet = deviceDetails.isTablet;
export const isEmulator = deviceDetails.isEmulator;

export const getDeviceInfo = () => ({
  uniqueId: getDeviceUniqueID(),
  brand: deviceDetails.brand,
  model: deviceDetails.model,
  systemVersion: deviceDetails.systemVersion,
  appVersion: getAppVersion(),
});
