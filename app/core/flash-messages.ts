import type { LookupOptions } from '#/i18n/translate';
import { createListeners } from '#/platform/listeners';

export interface FlashMessage {
  type: 'danger' | 'success' | 'warning';
  /** A key of the dictionary, or a server's text. Without one nothing shows: a lost connection brings no text. */
  message?: string;
  /** A key of the same namespace, for a second line. */
  description?: string;
  ns?: LookupOptions['ns'];
  /** False: it stays until it is tapped. */
  autoHide?: boolean;
  /** The user has tapped it away. */
  onTap?: () => void;
}
export interface ShownFlashMessage extends FlashMessage {
  id: number;
}

let shown: readonly ShownFlashMessage[] = [];
let lastId = 0;
const listeners = createListeners();

function change(next: readonly ShownFlashMessage[]) {
  shown = next;
  listeners.tell();
}

/** Shows a message at the top of the screen, from wherever it comes. A message that shows already starts anew. */
export function showFlashMessage(message: FlashMessage) {
  if (!message.message) return;
  const others = shown.filter((other) => other.message !== message.message);
  change([...others, { ...message, id: ++lastId }]);
}

/** Takes back what was told of failures, when the user tries again: it would stand beside the new outcome. */
export const takeBackFailures = () =>
  change(shown.filter(({ type, autoHide }) => type !== 'danger' || autoHide === false));

/** Takes away what stays until it is tapped. It tells of what one user has tried, and means nothing to others. */
export const takeBackLasting = () => change(shown.filter(({ autoHide }) => autoHide !== false));

/** What those who draw the messages read. */
export const flashMessages = {
  all: () => shown,
  remove: (id: number) => change(shown.filter((message) => message.id !== id)),
  subscribe: listeners.add,
};
