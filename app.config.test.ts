import { readFileSync } from 'node:fs';
import { expect, it } from 'vitest';
import { nativeSettings, settings } from './app.config';

it('explains every setting in .env.example', () => {
  const explained = [...readFileSync('.env.example', 'utf8').matchAll(/^(\w+)=/gm)].map(([, name]) => name);
  expect(explained.sort()).toEqual([...Object.keys(settings), ...nativeSettings].sort());
});
