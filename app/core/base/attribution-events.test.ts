import { beforeEach, expect, it, vi } from 'vitest';

beforeEach(() => vi.resetModules());

it.each([
  ['{"logout":"abc123","unheard_of":"x","revenue":5}', { logout: 'abc123', revenue: '' }],
  ['{"logout":', { logout: '', revenue: '' }],
  ['null', { logout: '', revenue: '' }],
  ['', { logout: '', revenue: '' }],
])('reads the tokens of the setting %s', async (text, tokens) => {
  vi.doMock('./settings', () => ({ setting: () => text }));
  const { adjustEvent } = await import('./attribution-events');
  expect(adjustEvent).toMatchObject(tokens);
  expect(adjustEvent).not.toHaveProperty('unheard_of');
});
