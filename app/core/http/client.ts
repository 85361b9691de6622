import type { ApiResponse } from './response';

type QueryValue = string | number | boolean | null | undefined;
export type Query = Readonly<Record<string, QueryValue | readonly QueryValue[]>>;

export interface RequestOptions {
  headers?: Record<string, string>;
  /** Makes `data` the raw bytes of the body. */
  raw?: boolean;
  /** A JSON body for a DELETE request. */
  body?: unknown;
}

interface Rules {
  /** Headers added to each request, read when it leaves. */
  headers?: () => Promise<Record<string, string>>;
  /** Looks at each answer that is not a success, before the call completes. */
  onFailure?: (response: ApiResponse, sentHeaders: Record<string, string>) => Promise<void>;
}

const answerWithin = 30_000;
const transferWithin = 300_000;

/** Encodes a query record. Absent members are left out, and a list repeats its name. */
export function encodeQuery(query: Query = {}): string {
  const pairs = Object.entries(query).flatMap(([name, value]) =>
    [value]
      .flat()
      .filter((one) => one !== undefined && one !== null)
      .map((one) => `${encodeURIComponent(name)}=${encodeURIComponent(String(one))}`),
  );
  return pairs.length > 0 ? `?${pairs.join('&')}` : '';
}

/**
 * Encodes a value as one segment of a path. Dots alone would climb the path even when encoded, and no record is
 * called so: they become a name that no server knows.
 */
const segment = (value: string | number) => encodeURIComponent(String(value).replace(/^\.+$/, '-'));

/** A path with every value encoded: path`api/Users/${userId}/wallet`. */
export const path = (texts: TemplateStringsArray, ...values: (string | number)[]) =>
  texts.reduce((done, text, index) => done + segment(values[index - 1]) + text);

async function decode(answer: Response, raw: boolean): Promise<unknown> {
  if (raw && answer.ok) return answer.arrayBuffer();
  const text = await answer.text();
  if (!text) return undefined;
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** A client of one service. No operation throws: whatever goes wrong, the call completes with `ok` false. */
export function createClient(baseURL: string, rules: Rules = {}) {
  const base = baseURL.replace(/\/+$/, '');

  async function request<T>(
    method: string,
    target: string,
    query: Query | undefined,
    body: unknown,
    options: RequestOptions = {},
  ): Promise<ApiResponse<T>> {
    const isForm = body instanceof FormData;
    const abort = new AbortController();
    const timer = setTimeout(() => abort.abort(), isForm || options.raw ? transferWithin : answerWithin);
    let headers: Record<string, string> = {};
    let response: ApiResponse<T> = { ok: false };
    try {
      headers = { Accept: 'application/json', ...(await rules.headers?.()), ...options.headers };
      // The platform writes a form's content type itself, since only it knows the boundary.
      if (isForm) delete headers['Content-Type'];
      else if (body !== undefined) headers['Content-Type'] = 'application/json';
      const answer = await fetch(`${base}/${target}${encodeQuery(query)}`, {
        method,
        headers,
        body: isForm ? body : body === undefined ? undefined : JSON.stringify(body),
        signal: abort.signal,
      });
      const data = await decode(answer, options.raw ?? false);
      response = { ok: answer.ok, status: answer.status, data } as ApiResponse<T>;
    } catch {
      // No connection, a dropped one, or no answer in time.
    } finally {
      clearTimeout(timer);
    }
    if (!response.ok) await rules.onFailure?.(response, headers);
    return response;
  }

  return {
    get: <T>(target: string, query?: Query, options?: RequestOptions) =>
      request<T>('GET', target, query, undefined, options),
    post: <T>(target: string, body?: unknown, options?: RequestOptions & { query?: Query }) =>
      request<T>('POST', target, options?.query, body, options),
    put: <T>(target: string, body?: unknown, options?: RequestOptions & { query?: Query }) =>
      request<T>('PUT', target, options?.query, body, options),
    patch: <T>(target: string, body?: unknown, options?: RequestOptions & { query?: Query }) =>
      request<T>('PATCH', target, options?.query, body, options),
    delete: <T>(target: string, query?: Query, options?: RequestOptions) =>
      request<T>('DELETE', target, query, options?.body, options),
    getBaseURL: () => baseURL,
  };
}
export type Client = ReturnType<typeof createClient>;
