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
  it.each<[string, PermissionState, boolean, boolean, string | undefined]>([
    ['an allowed camera', 'granted', true, true, undefined],
    ['a refused camera', 'blocked', true, false, 'Please allow varko to access your camera'],
    ['a refusal without alert', 'denied', false, false, undefined],
  ])('answer %s', async (_, state, showsAlert, answer, message) => {
    asked.requestAll.mockResolvedValue([state]);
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
  it.each<[string, PermissionState, boolean, string | undefined]>([
    ['an allowed camera', 'granted', true, undefined],
    ['a refused camera', 'blocked', false, 'Please allow camera permission from setting.'],
    // The picker tells of it.
    ['a phone without a camera', 'unavailable', true, undefined],
  ])('answers %s', async (_, camera, answer, message) => {
    asked.request.mockResolvedValue(camera);
    expect(await new Promise((resolve) => usePermission.checkMediaPermission(resolve))).toBe(answer);
    expect(alertMessage()).toBe(message);
  });
});
