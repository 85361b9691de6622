import {
  withAppDelegate,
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

/** Makes the native projects start the app by the name under which `index.ts` registers it. */
const withAppName: ConfigPlugin<string> = (config, name) => {
  const named = withMainActivity(config, (activity) => {
    const { modResults } = activity;
    modResults.contents = change(modResults.contents, 'String = "main"', `String = "${name}"`);
    return activity;
  });
  return withAppDelegate(named, (delegate) => {
    const { modResults } = delegate;
    modResults.contents = change(modResults.contents, 'withModuleName: "main"', `withModuleName: "${name}"`);
    return delegate;
  });
};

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
  const named = withAppName(config, name);
  return marketingLicence ? withMarketing(named, marketingLicence) : named;
};

export default withAppSources;
