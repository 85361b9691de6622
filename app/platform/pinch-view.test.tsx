import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { PinchView } from './pinch-view';

const fingers = (distance: number) => [
  { identifier: 0, clientX: 0, clientY: 0 },
  { identifier: 1, clientX: distance, clientY: 0 },
];

it.each([
  ['goes back when a pinch is broken off', false, 'scale(1)'],
  ['keeps a broken pinch where it is asked to', true, 'scale(2)'],
])('%s', (_, keepsBrokenPinch, expected) => {
  render(
    <PinchView keepsBrokenPinch={keepsBrokenPinch}>
      <p>Photo</p>
    </PinchView>,
  );
  const photo = screen.getByText('Photo');
  fireEvent.touchStart(photo, { touches: fingers(100), changedTouches: fingers(100) });
  fireEvent.touchMove(photo, { touches: fingers(200), changedTouches: fingers(200) });
  fireEvent.touchCancel(photo, { touches: [], changedTouches: fingers(200) });
  expect(photo.parentElement!.style.transform).toContain(expected);
});
