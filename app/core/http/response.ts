/** The error record that the marketplace sends with a refusal. Nothing in it can be relied on. */
export interface ServerError {
  message?: string;
  code?: string;
  statusCode?: number;
}

/** What every call completes with. A call that got no answer has neither status nor data. */
export type ApiResponse<T = unknown> =
  | { ok: true; status: number; data: T }
  | { ok: false; status?: number; data?: { error?: ServerError; message?: string } };

/** A payload that the server wraps once more, so that callers read `data.data`. */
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

/** Whether the marketplace knows no such record, which no second try will change. */
export const isUnknown = (response: ApiResponse) =>
  !response.ok && response.data?.error?.code === 'NOT_FOUND';

const shaped =
  (fits: (data: unknown) => boolean) =>
  <T>(response: ApiResponse<T>): ApiResponse<T> =>
    response.ok && !fits(response.data) ? { ok: false, status: response.status } : response;

/** An answer of another shape than the caller reads counts as a failure without a server text. */
export const listAnswer = shaped(Array.isArray);
export const recordAnswer = shaped(
  (data) => typeof data === 'object' && data !== null && !Array.isArray(data),
);
export const numberAnswer = shaped((data) => typeof data === 'number');
