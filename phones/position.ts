import type { Device } from './modules';

/** The user allows whatever the app asks for, except what `disk.refused` names. */
export const permissions = ({ disk }: Device) => {
  const request = async (name: string) => {
    if (disk.refused.has(name)) return 'blocked';
    disk.allowed.add(name);
    return 'granted';
  };
  return {
    check: async (name: string) => (disk.allowed.has(name) ? 'granted' : 'denied'),
    request,
    requestMultiple: async (names: string[]) =>
      Object.fromEntries(await Promise.all(names.map(async (name) => [name, await request(name)]))),
  };
};

/** The phone is in Salmiya, and says so to an app that may know it at least about. */
export const location = ({ disk }: Device) => ({
  getForegroundPermissionsAsync: async () => ({}),
  async getCurrentPositionAsync() {
    if (![...disk.allowed].some((name) => /LOCATION/.test(name))) throw new Error('Not authorized');
    return { coords: { latitude: 29.3339, longitude: 48.0762 } };
  },
});
