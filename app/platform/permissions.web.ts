import type { PermissionState } from './types';

export type Permission = 'geolocation' | 'camera';

export const permissionSets = {
  location: ['geolocation'] as Permission[],
  backgroundLocation: [] as Permission[],
  storageWrite: [] as Permission[],
  camera: ['camera'] as Permission[],
};

/**
 * A browser asks the user when the page first uses something. Before that, one can only know what the user has refused
 * for good.
 */
async function stateOf(permission: Permission): Promise<PermissionState> {
  // Pictures come through the browser's file window, which needs no permission.
  if (permission !== 'geolocation') return 'granted';
  const { state } = await navigator.permissions.query({ name: permission });
  return state === 'denied' ? 'blocked' : 'granted';
}

export const permissions = {
  /** No page can open the browser's settings. */
  hasSettings: false,
  check: stateOf,
  request: stateOf,
  requestAll: (list: Permission[]) => Promise.all(list.map(stateOf)),
  /** Nothing is asked here: browsers refuse the question unless the user has just pressed something. */
  requestNotifications: async (): Promise<PermissionState> => 'unavailable',
  requestTracking: async (): Promise<PermissionState | true> => true,
  openSettings: (): Promise<void> => Promise.reject(new Error('Browsers open no settings page')),
};
