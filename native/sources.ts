import {
  AndroidConfig,
  withAppDelegate,
  withGradleProperties,
  withMainActivity,
  withMainApplication,
  withPlugins,
  type ConfigPlugin,
} from 'expo/config-plugins';
import { above, below, change } from './change';

/**
 * Changes the sources of the phone projects whenever they are generated, one function for each purpose. `packages.ts` does so
 * with those of installed packages.
 */

/** `change` for what `withMainActivity` and its like hand over. */
const changing =
  (...changes: Parameters<typeof change>) =>
  <Source extends { modResults: { contents: string } }>(source: Source) => {
    source.modResults.contents = change(...changes)(source.modResults.contents);
    return source;
  };

/** Makes both phones start the app by the name under which `index.ts` registers it. */
const withAppName: ConfigPlugin<string> = (config, name) => {
  const factory = '  var reactNativeFactory: RCTReactNativeFactory?\n';
  const named = below(factory, `  let reactNativeFactoryModuleName = "${name}"\n`);
  const onIPhones = withAppDelegate(config, changing(named));
  return withMainActivity(onIPhones, changing(['String = "main"', `String = "${name}"`]));
};

/**
 * On iPhones, React Native 0.88 gives the scroll views of a left page to the next one. In a layout from right to left, rows
 * then begin at their end. React asks the class whether its views may be used again, once, when it draws the first of them.
 * Its core comes compiled, so the answer can only be given from here. It asks in the thread of JavaScript, where Swift may
 * end the app for a block that isn't `@Sendable`. 0.89 needs it no more.
 */
const withFreshRows: ConfigPlugin = (config) => {
  const lines = `    let never: @convention(block) @Sendable (AnyObject) -> Bool = { _ in false }
    let rows: AnyClass? = object_getClass(NSClassFromString("RCTScrollViewComponentView"))
    class_addMethod(rows, NSSelectorFromString("shouldBeRecycled"), imp_implementationWithBlock(never), "B@:")
`;
  return withAppDelegate(config, changing(below('    reactNativeFactory = factory\n', lines)));
};

/** Firebase's own plugin looks for the start of React Native here, which has moved to the scene. Only its import comes. */
const withFirebase: ConfigPlugin = (config) =>
  withAppDelegate(
    config,
    changing(below('    reactNativeFactory = factory\n', '    FirebaseApp.configure()\n')),
  );

/**
 * React Native asks Android's activity for the link that has opened the app, and Firebase for the push message. When the
 * system has ended the app and opens its task again, the activity gets those of the first start once more, and forgets
 * them here. What the user follows comes as a new intent then, often before JavaScript runs: the activity keeps it.
 */
const withFreshLinks: ConfigPlugin = (config) => {
  const intent = 'android.content.Intent';
  const restored = `savedInstanceState != null || (intent.flags and ${intent}.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0`;
  const created = '    super.onCreate(null)\n  }\n';
  const forgetful = `    if (${restored}) setIntent(${intent}())
${created}
  override fun onNewIntent(intent: ${intent}) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
`;
  return withMainActivity(config, changing([created, forgetful]));
};

const withGradle: ConfigPlugin = (config) =>
  withGradleProperties(config, (gradle) => {
    const set = (name: string, value: string) =>
      AndroidConfig.BuildProperties.updateAndroidBuildProperty(gradle.modResults, name, value);
    // Since version 9, Android's build tools stop where an SDK calls itself as another library does, unless told not to.
    set('android.uniquePackageNames', 'false');
    // With half of it, which Expo allows, a release of so many packages can run out of room for its classes.
    set('org.gradle.jvmargs', '-Xmx4096m -XX:MaxMetaspaceSize=1024m');
    return gradle;
  });

const applicationCreated = '    super.onCreate()\n';

/** On a dark phone, the window would be black behind the app, and the strip with Android's three buttons grey. */
const withLightWindow: ConfigPlugin = (config) => {
  const delegate = 'androidx.appcompat.app.AppCompatDelegate';
  const lit = `    ${delegate}.setDefaultNightMode(${delegate}.MODE_NIGHT_NO)\n`;
  return withMainApplication(config, changing(below(applicationCreated, lit)));
};

/**
 * On a phone that is set to Arabic, React Native would lay out the English app from right to left. Now only the direction
 * counts that the app forces when its user chooses a language. Older versions of the app have stored that the phone's may
 * count, too, so this is written anew before React starts. No earlier on Android: it can start an app before its user has
 * unlocked the phone, and opens nothing stored until then.
 */
const withChosenDirection: ConfigPlugin = (config) => {
  const allowed = '    com.facebook.react.modules.i18nmanager.I18nUtil.instance.allowRTL(this, false)\n';
  const allowedOnIPhones = '    UserDefaults.standard.set(false, forKey: "RCTI18nUtil_allowRTL")\n';
  return withAppDelegate(
    withMainApplication(config, changing(above('    ExpoReactHostFactory.getDefaultReactHost(\n', allowed))),
    changing(above('    let delegate = ReactNativeDelegate()\n', allowedOnIPhones)),
  );
};

/** WebEngage has no plugin, and can only be started by native code. It must not ask for push messages by itself. */
const withMarketing: ConfigPlugin<string> = (config, licence) => {
  const sdk = 'com.webengage.sdk.android';
  const settings = `${sdk}.WebEngageConfig.Builder().setWebEngageKey(${JSON.stringify(licence)}).setAutoGCMRegistrationFlag(false).build()`;
  const followed = `    registerActivityLifecycleCallbacks(${sdk}.WebEngageActivityLifeCycleCallbacks(this, ${settings}))\n`;
  const onAndroid = withMainApplication(config, changing(below(applicationCreated, followed)));
  const launched = '(application, didFinishLaunchingWithOptions: launchOptions';
  const started = `    WebEngage.sharedInstance().application${launched}, autoRegister: false)\n`;
  return withAppDelegate(
    onAndroid,
    changing(
      below('import React\n', 'import WebEngage\n'),
      above(`    return super.application${launched})\n`, started),
    ),
  );
};

const withNativeSources: ConfigPlugin<{ name: string; marketingLicence?: string }> = (
  config,
  { name, marketingLicence },
) => {
  const changed = withPlugins(config, [
    [withAppName, name],
    withFirebase,
    withFreshRows,
    withFreshLinks,
    withGradle,
    withLightWindow,
    withChosenDirection,
  ]);
  return marketingLicence ? withMarketing(changed, marketingLicence) : changed;
};

export default withNativeSources;
