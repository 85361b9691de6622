import { getCrashlytics, log, recordError } from '@react-native-firebase/crashlytics';

/** Records a caught error, with a line of context where the error alone would not tell enough. */
export function reportError(error: unknown, context?: string) {
  try {
    const crashlytics = getCrashlytics();
    if (context) log(crashlytics, context);
    recordError(crashlytics, error instanceof Error ? error : new Error(String(error)));
  } catch (failure) {
    // A build without its service file has no crash reporter; that must never break what was being reported.
    if (__DEV__) console.warn(context ?? '', error, failure);
  }
}
