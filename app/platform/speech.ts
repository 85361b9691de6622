import { ExpoSpeechRecognitionModule as recognizer } from 'expo-speech-recognition';
import { Platform } from 'react-native';
import type { SpeechListener } from './types';

/** The packages of Google's recogniser on Android: since version 13, and before. */
const googleServices = ['com.google.android.tts', 'com.google.android.googlequicksearchbox'];

/** Whose recogniser listens on Android. Undefined leaves the choice to the phone. */
let service: string | undefined;
let lang = '';
/** Whether the user still wants to be heard. Nothing that the phone says after they have stopped may open the microphone. */
let isWanted = false;
/** Whether the turn goes on with another recogniser, as soon as the one before has ended. */
let goesOn = false;

const begin = () =>
  recognizer.start({ lang, interimResults: true, androidRecognitionServicePackage: service });

/**
 * Some Samsungs choose a recogniser that knows only a few languages, and no Arabic, though Google's is there. That one then
 * takes over, for the next turns, too. Where none knows the language, the phone chooses again. An iPhone names none.
 */
function findOther() {
  const present = recognizer.getSpeechRecognitionServices();
  const others = googleServices.slice(googleServices.indexOf(service ?? '') + 1);
  service = others.find((name) => present.includes(name));
  return service !== undefined;
}

let release = () => {};

/** Whether the recogniser is at work. A former turn can end late, when the next one has begun. */
const isListening = async () => ['starting', 'recognizing'].includes(await recognizer.getStateAsync());

/** An iPhone stops the user's music to listen, and never plays it again by itself. */
function resumeMusicAfterwards() {
  const ends = recognizer.addListener('end', async () => {
    if (await isListening()) return;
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
  async start(spoken: string) {
    isWanted = true;
    goesOn = false;
    lang = spoken;
    const { granted } = await recognizer.requestPermissionsAsync();
    if (!granted) throw new Error('Speech recognition is not allowed');
    if (!isWanted) return;
    if (Platform.OS === 'ios') resumeMusicAfterwards();
    begin();
  },
  stop() {
    isWanted = false;
    recognizer.stop();
  },
  listen({ onStart, onEnd, onResult, onError }: SpeechListener) {
    release();
    const subscriptions = [
      recognizer.addListener('start', onStart),
      recognizer.addListener('end', async () => {
        if (await isListening()) return;
        if (isWanted && goesOn) {
          goesOn = false;
          return begin();
        }
        isWanted = false;
        onEnd();
      }),
      recognizer.addListener('result', ({ results, isFinal }) =>
        onResult(
          results.map(({ transcript }) => transcript),
          isFinal,
        ),
      ),
      recognizer.addListener('error', ({ error }) => {
        goesOn ||= isWanted && error === 'language-not-supported' && findOther();
        if (!goesOn) onError(error);
      }),
    ];
    release = () => subscriptions.forEach((subscription) => subscription.remove());
    return release;
  },
  shutDown() {
    isWanted = false;
    recognizer.abort();
  },
};
