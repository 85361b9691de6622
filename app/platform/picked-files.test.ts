import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { readdir, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { Platform } from 'react-native';
import { afterEach, expect, it, vi } from 'vitest';

const disk = mkdtempSync(join(tmpdir(), 'phone-'));
afterEach(() => rmSync(disk, { recursive: true }));
vi.mock('react-native-image-crop-picker', () => ({ default: {} }));
vi.mock('react-native-blob-util', () => ({
  default: {
    fs: {
      dirs: { CacheDir: `${disk}/app/cache`, PictureDir: `${disk}/card/files/Pictures` },
      ls: (folder: string) => readdir(folder),
      unlink: (path: string) => rm(path),
    },
  },
}));
type Phone = typeof import('./picked-files');
// @ts-expect-error -- only the ending names the phone's module here, where the browser's comes first
const { forgetPickedFiles }: Phone = await import('./picked-files.ts');

it('deletes what the picker of an Android phone has left, and nothing else', async () => {
  vi.spyOn(Platform, 'OS', 'get').mockReturnValue('android');
  const picked = ['card/files/Pictures/civil-id.jpg', 'card/cache/temp/1.jpg'];
  const others = ['app/cache/invoice.pdf', 'card/cache/map.png', 'card/files/Download/invoice.pdf'];
  for (const name of [...picked, ...others]) {
    mkdirSync(dirname(join(disk, name)), { recursive: true });
    writeFileSync(join(disk, name), name);
  }
  // The picker's folder among the caches is missing.
  await forgetPickedFiles();
  for (const name of others) expect(readFileSync(join(disk, name), 'utf8')).toBe(name);
  for (const name of picked) expect(readdirSync(dirname(join(disk, name)))).toEqual([]);
});
