import { render, screen, waitFor } from '@testing-library/react';
import type { KeyboardHandler, NativeEvent } from 'react-native-keyboard-controller';
import { expect, it, vi } from 'vitest';

const phone = vi.hoisted(() => {
  // Reanimated asks for it on import.
  Object.assign(window, { matchMedia: () => ({ matches: false }) });
  return { bottom: 0, keyboard: {} as KeyboardHandler };
});
vi.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => phone }));
vi.mock('react-native-keyboard-controller', () => ({
  useKeyboardHandler: (handler: KeyboardHandler) => (phone.keyboard = handler),
}));
type Phone = typeof import('./keyboard-avoiding-view');
// @ts-expect-error -- only the ending names the phone's module here, where the browser's comes first
const { KeyboardAvoidingView }: Phone = await import('./keyboard-avoiding-view.tsx');

const Page = () => (
  <KeyboardAvoidingView>
    <p>Reply</p>
  </KeyboardAvoidingView>
);
it('keeps a page above the keyboard, also in a window that has lost its safe area', async () => {
  phone.bottom = 24;
  const { rerender } = render(<Page />);
  const hasRoom = (room: string) =>
    waitFor(() => expect(screen.getByText('Reply').parentElement!.style.paddingBottom).toBe(room));
  phone.keyboard.onMove?.({ height: 300 } as NativeEvent);
  await hasRoom('276px');
  phone.bottom = 0;
  rerender(<Page />);
  await hasRoom('300px');
  phone.keyboard.onEnd?.({ height: 0 } as NativeEvent);
  await hasRoom('0px');
});
