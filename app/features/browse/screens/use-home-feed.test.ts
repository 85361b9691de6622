import { expect, it } from 'vitest';
import { comparableVersion } from './use-home-feed';

it.each([
  ['1.4.2', '1.4.2'],
  ['2.0.1 (45)', '2.0.1'],
  ['10.2.13', '10.2.'],
  ['', ''],
])('asks about version "%s" as "%s"', (version, asked) => expect(comparableVersion(version)).toBe(asked));
