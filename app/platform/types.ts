/** Types that a module for phones shares with its twin for browsers. */

export type AdValues = Record<string, string | number>;

export type EventValues = Record<string, unknown>;

export interface Revenue {
  amount: number;
  currency: string;
  transactionId: string;
}

export interface Credentials {
  username: string;
  password: string;
}

/** What the system's question shows, in the user's language. */
export interface BiometricQuestion {
  title: string;
  cancel: string;
}

export interface GoogleIdentity {
  /** The ID token, which proves to the server who the user is. */
  token: string;
  user: Record<string, unknown>;
}

export interface AppleIdentity {
  /** The identity token, which proves to the server who the user is. */
  token: string;
  /** Apple's id of the user, the same at each sign-in. */
  user: string;
  /** Empty but for the first sign-in. Users may leave names out, or give an address that hides their own. */
  contact: Partial<Record<'firstName' | 'lastName' | 'email', string | null>>;
}

/** A notification that the app itself shows. A press hands `data` back. */
export interface LocalNotification {
  title?: string;
  body?: string;
  data: Record<string, unknown>;
  /** The address of a picture, which only iOS shows. */
  picture?: string;
}

export interface MarketingUser {
  id: string;
  email?: string;
  phone?: string;
  firstName?: string;
  lastName?: string;
  gender?: string;
  birthDate?: string;
  attributes: Record<string, unknown>;
}

/** Denied can still be asked for; blocked can be changed on the settings page alone. */
export type PermissionState = 'granted' | 'limited' | 'denied' | 'blocked' | 'unavailable';

/** What the app reads of a push message. */
export interface PushMessage {
  messageId?: string;
  notification?: { title?: string; body?: string };
  data?: Record<string, unknown>;
}

export interface SpeechListener {
  onStart: () => void;
  onEnd: () => void;
  /** Every candidate text of a finished or a partial result, the likeliest first. */
  onResult: (candidates: string[], isFinal: boolean) => void;
  /** The reason, by its name in browsers. `onEnd` follows. */
  onError: (reason: string) => void;
}
