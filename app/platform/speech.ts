import { ExpoSpeechRecognitionModule as recognizer } from 'expo-speech-recognition';
import { Platform } from 'react-native';
import type { SpeechListener } from './types';

let release = () => {};

/** An iPhone stops the user's music to listen, and never plays it again by itself. */
function resumeMusicAfterwards() {
  const ends = recognizer.addListener('end', async () => {
    // A former turn can end while the next one listens already.
    if ((await recognizer.getStateAsync()) !== 'inactive') return;
    ends.remove();
    try {
      // The app's videos would keep the recogniser's sound, which is faint and stops the music again.
      recognizer.setCategoryIOS({ category: 'soloAmbient', categoryOptions: [], mode: 'default' });
      recognizer.setAudioSessionActiveIOS(false, { notifyOthersOnDeactivation: true });
    } catch {
      // The app plays something by now.
    }
  });
}

/** The phone has one recogniser, and whoever started to listen last gets its results. */
export const speech = {
  async start(lang: string) {
    const { granted } = await recognizer.requestPermissionsAsync();
    if (!granted) throw new Error('Speech recognition is not allowed');
    if (Platform.OS === 'ios') resumeMusicAfterwards();
    recognizer.start({ lang, interimResults: true });
  },
  stop: () => recognizer.stop(),
  listen({ onStart, onEnd, onResult, onError }: SpeechListener) {
    release();
    const subscriptions = [
      recognizer.addListener('start', onStart),
      recognizer.addListener('end', onEnd),
      recognizer.addListener('result', ({ results, isFinal }) =>
        onResult(
          results.map(({ transcript }) => transcript),
          isFinal,
        ),
      ),
      recognizer.addListener('error', ({ error }) => onError(error)),
    ];
    release = () => subscriptions.forEach((subscription) => subscription.remove());
    return release;
  },
  shutDown: () => recognizer.abort(),
};
