import type { ConfigContext, ExpoConfig } from 'expo/config';
import {
  AndroidConfig,
  withAndroidManifest,
  withAndroidStyles,
  withInfoPlist,
  withPlugins,
  withPodfileProperties,
  type ConfigPlugin,
} from 'expo/config-plugins';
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
  MEDIA_IDENTITY_POOL_ID: true,
  MEDIA_REGION: false,
  MEDIA_STORAGE: false,
  MEDIA_IDENTITIES: false,
  UXCAM_KEY: false,
  WEBENGAGE_KEY: false,
  VARKOO_BASE_URL: true,
  CAPTCHA_SITE_KEY: true,
  CAPTCHA_SCRIPT: true,
  SIGN_IN_PAGES: false,
  GOOGLE_WEB_CLIENT: true,
  FACEBOOK_APP_ID: false,
  GOOGLE_MAPS_API: true,
  GOOGLE_PLACES_API: true,
  GOOGLE_PLACES_API_KEY: true,
  MAP_TILES: false,
  PACI_API: true,
  PACI_USERNAME: true,
  PACI_PASSWORD: true,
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
  LIVE_CHAT_PAGE: false,
};

/**
 * Settings that only the native projects need: service files, and the names that the sign-in providers give the app.
 */
export const nativeSettings = [
  'GOOGLE_SERVICES_ANDROID',
  'GOOGLE_SERVICES_IOS',
  'GOOGLE_IOS_URL_SCHEME',
  'FACEBOOK_CLIENT_TOKEN',
];

const environment = process.env;
const brandColor = '#4736BF';
/** Without a key, the native projects would leave out Google's map, and the app would crash on its screen. */
const mapsKey = environment.GOOGLE_PLACES_API_KEY || 'sample';

/** The kinds of addresses that links may open. Of others, a phone says that no app can open them. */
const outsideSchemes = ['http', 'mailto', 'tel', 'whatsapp', 'market', 'itms-apps'];

const withOutsideApps: ConfigPlugin = (config) =>
  withAndroidManifest(config, (android) => {
    const intent = outsideSchemes.map((scheme) => ({
      action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
      data: [{ $: { 'android:scheme': scheme } }],
    }));
    const { manifest } = android.modResults;
    manifest.queries = [...(manifest.queries ?? []), { intent }];
    return android;
  });

/**
 * The media picker and the package that opens documents would give files to other apps under one address, and Android
 * keeps only one of the two. The documents' one knows the picker's folder too, but not the other way round.
 */
const withOneFileProvider: ConfigPlugin = (config) =>
  withAndroidManifest(config, (android) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(android.modResults);
    const picker = 'com.reactnative.ivpusic.imagepicker.IvpusicImagePickerFileProvider';
    const removed = { 'android:name': picker, 'tools:node': 'remove' };
    Object.assign(application, { provider: [{ $: removed }] });
    // The picker names a video by its path. Android 10 alone opens none in the gallery without this; newer ones ignore it.
    application.$['android:requestLegacyExternalStorage'] = 'true';
    return android;
  });

const cropperTheme = { name: 'CropperTheme', parent: 'Theme.AppCompat.Light.NoActionBar' };

const withOwnColors: ConfigPlugin = (config) =>
  withAndroidStyles(config, (android) => {
    const { assignStylesValue, getAppThemeGroup } = AndroidConfig.Styles;
    const set = (parent: { name: string }, item: { name: string; value: string; targetApi?: string }) => {
      android.modResults = assignStylesValue(android.modResults, { add: true, parent, ...item });
    };
    // Android's own teal would stand out in cursors, selected text and the choice of a date.
    set(getAppThemeGroup(), { name: 'colorAccent', value: brandColor });
    // Set to dark, Xiaomi's phones paint over every window that doesn't forbid it.
    const light = { name: 'android:forceDarkAllowed', value: 'false', targetApi: '29' };
    for (const theme of [getAppThemeGroup(), cropperTheme]) set(theme, light);
    return android;
  });

/** The picker crops photos in a window with a theme of its own, which a dark Xiaomi would paint over, with the photo. */
const withLightCropper: ConfigPlugin = (config) =>
  withAndroidManifest(config, (android) => {
    const cropper = {
      'android:name': 'com.yalantis.ucrop.UCropActivity',
      'android:theme': `@style/${cropperTheme.name}`,
      'tools:replace': 'android:theme',
    };
    AndroidConfig.Manifest.getMainApplicationOrThrow(android.modResults).activity?.push({ $: cropper });
    return android;
  });

/** Firebase is written in Swift. Other native packages can only import it as a framework. */
const withFrameworks: ConfigPlugin = (config) =>
  withPodfileProperties(config, (properties) => {
    properties.modResults['ios.useFrameworks'] = 'static';
    return properties;
  });

/** The app stands upright. Only the videos of the chats turn the screen, and an iPhone must know of that before. */
const withTurningVideos: ConfigPlugin = (config) =>
  withInfoPlist(config, (plist) => {
    plist.modResults.UISupportedInterfaceOrientations = [
      'UIInterfaceOrientationPortrait',
      'UIInterfaceOrientationLandscapeRight',
    ];
    return plist;
  });

/** Links to the marketplace's web site, and short ones, open the app on phones that have it. */
const linkAddresses = [
  environment.VARKOO_BASE_URL && new URL('/app/varko', environment.VARKOO_BASE_URL),
  environment.SHORT_LINK_DOMAIN && new URL(environment.SHORT_LINK_DOMAIN),
].filter((address) => address instanceof URL);

/** Without these two, a tap on Google's button ends the app on iPhones. */
const googleOnIPhones = ['GOOGLE_SERVICES_IOS', 'GOOGLE_IOS_URL_SCHEME'];
const needed = [...Object.keys(settings).filter((name) => settings[name]), ...googleOnIPhones];
const missing = needed.filter((name) => !environment[name]);
if (environment.ENV === 'production' && missing.length > 0) {
  throw new Error(`A production build needs these settings: ${missing.join(', ')}`);
}

// The bundler puts variables of this prefix into the bundles, so the browser and both phones get the same ones.
process.env.EXPO_PUBLIC_SETTINGS = JSON.stringify({
  ...Object.fromEntries(Object.keys(settings).map((name) => [name, environment[name] ?? ''])),
  VERSION: version,
});

const app = (config: Partial<ExpoConfig>): ExpoConfig => ({
  ...config,
  name: 'Varko',
  slug: 'varko',
  scheme: 'varko',
  version,
  orientation: 'portrait',
  icon: './assets/icon.png',
  ios: {
    // Android's part of this stands in `native/sources.ts`: it has to come before the first window.
    userInterfaceStyle: 'light',
    bundleIdentifier: environment.APPLE_BUNDLE_ID || 'com.example.varko',
    googleServicesFile: environment.GOOGLE_SERVICES_IOS || './native/google-services.sample.plist',
    usesAppleSignIn: true,
    // Answers a question that Apple asks at each upload: the app encrypts only what it sends and stores.
    config: { usesNonExemptEncryption: false },
    associatedDomains: linkAddresses.map(({ host }) => `applinks:${host}`),
    infoPlist: {
      NSCameraUsageDescription:
        'Take photos and videos of your items, for your chats, and of your papers when your identity is checked',
      NSPhotoLibraryUsageDescription: 'Choose photos and videos of your items',
      // Without this text, an iPhone ends the app when the user saves a picture from a web page, as from the live chat.
      NSPhotoLibraryAddUsageDescription: 'Save pictures that you were sent in the live chat',
      NSFaceIDUsageDescription: 'Log in with your face',
      // The Files app shows the invoices that the user has saved.
      UIFileSharingEnabled: true,
      LSSupportsOpeningDocumentsInPlace: true,
      LSApplicationQueriesSchemes: ['varko', ...outsideSchemes],
      ...(environment.WEBENGAGE_KEY && { WEGLicenseCode: environment.WEBENGAGE_KEY }),
    },
  },
  android: {
    package: environment.GOOGLE_PACKAGE_NAME || 'com.example.varko',
    googleServicesFile: environment.GOOGLE_SERVICES_ANDROID || './native/google-services.sample.json',
    allowBackup: false,
    intentFilters: linkAddresses.map(({ host, pathname }) => ({
      action: 'VIEW',
      autoVerify: true,
      data: [{ scheme: 'https', host, pathPrefix: pathname }],
      category: ['BROWSABLE', 'DEFAULT'],
    })),
    adaptiveIcon: { foregroundImage: './assets/adaptive-icon.png', backgroundColor: brandColor },
    // A permission that isn't declared counts as refused for good.
    permissions: ['android.permission.POST_NOTIFICATIONS'],
    // Google Play refuses an app that wants to read all photos and videos, unless it is made for them. The system's picker
    // hands over what was chosen without a permission. They are blocked, since what an SDK declares counts, too.
    blockedPermissions: [
      'android.permission.READ_MEDIA_IMAGES',
      'android.permission.READ_MEDIA_VIDEO',
      // The phone's own camera takes the photos, and asks for a permission only of apps that declare one. Who allows it "only
      // this time" would lose the app, and the listing that they write, after a minute in the camera or in another app.
      'android.permission.CAMERA',
      // Only React Native's own tools draw over other apps.
      'android.permission.SYSTEM_ALERT_WINDOW',
    ],
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/favicon.png' },
  plugins: [
    // Several SDKs find their own classes by name, and not all say which of them Android's optimizer has to leave alone.
    ['expo-build-properties', { android: { enableMinifyInReleaseBuilds: false } }],
    './native/private-data.ts',
    ['./native/sources.ts', { name: 'Varko_App', marketingLicence: environment.WEBENGAGE_KEY }],
    './native/packages.ts',
    // As Swift packages, Firebase would need dynamic frameworks, which other SDKs don't support.
    ['@react-native-firebase/app', { ios: { disableSPM: true } }],
    '@react-native-firebase/crashlytics',
    'expo-font',
    ['expo-splash-screen', { image: './assets/splash.png', backgroundColor: brandColor, imageWidth: 292 }],
    [
      'expo-notifications',
      {
        icon: './assets/notification-icon.png',
        color: brandColor,
        mode: environment.ENV === 'production' ? 'production' : 'development',
      },
    ],
    // Both packages set the colour of notifications. In the Android manifest the last one counts.
    '@react-native-firebase/messaging',
    ['react-native-permissions', { iosPermissions: ['Camera', 'LocationWhenInUse'] }],
    ['expo-tracking-transparency', { userTrackingPermission: 'Show you offers that fit what you look for' }],
    ['expo-location', { locationWhenInUsePermission: 'Find your address on the map' }],
    ['react-native-maps', { androidGoogleMapsApiKey: mapsKey, iosGoogleMapsApiKey: mapsKey }],
    [
      'expo-speech-recognition',
      {
        microphonePermission: 'Record the sound of your videos, and search by voice',
        speechRecognitionPermission: 'Turn what you say into a search',
      },
    ],
    'expo-video',
    ['expo-screen-orientation', { initialOrientation: 'PORTRAIT_UP' }],
    'expo-apple-authentication',
    [
      '@react-native-google-signin/google-signin',
      { iosUrlScheme: environment.GOOGLE_IOS_URL_SCHEME || 'com.googleusercontent.apps.sample' },
    ],
    [
      'react-native-fbsdk-next',
      {
        appID: environment.FACEBOOK_APP_ID || '0',
        clientToken: environment.FACEBOOK_CLIENT_TOKEN || 'sample',
        displayName: 'Varko',
        scheme: `fb${environment.FACEBOOK_APP_ID || '0'}`,
      },
    ],
  ],
  experiments: { reactCompiler: true },
});

export default ({ config }: ConfigContext): ExpoConfig =>
  withPlugins(app(config), [
    withTurningVideos,
    withOneFileProvider,
    withOutsideApps,
    withOwnColors,
    withLightCropper,
    withFrameworks,
  ]);
