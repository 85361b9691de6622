import type { PermissionState } from './types';

export type Permission = 'geolocation' | 'camera' | 'photos';

export const permissionSets = {
  location: ['geolocation'] as Permission[],
  backgroundLocation: [] as Permission[],
  media: ['camera', 'photos'] as Permission[],
  storageWrite: [] as Permission[],
  camera: 'camera' as Permission,
  photos: 'photos' as Permission,
};

/** The browser asks by itself when something is used, so only what the user has refused for good is known before. */
async function stateOf(permission: Permission): Promise<PermissionState> {
  // Pictures come through the browser's file window, which needs no permission.
  if (permission !== 'geolocation') return 'granted';
  const { state } = await navigator.permissions.query({ name: permission });
  return state === 'denied' ? 'blocked' : 'granted';
}

export const permissions = {
  check: stateOf,
  request: stateOf,
  requestAll: (list: Permission[]) => Promise.all(list.map(stateOf)),
  /** Asked for where the user turns notifications on: browsers refuse a page that asks unbidden. */
  requestNotifications: async (): Promise<PermissionState> => 'unavailable',
  requestTracking: async (): Promise<PermissionState | true> => true,
  /** No page can open the browser's settings. */
  openSettings: (): Promise<void> => Promise.reject(new Error('Browsers open no settings page')),
};
