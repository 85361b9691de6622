import { Pressable } from 'react-native';
import { createEvent, fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { useSingleTap } from './second-tap';

it('knows a second tap by when the finger came, however late the phone tells of it', () => {
  const follow = vi.fn();
  function Follow() {
    const singleTap = useSingleTap();
    return <Pressable role="button" onPress={(event) => singleTap(event, follow)} />;
  }
  render(<Follow />);
  /** `told` is when the app hears of it. */
  const tap = (at: number, told: number) => {
    vi.spyOn(Date, 'now').mockReturnValue(told);
    const button = screen.getByRole('button');
    const click = createEvent.click(button);
    Object.defineProperty(click, 'timeStamp', { value: at });
    fireEvent(button, click);
  };
  tap(1000, 1000);
  tap(1150, 1800);
  expect(follow).toHaveBeenCalledTimes(1);
  tap(2000, 2000);
  expect(follow).toHaveBeenCalledTimes(2);
  vi.restoreAllMocks();
});
