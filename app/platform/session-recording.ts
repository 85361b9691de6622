import UXCam from 'react-native-ux-cam';
import { buildSettings } from './build-settings';

const userAppKey = buildSettings.UXCAM_KEY;

/** Schematic recordings of how the app is used. Without its key the recorder stays off. */
export const sessionRecording = {
  start() {
    if (!userAppKey) return;
    UXCam.optIntoSchematicRecordings();
    UXCam.startWithConfiguration({
      userAppKey,
      enableCrashHandling: buildSettings.ENV === 'production',
      // The root navigator names the screens.
      enableAutomaticScreenNameTagging: false,
    });
    UXCam.occludeAllTextFields(true);
  },
  identify(userId: string, displayName?: string) {
    if (!userAppKey) return;
    UXCam.setUserIdentity(userId);
    if (displayName) UXCam.setUserProperty('displayName', displayName);
  },
  tagScreen: (name: string) => void (userAppKey && UXCam.tagScreenName(name)),
  event: (name: string) => void (userAppKey && UXCam.logEvent(name, null)),
};
