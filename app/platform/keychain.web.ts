/**
 * Browsers have no secure store. The browser build serves development and tests, so its tokens lie in
 * localStorage under keys of their own, apart from the app's key-value storage.
 */
const keyOf = (service: string) => `keychain:${service}`;

export const keychain = {
  read: async (service: string) => localStorage.getItem(keyOf(service)),
  async write(service: string, secret: string, first?: Promise<void>) {
    await first;
    localStorage.setItem(keyOf(service), secret);
  },
  remove: async (service: string) => localStorage.removeItem(keyOf(service)),
};
