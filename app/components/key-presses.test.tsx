import { Pressable, Text, type Role } from 'react-native';
import { fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { listenToKeys } from './key-presses';

let stop: ReturnType<typeof listenToKeys>;
beforeEach(() => {
  stop = listenToKeys();
});
afterEach(() => stop?.());

it.each<[string, string, Role, number]>([
  ['the enter key', 'Enter', 'link', 1],
  ['the enter key', 'Enter', 'checkbox', 1],
  ['the space bar', ' ', 'checkbox', 1],
  ['the space bar', ' ', 'radio', 1],
  ['the space bar', ' ', 'tab', 1],
  ['the space bar', ' ', 'link', 0],
])('%s (%j) presses a %s %i times', (_, key, role, times) => {
  const onPress = vi.fn();
  render(
    <Pressable role={role} onPress={onPress}>
      <Text>Press me</Text>
    </Pressable>,
  );
  const control = screen.getByRole(role);
  fireEvent.keyDown(control, { key });
  fireEvent.keyUp(control, { key });
  expect(onPress).toHaveBeenCalledTimes(times);
});
