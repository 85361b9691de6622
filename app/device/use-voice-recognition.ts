import { useEffect, useEffectEvent, useState } from 'react';
import { speech } from '#/platform/speech';

/**
 * Turns speech into text. Each screen takes the recognizer when it starts to listen, so that a screen below finds it
 * again after the one above has closed.
 */
export function useVoiceRecognition(onResult: (text: string) => void, lang = 'en') {
  const [micOn, setMicOn] = useState(false);
  const [results, setResults] = useState<string[]>([]);
  const [partialResults, setPartialResults] = useState<string[]>([]);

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

  useEffect(() => {
    if (!micOn) return;
    const stop = speech.listen({
      onStart: () => setResults([]),
      onEnd: () => setMicOn(false),
      onResult: handleResult,
    });
    speech.start(lang === 'ar' ? 'ar-SA' : 'en-US').catch(() => setMicOn(false));
    return () => {
      speech.shutDown();
      stop();
    };
  }, [micOn, lang]);

  return {
    micOn,
    results,
    partialResults,
    onRecordVoice: () => (micOn ? stopVoiceListening() : setMicOn(true)),
    stopVoiceListening,
  };
}
