import { act, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { flashMessages } from '#/core/flash-messages';
import { useVoiceRecognition } from './use-voice-recognition';

/** A recognizer that ends when it has told the last words, a while after it was stopped. */
class Recognizer extends EventTarget {
  static last: Recognizer;
  lang = '';
  start = () => void (Recognizer.last = this);
  stop = () => undefined;
  abort = vi.fn();
  fail(error: string) {
    this.dispatchEvent(Object.assign(new Event('error'), { error }));
    this.dispatchEvent(new Event('end'));
  }
  finish(...words: string[]) {
    const result = Object.assign(
      words.map((transcript) => ({ transcript })),
      { isFinal: true },
    );
    this.dispatchEvent(Object.assign(new Event('result'), { results: [result] }));
    this.dispatchEvent(new Event('end'));
  }
}

beforeEach(() => void vi.stubGlobal('SpeechRecognition', Recognizer));
afterEach(() => {
  vi.unstubAllGlobals();
  flashMessages.all().forEach(({ id }) => flashMessages.remove(id));
});
const told = () => flashMessages.all().map(({ message }) => message);

const screen = () => {
  const heard = vi.fn();
  const { result, unmount } = renderHook(() => useVoiceRecognition(heard));
  const press = () => act(async () => result.current.onRecordVoice());
  return { heard, press, unmount, hook: () => result.current };
};
const say = (...words: string[]) => act(async () => Recognizer.last.finish(...words));

it('hears what was said until the microphone went off', async () => {
  const { heard, press, hook } = screen();
  await press();
  expect(hook().micOn).toBe(true);
  await press();
  expect(hook().micOn).toBe(false);
  await say('camera', 'camel');
  expect(heard.mock.calls).toEqual([['camera']]);
  expect(hook().results).toEqual(['camera', 'camel']);

  // The end of a former turn doesn't end the next one.
  const former = Recognizer.last;
  await press();
  act(() => void former.dispatchEvent(new Event('end')));
  expect(hook().micOn).toBe(true);
  await say();
  expect(heard).toHaveBeenCalledOnce();
  expect(hook()).toMatchObject({ micOn: false, results: [] });
});

it('is heard again by the screen below once the one above has closed', async () => {
  const below = screen();
  await below.press();
  await say('lamp');
  const above = screen();
  await above.press();
  above.unmount();
  expect(Recognizer.last.abort).toHaveBeenCalledOnce();
  await below.press();
  await say('radio');
  expect(below.heard.mock.calls).toEqual([['lamp'], ['radio']]);
  expect(above.heard).not.toHaveBeenCalled();
});

it('closes its microphone where speech is not recognised, and says so', async () => {
  vi.stubGlobal('SpeechRecognition', undefined);
  const { press, hook } = screen();
  await press();
  expect(hook().micOn).toBe(false);
  expect(told()).toEqual(['voice_search_failed']);
});

it.each([
  ['language-not-supported', ['voice_search_failed']],
  ['no-speech', []],
])('ends with "%s" and tells %j', async (reason, messages) => {
  const { press, hook } = screen();
  await press();
  await act(async () => Recognizer.last.fail(reason));
  expect(hook().micOn).toBe(false);
  expect(told()).toEqual(messages);

  // What comes once the user has stopped is about a turn that nobody waits for.
  await press();
  await press();
  await act(async () => Recognizer.last.fail('network'));
  expect(told()).toEqual(messages);
});
