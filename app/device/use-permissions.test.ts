import { beforeEach, describe, expect, it, vi } from 'vitest';
import { showAlert } from '#/platform/alert';
import { permissions } from '#/platform/permissions';
import type { PermissionState } from '#/platform/types';
import { usePermission } from './use-permission';
import { usePermissions } from './use-permissions';

vi.mock('#/platform/alert');
vi.mock('#/platform/permissions', async (original) => ({
  ...(await original<object>()),
  permissions: { check: vi.fn(), request: vi.fn(), requestAll: vi.fn(), openSettings: vi.fn() },
}));

const asked = vi.mocked(permissions);
const alertMessage = () => vi.mocked(showAlert).mock.lastCall?.[1];
beforeEach(() => void vi.resetAllMocks());

describe('the permission checks', () => {
  it.each<[string, PermissionState[], boolean, boolean, string | undefined]>([
    ['everything allowed', ['granted', 'limited'], true, true, undefined],
    ['one refusal', ['granted', 'blocked'], true, false, 'Please allow varko to access your camera'],
    ['a refusal without alert', ['denied', 'granted'], false, false, undefined],
  ])('answer %s', async (_, states, showsAlert, answer, message) => {
    asked.requestAll.mockResolvedValue(states);
    expect(await usePermissions().checkForMediaPermission(showsAlert)).toBe(answer);
    expect(alertMessage()).toBe(message);
  });

  it.each<[string, PermissionState, PermissionState, boolean]>([
    ['the approximate position', 'blocked', 'granted', true],
    ['no position', 'blocked', 'blocked', false],
  ])('take %s for an answer', async (_, exact, approximate, answer) => {
    asked.requestAll.mockResolvedValue([exact, approximate]);
    expect(await usePermissions().checkForLocationPermission(true)).toBe(answer);
    expect(showAlert).toHaveBeenCalledTimes(answer ? 0 : 1);
  });

  it('ask nobody again who allows the approximate position', async () => {
    asked.check.mockResolvedValue('granted');
    expect(await usePermissions().checkForLocationPermission(true)).toBe(true);
    expect(asked.requestAll).not.toHaveBeenCalled();
  });

  it('answer nothing when the device fails', async () => {
    asked.requestAll.mockRejectedValue(new Error('no activity'));
    expect(await usePermissions().checkForLocationPermission(true)).toBeUndefined();
    expect(showAlert).not.toHaveBeenCalled();
  });
});

describe("the chat's check", () => {
  const both = 'Please allow camera, photos permission from setting.';
  it.each<[string, PermissionState, PermissionState, boolean, string | undefined]>([
    ['both allowed', 'granted', 'granted', true, undefined],
    ['no photo library', 'granted', 'unavailable', true, undefined],
    ['some photos allowed', 'granted', 'limited', true, undefined],
    ['no camera', 'unavailable', 'granted', false, undefined],
    ['a refused camera', 'blocked', 'granted', false, 'Please allow camera permission from setting.'],
    ['both refused', 'denied', 'blocked', false, both],
  ])('answers %s', async (_, camera, photos, answer, message) => {
    const stateOf = async (permission: string) => (permission === 'camera' ? camera : photos);
    asked.check.mockImplementation(async (permission) => {
      const state = await stateOf(permission);
      return state === 'unavailable' ? state : 'denied';
    });
    asked.request.mockImplementation(stateOf);
    expect(await new Promise((resolve) => usePermission.checkMediaPermission(resolve))).toBe(answer);
    expect(alertMessage()).toBe(message);
  });
});
