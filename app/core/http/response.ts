import { itemsOf } from '#/core/base/items-of';

/** The error record that the marketplace sends with a refusal. Nothing in it can be relied on. */
export interface ServerError {
  message?: string;
  code?: string;
  statusCode?: number;
}

/** What every call completes with; no call throws. Without an answer there is neither status nor data. */
export type ApiResponse<T = unknown> =
  | { ok: true; status: number; data: T }
  | { ok: false; status?: number; data?: { error?: ServerError; message?: string } };

/** Stands in for the answer to a user who has left. It counts as a failure, of which nobody is told. */
export const nobodysAnswer = { ok: false } as const;

/** An answer that the server wraps once more, so that callers read `data.data`. */
export interface Wrapped<T> {
  data: T;
}
/** An answer that is a text for the user. */
export interface Confirmation {
  message: string;
}

/** The server's own words on a failure, where it sent any. */
export function serverMessage(response: ApiResponse): string | undefined {
  const message = response.ok ? undefined : response.data?.error?.message;
  return typeof message === 'string' && message ? message : undefined;
}

/**
 * Whether the server may have done what it was asked, though the call failed: the answer got lost on the way, a gateway
 * gave up waiting, or the server itself broke down afterwards. Only a status that blames the caller rules that out.
 * Whoever sends the same again might pay twice, so say that nobody knows, and where the user can look.
 */
export const mayHaveArrived = (answer: ApiResponse) =>
  !answer.ok && answer !== nobodysAnswer && !(answer.status && answer.status >= 400 && answer.status < 500);

/**
 * The chat service may refuse with a mere `message`. This puts it into an error record, as the marketplace sends one. By
 * that, the app tells a service's own refusal from a gateway's page, which is no JSON.
 */
export function inOwnWords<T>(answer: ApiResponse<T>): ApiResponse<T> {
  if (answer.ok || !answer.data || answer.data.error) return answer;
  return { ...answer, data: { error: { message: answer.data.message } } };
}

/** The status of a refusal by the service itself, whose answers carry an error record. A gateway's own pages have none. */
function refusalStatus(answer: ApiResponse) {
  const error = answer.ok ? undefined : answer.data?.error;
  return error ? (error.statusCode ?? answer.status) : undefined;
}

/** Whether the service says that there is no such record, so that trying again is no use. */
export const isUnknown = (answer: ApiResponse) => refusalStatus(answer) === 404;

/** The same for a record of a user's own: there is none, or it belongs to somebody else. */
export const isNotTheirs = (answer: ApiResponse) => isUnknown(answer) || refusalStatus(answer) === 403;

/** Refusals that pass: an old token, and a service that is slow or asked too much at a time. */
const passing = [401, 408, 429];

/** Whether the service refuses by itself and for good, whatever its reason: asked again, it would say the same. */
export function isFinal(answer: ApiResponse) {
  const status = refusalStatus(answer);
  return status !== undefined && !mayHaveArrived(answer) && !passing.includes(status);
}

const shaped =
  (fits: (data: unknown) => boolean) =>
  <T>(response: ApiResponse<T>): ApiResponse<T> =>
    response.ok && !fits(response.data) ? { ok: false, status: response.status } : response;

const isList = shaped(Array.isArray);

/** A list, without empty records. Any other answer counts as a failure without a server's text. */
export function listAnswer<Item>(response: ApiResponse<Item[]>): ApiResponse<Item[]> {
  const answer = isList(response);
  return answer.ok ? { ...answer, data: itemsOf(answer.data) } : answer;
}
const isRecord = (data: unknown): data is Record<string, unknown> =>
  typeof data === 'object' && data !== null && !Array.isArray(data);
export const recordAnswer = shaped(isRecord);
/** A record with the fields that nothing can be done without: `recordWith('id')(answer)`. One without them is a failure. */
export const recordWith = (...fields: string[]) =>
  shaped((data) => isRecord(data) && fields.every((field) => (data[field] ?? '') !== ''));
export const numberAnswer = shaped((data) => typeof data === 'number');
