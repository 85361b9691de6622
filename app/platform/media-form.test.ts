import { expect, it, vi } from 'vitest';

vi.mock('expo-file-system', () => ({
  File: class {
    constructor(readonly uri: string) {
      // Android reads the address so strictly.
      if (/[[\]|\\^`{}"<>\s]/.test(uri)) throw new Error(`Illegal character in ${uri}`);
    }
  },
}));
// @ts-expect-error -- only the ending names the phone's module here, where the browser's comes first
const { fileAt }: typeof import('./media-form') = await import('./media-form.ts');

it.each([
  ['/tmp/a.jpg', '/tmp/a.jpg'],
  ['file:////tmp/a.jpg', '/tmp/a.jpg'],
  ['file:///tmp/sofa%20#1, 100%?.jpg', '/tmp/sofa #1, 100%?.jpg'],
  ['file:///tmp/clip [720p] \\ 10.30\u202fAM.mp4', '/tmp/clip [720p] \\ 10.30\u202fAM.mp4'],
  ['file:///tmp/مزهرية 🏺.mp4', '/tmp/مزهرية 🏺.mp4'],
])('finds the picked file %s', (uri, path) =>
  expect(decodeURIComponent(new URL(fileAt(uri).uri).pathname)).toBe(path),
);
