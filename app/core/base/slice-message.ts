/**
 * What a screen has to tell its user in a box above the page. A slice that holds such a message extends `MessageState`,
 * starts with `noMessage`, and takes `setMessage` and `resetMessage` as the changes of its actions by these names. These
 * two reach all slices that declare them. The screen draws the box with `SliceMessage`.
 */
export interface MessageState {
  /** A key of the dictionary, or a text of the server. */
  message: string | null;
  /** "Success" or "Error"; anything else is information. */
  messageType: string | null;
}
export const noMessage = { message: null, messageType: null } satisfies MessageState;

export const setMessage = (
  _: object,
  { message, messageType = null }: { message: string; messageType?: string | null },
): MessageState => ({ message, messageType });
export const resetMessage = () => noMessage;
