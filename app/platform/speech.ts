import { ExpoSpeechRecognitionModule as recognizer } from 'expo-speech-recognition';
import type { SpeechListener } from './types';

let release = () => {};

/** The phone has one recogniser, and whoever started to listen last gets its results. */
export const speech = {
  async start(lang: string) {
    const { granted } = await recognizer.requestPermissionsAsync();
    if (!granted) throw new Error('Speech recognition is not allowed');
    recognizer.start({ lang, interimResults: true });
  },
  stop: () => recognizer.stop(),
  listen({ onStart, onEnd, onResult }: SpeechListener) {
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
    ];
    release = () => subscriptions.forEach((subscription) => subscription.remove());
    return release;
  },
  shutDown: () => recognizer.abort(),
};
