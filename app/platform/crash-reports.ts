import { getCrashlytics, recordError } from '@react-native-firebase/crashlytics';

/** Records a caught error. `name` heads the report, where the error alone would not tell enough. */
export function reportError(error: unknown, name?: string) {
  try {
    recordError(getCrashlytics(), error instanceof Error ? error : new Error(String(error)), name);
  } catch (failure) {
    // A build without its service file has no crash reporter; that must never break what was being reported.
    if (__DEV__) console.warn(name ?? '', error, failure);
  }
}
