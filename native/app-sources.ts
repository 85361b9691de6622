import {
  withAppDelegate,
  withInfoPlist,
  withMainActivity,
  withMainApplication,
  type ConfigPlugin,
} from 'expo/config-plugins';

/** Changes a line of Expo's template once. */
function change(source: string, line: string, by: string) {
  if (source.includes(by)) return source;
  if (!source.includes(line)) throw new Error(`The native template has changed: ${line}`);
  return source.replace(line, () => by);
}

/** What the iPhone's template says, and what it has to say for a scene to open the window and to start the app in it. */
const sceneLines = (name: string) => [
  [
    'class AppDelegate: ExpoAppDelegate {\n',
    `class AppDelegate: ExpoAppDelegate, ExpoReactNativeFactoryProvider {\n  let reactNativeFactoryModuleName = "${name}"\n`,
  ],
  ['    window = UIWindow(frame: UIScreen.main.bounds)\n', '    // The scene opens the window.\n'],
  [
    `    factory.startReactNative(
      withModuleName: "main",
      in: window,
      launchOptions: launchOptions)
`,
    '    // The scene starts React Native.\n',
  ],
];

/** iOS 27 ends an app without a scene before its first picture. Expo has one, which its template doesn't use yet. */
const withScene: ConfigPlugin<string> = (config, name) => {
  const described = withInfoPlist(config, (plist) => {
    const scene = { UISceneConfigurationName: 'Varko', UISceneDelegateClassName: 'EXExpoAppSceneDelegate' };
    plist.modResults.UIApplicationSceneManifest = {
      UIApplicationSupportsMultipleScenes: false,
      UISceneConfigurations: { UIWindowSceneSessionRoleApplication: [scene] },
    };
    return plist;
  });
  return withAppDelegate(described, (delegate) => {
    const { modResults } = delegate;
    for (const [line, by] of sceneLines(name)) modResults.contents = change(modResults.contents, line, by);
    return delegate;
  });
};

/** Makes Android start the app by the name under which `index.ts` registers it. */
const withActivityName: ConfigPlugin<string> = (config, name) =>
  withMainActivity(config, (activity) => {
    const { modResults } = activity;
    modResults.contents = change(modResults.contents, 'String = "main"', `String = "${name}"`);
    return activity;
  });

/** WebEngage has no plugin, and can only be started by native code. It must not ask for push messages by itself. */
const withMarketing: ConfigPlugin<string> = (config, licence) => {
  const sdk = 'com.webengage.sdk.android';
  const settings = `${sdk}.WebEngageConfig.Builder().setWebEngageKey(${JSON.stringify(licence)}).setAutoGCMRegistrationFlag(false).build()`;
  const started = withMainApplication(config, (application) => {
    const { modResults } = application;
    modResults.contents = change(
      modResults.contents,
      '    super.onCreate()\n',
      `    super.onCreate()\n    registerActivityLifecycleCallbacks(${sdk}.WebEngageActivityLifeCycleCallbacks(this, ${settings}))\n`,
    );
    return application;
  });
  return withAppDelegate(started, (delegate) => {
    const { modResults } = delegate;
    const launched = '(application, didFinishLaunchingWithOptions: launchOptions';
    const imported = change(modResults.contents, 'import React\n', 'import React\nimport WebEngage\n');
    modResults.contents = change(
      imported,
      `    return super.application${launched})\n`,
      `    WebEngage.sharedInstance().application${launched}, autoRegister: false)\n    return super.application${launched})\n`,
    );
    return delegate;
  });
};

/** Changes the sources of the native projects where no other plugin does. */
const withAppSources: ConfigPlugin<{ name: string; marketingLicence?: string }> = (
  config,
  { name, marketingLicence },
) => {
  const named = withScene(withActivityName(config, name), name);
  return marketingLicence ? withMarketing(named, marketingLicence) : named;
};

export default withAppSources;
