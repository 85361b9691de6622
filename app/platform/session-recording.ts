import UXCam from 'react-native-ux-cam';
import { buildSettings } from './build-settings';

const userAppKey = buildSettings.UXCAM_KEY;

/** How many pages are open that must not be filmed. One can lie above the other. */
let hiddenPages = 0;
/** A closed page still slides out for a moment. */
const slidesOut = 1000;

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
  /**
   * Leaves the screen out of the recording until the returned function is called. The package films all that shows, and
   * keeps out the app's own text fields only: neither photos nor the fields of a web page.
   */
  hide() {
    if (!userAppKey) return undefined;
    hiddenPages += 1;
    UXCam.occludeSensitiveScreen(true, true);
    return () =>
      void setTimeout(() => {
        hiddenPages -= 1;
        if (hiddenPages === 0) UXCam.occludeSensitiveScreen(false, true);
      }, slidesOut);
  },
  tagScreen: (name: string) => void (userAppKey && UXCam.tagScreenName(name)),
  event: (name: string) => void (userAppKey && UXCam.logEvent(name, null)),
};
