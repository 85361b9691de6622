import { ExpoSpeechRecognitionModule as recognizer } from 'expo-speech-recognition';

export interface SpeechListener {
  onStart: () => void;
  onEnd: () => void;
  /** Every candidate text of a finished or a partial result, the likeliest first. */
  onResult: (candidates: string[], isFinal: boolean) => void;
}

let release = () => {};

/** The phone has one recognizer; whoever listens last hears it. */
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
