import { address, setting } from './settings';

/** Addresses and identifiers of the outside services, and the few figures that every build shares. */
export const Config = Object.freeze({
  IP_API: address('IP_API', 'ip/'),
  PACI_API: address('PACI_API', 'paci/'),
  GOOGLE_MAPS_API: address('GOOGLE_MAPS_API', 'maps/'),
  GOOGLE_PLACES_API: address('GOOGLE_PLACES_API', 'places/'),
  GOOGLE_WEB_CLIENT: setting('GOOGLE_WEB_CLIENT'),
  CAPTCHA_SITE_KEY: setting('CAPTCHA_SITE_KEY'),
  CAPTCHA_SCRIPT: address('CAPTCHA_SCRIPT', 'captcha/api.js'),
  VARKOO_BASE_URL: address('VARKOO_BASE_URL'),
  GOOGLE_PLACES_API_KEY: setting('GOOGLE_PLACES_API_KEY'),
  SENTRY_KEY: setting('SENTRY_KEY'),
  ADJUST_KEY: setting('ADJUST_KEY'),
  STORE_LINK: Object.freeze({
    ios: `itms-apps://itunes.apple.com/app/id${setting('APPLE_APP_ID')}`,
    android: `market://details?id=${setting('GOOGLE_PACKAGE_NAME')}`,
  }),
  APPLE_APP_ID: setting('APPLE_APP_ID'),
  GOOGLE_PACKAGE_NAME: setting('GOOGLE_PACKAGE_NAME'),
  MAX_PRICE: 5500,
  VARKO_NOTIFICATION_CHANNEL: 'varko_notification_channel',
});
