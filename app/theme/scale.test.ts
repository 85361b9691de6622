import { beforeEach, expect, it, vi } from 'vitest';

beforeEach(() => void vi.resetModules());

it.each([
  [350, 14],
  [420, 15.4],
  [480, 16.6],
  [800, 16.6],
])('makes things grow with the window, up to a large phone (%d)', async (width, size) => {
  vi.doMock('react-native', () => ({ Dimensions: { get: () => ({ width, height: 2 * width }) } }));
  const { moderateScale } = await import('./scale');
  expect(moderateScale(14)).toBeCloseTo(size);
});
