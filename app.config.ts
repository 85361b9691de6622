import type { ConfigContext, ExpoConfig } from 'expo/config';
import { version } from './package.json';

/**
 * Every setting that the app reads, by the name under which the environment gives it (`.env.example` explains
 * each). Unset ones leave their service off or point at the local marketplace; a production build needs the
 * names marked true.
 */
export const settings: Record<string, boolean> = {
  API_URL: true,
  SOCKET_URL: true,
  ENV: false,
  BUCKET_NAME: true,
  UXCAM_KEY: false,
  VARKOO_BASE_URL: true,
  CAPTCHA_SITE_KEY: true,
  GOOGLE_WEB_CLIENT: true,
  GOOGLE_MAPS_API: true,
  GOOGLE_PLACES_API_KEY: true,
  PACI_API: true,
  IP_API: false,
  SENTRY_KEY: false,
  ADJUST_KEY: false,
  ADJUST_EVENTS: false,
  SHORT_LINK_SERVICE: false,
  SHORT_LINK_DOMAIN: false,
  APPLE_BUNDLE_ID: false,
  APPLE_APP_ID: true,
  GOOGLE_PACKAGE_NAME: true,
  WHATSAPP_NUMBER: false,
  SUPPORT_EMAIL: false,
  FACEBOOK_PAGE: false,
  INSTAGRAM_PAGE: false,
  TWITTER_PAGE: false,
  LINKEDIN_PAGE: false,
};

const environment = process.env;
const missing = Object.keys(settings).filter((name) => settings[name] && !environment[name]);
if (environment.ENV === 'production' && missing.length > 0) {
  throw new Error(`A production build needs these settings: ${missing.join(', ')}`);
}

// The bundler puts variables of this prefix into the bundles, so the browser and both phones get the same ones.
process.env.EXPO_PUBLIC_SETTINGS = JSON.stringify({
  ...Object.fromEntries(Object.keys(settings).map((name) => [name, environment[name] ?? ''])),
  VERSION: version,
});

export default ({ config }: ConfigContext): ExpoConfig => ({
  ...config,
  name: 'Varko',
  slug: 'varko',
  scheme: 'varko',
  version,
  orientation: 'portrait',
  icon: './assets/icon.png',
  userInterfaceStyle: 'light',
  ios: {
    bundleIdentifier: environment.APPLE_BUNDLE_ID ?? 'com.example.varko',
    googleServicesFile: environment.GOOGLE_SERVICES_IOS ?? './native/google-services.sample.plist',
  },
  android: {
    package: environment.GOOGLE_PACKAGE_NAME || 'com.example.varko',
    googleServicesFile: environment.GOOGLE_SERVICES_ANDROID ?? './native/google-services.sample.json',
    allowBackup: false,
    adaptiveIcon: { foregroundImage: './assets/adaptive-icon.png', backgroundColor: '#4736BF' },
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/favicon.png' },
  plugins: ['@react-native-firebase/app', '@react-native-firebase/crashlytics', 'expo-font'],
  experiments: { reactCompiler: true },
});
