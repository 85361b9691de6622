import { useState, type ReactNode } from 'react';
import { Platform, Text, TextInput } from 'react-native';
import { NavigationContext, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { BottomSheet, type BottomSheetProps } from './bottom-sheet';
import { MessageModal } from './message-modal';
import { CustomModal } from './modal';
import { MoreOptionModal } from './more-option-modal';
import { useAnswer } from './sheet-answers';
import { SuccessModal } from './success-modal';
import { VarkoAlert } from './varko-alert';

// Animations end at once where the toolkit believes that it is tested.
vi.hoisted(() => vi.stubEnv('NODE_ENV', 'development'));

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const pass = (milliseconds: number) => act(() => vi.advanceTimersByTime(milliseconds));

function swipe(text: string, x: number, y: number) {
  const target = screen.getByText(text);
  fireEvent.mouseDown(target, { buttons: 1, clientX: 0, clientY: 0 });
  for (const part of [0.25, 0.5, 0.75, 1]) {
    pass(16);
    fireEvent.mouseMove(target, { buttons: 1, clientX: x * part, clientY: y * part });
  }
  fireEvent.mouseUp(target, { clientX: x, clientY: y });
}
const gestures = {
  down: () => swipe('Content', 0, 200),
  up: () => swipe('Content', 0, -200),
  aside: () => swipe('Content', 200, 0),
  'a short way down': () => swipe('Content', 0, 30),
  back: () => fireEvent.keyUp(document, { key: 'Escape' }),
  beside: () =>
    fireEvent.click(screen.getByRole('dialog').querySelector('[tabindex="-1"] > [tabindex="-1"]')!),
};
type Gesture = keyof typeof gestures;

const close = vi.fn();
it.each<[string, Partial<BottomSheetProps>, Gesture[]]>([
  ['a sheet', {}, ['down', 'back', 'beside']],
  ['a sheet without swipe', { noSwipe: true }, ['back', 'beside']],
  ['a locked sheet', { locked: true }, ['down']],
  ['a locked sheet without swipe', { locked: true, noSwipe: true }, []],
  ['a lock that the caller lifts', { locked: true, noSwipe: true, onBackdropPress: close }, ['beside']],
])('%s closes only by its gestures', (_, options, closing) => {
  render(
    <BottomSheet visible visibleFun={close} {...options}>
      <Text>Content</Text>
    </BottomSheet>,
  );
  pass(400);
  const closed = (Object.keys(gestures) as Gesture[]).filter((name) => {
    close.mockClear();
    gestures[name]();
    pass(1000);
    return close.mock.calls.length === 1;
  });
  expect(closed).toEqual(closing);
  expect(screen.getByText('Content')).toBeTruthy();
});

it('stays open under the second tap of a double one', () => {
  close.mockClear();
  render(
    <CustomModal isVisible closing={close}>
      <Text>Content</Text>
    </CustomModal>,
  );
  pass(150);
  gestures.beside();
  expect(close).not.toHaveBeenCalled();
  pass(400);
  gestures.beside();
  expect(close).toHaveBeenCalledOnce();
});

it('closes a modal by a swipe in every direction', () => {
  close.mockClear();
  render(
    <CustomModal isVisible closing={close}>
      <Text>Content</Text>
    </CustomModal>,
  );
  for (const name of ['down', 'up', 'aside'] as const) gestures[name]();
  expect(close).toHaveBeenCalledTimes(3);
});

it('keeps its text until it has left, though the caller clears text and flag together', () => {
  const box = (message: string) => <MessageModal visible={!!message} message={message} />;
  const { rerender } = render(box('Sold already'));
  pass(400);
  rerender(box(''));
  pass(350);
  expect(screen.getByText('Sold already')).toBeTruthy();
  rerender(box('Sold again'));
  pass(1000);
  expect(screen.getByText('Sold again')).toBeTruthy();
  rerender(box(''));
  pass(500);
  expect(screen.queryByRole('dialog')).toBeNull();
});

/** Draws something on a page, over which another one can lie. */
function renderOnPage(isFocused: boolean, content: ReactNode) {
  const page = { isFocused, notify: () => {} };
  const navigation = {
    isFocused: () => page.isFocused,
    addListener(_: string, notify: () => void) {
      page.notify = notify;
      return () => {};
    },
  } as unknown as NavigationProp<ParamListBase>;
  const draw = (shown: ReactNode) => <NavigationContext value={navigation}>{shown}</NavigationContext>;
  const { rerender } = render(draw(content));
  return {
    redraw: (next: ReactNode) => rerender(draw(next)),
    focus(isNowFocused: boolean) {
      page.isFocused = isNowFocused;
      act(() => page.notify());
      pass(500);
    },
  };
}

it.each([
  ['message', () => <MessageModal visible message="Sold already" />],
  ['question', () => <VarkoAlert visible title="Sold already" onYesPress={() => {}} />],
])('keeps a %s for the moment when the user looks at its screen again', (_, box) => {
  const { focus } = renderOnPage(true, box());
  focus(false);
  expect(screen.queryByRole('dialog')).toBeNull();
  focus(true);
  expect(screen.getByRole('dialog', { name: 'Sold already' })).toBeTruthy();
});

it('keeps what was typed into a sheet while another page hides it, until it is closed', () => {
  function Comment() {
    const [comment, setComment] = useAnswer('comment', '');
    return <TextInput value={comment} onChangeText={setComment} />;
  }
  const sheet = (visible: boolean) => (
    <BottomSheet visible={visible}>
      <Comment />
    </BottomSheet>
  );
  const typed = () => screen.queryByRole<HTMLInputElement>('textbox')?.value;
  const { focus, redraw } = renderOnPage(true, sheet(true));
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'Not as described' } });
  focus(false);
  expect(typed()).toBeUndefined();
  focus(true);
  expect(typed()).toBe('Not as described');
  redraw(sheet(false));
  pass(500);
  redraw(sheet(true));
  expect(typed()).toBe('');
});

describe('on an iPhone, which refuses a second window', () => {
  const { OS } = Platform;
  beforeEach(() => void Object.assign(Platform, { OS: 'ios' }));
  afterEach(() => void Object.assign(Platform, { OS }));
  const shown = () => [...document.querySelectorAll('[aria-modal]')].map((window) => window.textContent);

  it('waits until the one before is gone, but not for the one that it stands in', () => {
    const pair = (isDone: boolean) => (
      <>
        <CustomModal isVisible={!isDone}>
          <Text>Report</Text>
          <MessageModal visible={!isDone} message="Camera?" />
        </CustomModal>
        <CustomModal isVisible={isDone}>
          <Text>Reported</Text>
        </CustomModal>
      </>
    );
    const { rerender } = render(pair(false));
    expect(shown()).toEqual(['Report', expect.stringContaining('Camera?')]);
    rerender(pair(true));
    pass(350);
    expect(shown()).toContain('Report');
    expect(shown()).not.toContain('Reported');
    pass(100);
    expect(shown()).toEqual(['Reported']);
  });

  it('drops what is wanted no more when its turn comes', () => {
    const both = (first: boolean, second: boolean) => (
      <>
        <MessageModal visible={first} message="One" />
        <MessageModal visible={second} message="Two" />
      </>
    );
    const { rerender } = render(both(true, true));
    rerender(both(true, false));
    rerender(both(false, false));
    pass(500);
    expect(shown()).toEqual([]);
  });
});

it.each([
  ['No', ['no', 'close']],
  ['Yes', ['close', 'yes']],
])('answers %s in the order that callers rely on', (answer, order) => {
  const calls: string[] = [];
  const log = (name: string) => () => void calls.push(name);
  render(<VarkoAlert visible visibleFun={log('close')} onNoPress={log('no')} onYesPress={log('yes')} />);
  fireEvent.click(screen.getByRole('button', { name: answer }));
  expect(calls).toEqual(order);
});

it('runs an option a second after its sheet has closed', () => {
  const report = vi.fn();
  function Screen() {
    const [visible, setVisible] = useState(true);
    const options = [{ title: 'Report', onPress: report }];
    return <MoreOptionModal visible={visible} visibleFun={() => setVisible(false)} options={options} />;
  }
  render(<Screen />);
  fireEvent.click(screen.getByText('Report'));
  pass(990);
  expect(screen.queryByRole('dialog')).toBeNull();
  expect(report).not.toHaveBeenCalled();
  pass(10);
  expect(report).toHaveBeenCalledTimes(1);
});

it('shows how a submission stands, and runs its action once for the whole life of the screen', () => {
  const action = vi.fn();
  const sheet = (state: object) => <SuccessModal visible title="Saved" action={action} {...state} />;
  const { rerender } = render(sheet({ visible: false }));
  for (const [state, animation, text] of [
    [{ loading: true, failed: true }, 'loading', 'Saved'],
    [{ failed: true, failedMessages: ['Too large'] }, 'failure', 'Too large'],
    [{ failedMessages: [] }, 'success', 'Saved'],
  ] as const) {
    rerender(sheet(state));
    expect(screen.getAllByTestId(/-animation$/).map((node) => node.dataset.testid)).toEqual([
      `${animation}-animation`,
    ]);
    expect(screen.getByRole('status').textContent).toBe(text);
    expect(screen.getByRole('dialog').getAttribute('aria-label')).toBe(text);
    expect(screen.queryAllByText('Dismiss')).toHaveLength(animation === 'failure' ? 1 : 0);
  }
  expect(action).toHaveBeenCalledTimes(1);
});
