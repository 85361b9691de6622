import { readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import {
  withAppDelegate,
  withFinalizedMod,
  withMainActivity,
  withMainApplication,
  type ConfigPlugin,
} from 'expo/config-plugins';

/** Changes a line of a native source once. */
function change(source: string, line: string, by: string) {
  if (source.includes(by)) return source;
  if (!source.includes(line)) throw new Error(`The native source has changed: ${line}`);
  return source.replace(line, () => by);
}

/** Makes both phones start the app by the name under which `index.ts` registers it. */
const withAppName: ConfigPlugin<string> = (config, name) => {
  const onIPhones = withAppDelegate(config, (delegate) => {
    const { modResults } = delegate;
    const factory = '  var reactNativeFactory: RCTReactNativeFactory?\n';
    const named = `${factory}  let reactNativeFactoryModuleName = "${name}"\n`;
    modResults.contents = change(modResults.contents, factory, named);
    return delegate;
  });
  return withMainActivity(onIPhones, (activity) => {
    const { modResults } = activity;
    modResults.contents = change(modResults.contents, 'String = "main"', `String = "${name}"`);
    return activity;
  });
};

/**
 * React Native asks Android's activity for the link that has opened the app, and Firebase for the push message. When the
 * system has ended the app and opens its task again, the activity gets those of the first start once more, and forgets
 * them here. What the user follows comes as a new intent then, often before JavaScript runs: the activity keeps it.
 */
const withFreshLinks: ConfigPlugin = (config) =>
  withMainActivity(config, (activity) => {
    const { modResults } = activity;
    const intent = 'android.content.Intent';
    const restored = `savedInstanceState != null || (intent.flags and ${intent}.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0`;
    const created = '    super.onCreate(null)\n  }\n';
    modResults.contents = change(
      modResults.contents,
      created,
      `    if (${restored}) setIntent(${intent}())
${created}
  override fun onNewIntent(intent: ${intent}) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
`,
    );
    return activity;
  });

const fingerQuestion =
  'react-native-keychain/android/src/main/java/com/oblador/keychain/resultHandler/ResultHandlerInteractiveBiometric.kt';

/**
 * Android asks for no finger once the user has left the app, and doesn't say so. The keychain's package would wait for an
 * answer for good, and store nothing more until the app is ended. Now this counts as a question that the user declines.
 */
const withDeclinedQuestion: ConfigPlugin = (config) =>
  withFinalizedMod(config, [
    'android',
    (android) => {
      const file = join(android.modRequest.projectRoot, 'node_modules', fingerQuestion);
      const before = readFileSync(file, 'utf8');
      const answered = change(
        before,
        '    prompt.authenticate(this.promptInfo)\n',
        `    if (activity.supportFragmentManager.isStateSaved) {
      onAuthenticationError(BiometricPrompt.ERROR_CANCELED, "The user has left the app")
    } else {
      prompt.authenticate(this.promptInfo)
    }
`,
      );
      // This answer can come before anybody waits for it.
      const after = change(
        answered,
        '        condition.await() // Wait for signal\n',
        '        while (decryptionResult == null && encryptionResult == null && error == null) condition.await()\n',
      );
      if (after === before) return android;
      // Several projects of a machine may share a package's file. Only this one gets another.
      rmSync(file);
      writeFileSync(file, after);
      return android;
    },
  ]);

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
  const named = withDeclinedQuestion(withFreshLinks(withAppName(config, name)));
  return marketingLicence ? withMarketing(named, marketingLicence) : named;
};

export default withAppSources;
