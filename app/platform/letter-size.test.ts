import { PixelRatio, Platform } from 'react-native';
import { afterEach, expect, it, vi } from 'vitest';
import { limitedLine } from './letter-size';

const { OS } = Platform;
afterEach(() => {
  vi.restoreAllMocks();
  Object.assign(Platform, { OS });
});

it.each([
  [1.15, 23],
  [2, 26],
])('lets lines grow no further than letters on Android, which multiplies them by %d', (setting, drawn) => {
  Object.assign(Platform, { OS: 'android' });
  vi.spyOn(PixelRatio, 'getFontScale').mockReturnValue(setting);
  expect(limitedLine(20)!.lineHeight * setting).toBeCloseTo(drawn);
});
