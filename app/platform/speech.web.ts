import type { SpeechListener } from './types';

interface RecognitionResult extends ArrayLike<{ transcript: string }> {
  isFinal: boolean;
}
interface Recognition extends EventTarget {
  lang: string;
  interimResults: boolean;
  start: () => void;
  stop: () => void;
  abort: () => void;
}
type RecognitionClass = new () => Recognition;

let recognition: Recognition | undefined;
let listener: SpeechListener | undefined;

/** Chromium and Safari recognise speech; in other browsers a start fails like on a phone without the facility. */
export const speech = {
  async start(lang: string) {
    const scope = window as {
      SpeechRecognition?: RecognitionClass;
      webkitSpeechRecognition?: RecognitionClass;
    };
    const Recognizer = scope.SpeechRecognition ?? scope.webkitSpeechRecognition;
    if (!Recognizer) throw new Error('This browser recognises no speech');
    const own = new Recognizer();
    recognition = own;
    own.lang = lang;
    own.interimResults = true;
    own.addEventListener('start', () => listener?.onStart());
    own.addEventListener('end', () => {
      // An earlier recogniser can report its end late.
      if (own === recognition) listener?.onEnd();
    });
    own.addEventListener('error', (event) => {
      if (own === recognition) listener?.onError((event as Event & { error: string }).error);
    });
    own.addEventListener('result', (event) => {
      const { results } = event as Event & { results: ArrayLike<RecognitionResult> };
      const last = results[results.length - 1];
      listener?.onResult(
        Array.from(last, ({ transcript }) => transcript),
        last.isFinal,
      );
    });
    own.start();
  },
  stop: () => recognition?.stop(),
  listen(own: SpeechListener) {
    listener = own;
    return () => {
      if (listener === own) listener = undefined;
    };
  },
  shutDown: () => recognition?.abort(),
};
