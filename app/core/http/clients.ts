import { Config } from '#/core/base/config';
import { API_URL, SOCKET_URL } from '#/core/base/settings';
import { storageRead } from '#/core/base/storage';
import type { Id, Language } from '#/core/records';
import { createClient } from './client';
import type { ApiResponse } from './response';

type Headers = Record<string, string>;

let forceSignOut: () => void = () => undefined;
/** The store hands over its way out once it exists; importing the store here would close a circle. */
export const onRefusedToken = (signOut: () => void) => {
  forceSignOut = signOut;
};

const readToken = () => storageRead<string>('accessToken');
const readUserId = () => storageRead<Id>('userId');

/**
 * A refused token ends the session that sent it, and no other: a late refusal of an old token says nothing about
 * the one that has been stored since.
 */
async function endRefusedSession(response: ApiResponse, sent: Headers) {
  if (response.status !== 401 || !(await readUserId())) return;
  if ((sent.Authorization ?? null) === ((await readToken()) || null)) forceSignOut();
}

/** The marketplace. */
export const api = createClient(API_URL, {
  async headers(): Promise<Headers> {
    const token = await readToken();
    return token ? { Authorization: token } : {};
  },
  onFailure: endRefusedSession,
});

/** The chat service's REST interface. */
export const chatApi = createClient(SOCKET_URL, {
  async headers(): Promise<Headers> {
    const token = await readToken();
    const userId = await readUserId();
    const language = await storageRead<Language>('appLang');
    return token ? { Authorization: token, language: language ?? 'en', userid: userId ?? '' } : {};
  },
  onFailure: endRefusedSession,
});

export const ipApi = createClient(Config.IP_API);
/** Kuwait's civil addresses. */
export const paciApi = createClient(Config.PACI_API);
export const googleMapsApi = createClient(Config.GOOGLE_MAPS_API);
export const placesApi = createClient(Config.GOOGLE_PLACES_API);
