import { useEffect, useEffectEvent, useState } from 'react';
import { showFlashMessage } from '#/core/flash-messages';
import { speech } from '#/platform/speech';

/** What ends a turn without anything being wrong: nobody has spoken, or a call has come in between. */
const harmless = ['aborted', 'interrupted', 'no-speech', 'speech-timeout'];

/**
 * Turns speech into text. Each screen takes the recognizer when it starts to listen, so that a screen below finds it
 * again after the one above has closed.
 */
export function useVoiceRecognition(onResult: (text: string) => void, lang = 'en') {
  const [micOn, setMicOn] = useState(false);
  const [results, setResults] = useState<string[]>([]);
  const [partialResults, setPartialResults] = useState<string[]>([]);
  /** How often the screen has started to listen. */
  const [turn, setTurn] = useState(0);

  const stopVoiceListening = () => {
    speech.stop();
    setMicOn(false);
  };
  const handleResult = useEffectEvent((candidates: string[], isFinal: boolean) => {
    if (!isFinal) return setPartialResults(candidates);
    setResults(candidates);
    if (candidates[0]) onResult(candidates[0]);
    stopVoiceListening();
  });
  const handleError = useEffectEvent((reason: string) => {
    // After a result, or once the user has stopped, what still comes is the end of the recognizer.
    if (!micOn || harmless.includes(reason)) return;
    setMicOn(false);
    showFlashMessage({ type: 'danger', message: 'voice_search_failed', description: 'voice_search_needs' });
  });
  const start = useEffectEvent(() => {
    speech.start(lang === 'ar' ? 'ar-SA' : 'en-US').catch(() => handleError('not-allowed'));
  });

  useEffect(() => {
    if (turn === 0) return;
    const release = speech.listen({
      onStart: () => setResults([]),
      onEnd: () => setMicOn(false),
      onResult: handleResult,
      onError: handleError,
    });
    start();
    // The effect does not depend on `micOn`: the last words come after the microphone has gone off.
    return release;
  }, [turn]);
  useEffect(() => speech.shutDown, []);

  const onRecordVoice = () => {
    if (micOn) return stopVoiceListening();
    setMicOn(true);
    setTurn(turn + 1);
  };
  return { micOn, results, partialResults, onRecordVoice, stopVoiceListening };
}
