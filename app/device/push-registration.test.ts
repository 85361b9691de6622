import { afterEach, expect, it, vi } from 'vitest';
import { storageWrite } from '#/core/base/storage';
import { pushMessages } from '#/platform/push-messages';
import { readPushToken } from '#/platform/push-token';
import { pushRegistration } from './push-registration';

vi.mock('#/platform/push-token');

const known = { id: 'd1', userId: 'u1', deviceToken: 'push', language: 'en' };

afterEach(() => localStorage.clear());

it.each([
  ['nothing about a phone that is known as it is', 'u1', known, undefined],
  ['nothing about a guest that is known', null, { ...known, userId: null }, undefined],
  ['of a new phone', 'u1', null, 'SAVE_FCM_TOKEN'],
  [
    'of another token, as a backup or Firebase brings it',
    'u1',
    { ...known, deviceToken: 'old' },
    'SAVE_FCM_TOKEN',
  ],
  ['whose phone it is now', 'u1', { ...known, userId: null }, 'UPDATE_FCM_TOKEN'],
  ['of another language', 'u1', { ...known, language: 'ar' }, 'UPDATE_FCM_TOKEN'],
  ["of a guest's other language", null, { ...known, userId: null, language: 'ar' }, 'SAVE_FCM_TOKEN'],
])('tells the marketplace %s', async (_, userId, deviceInfo, type) => {
  vi.spyOn(pushMessages, 'requestPermission').mockResolvedValue(true);
  vi.mocked(readPushToken).mockResolvedValue('push');
  await storageWrite('userId', userId);
  await storageWrite('deviceInfo', deviceInfo);
  const action = await pushRegistration();
  expect(action?.type).toBe(type);
  if (action) expect(action.data.body).toMatchObject({ deviceToken: 'push', language: 'en' });
});
