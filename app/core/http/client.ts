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
export interface SendOptions extends Omit<RequestOptions, 'body'> {
  query?: Query;
}

interface Rules {
  /** Headers added to each request, read when it leaves. */
  headers?: () => Promise<Record<string, string>>;
  /** Looks at each answer that is not a success, before the call completes. */
  onFailure?: (response: ApiResponse, sentHeaders: Record<string, string>) => Promise<void>;
}

const answerWithin = 30_000;
const transferWithin = 300_000;
/** Longer JSON texts carry a photo, and need an upload's time. */
const longText = 100_000;

/** Half of a surrogate pair, as a text cut inside an emoji ends with, has no encoding of its own. */
const encode = (value: unknown) => encodeURIComponent(String(value).replace(/[\uD800-\uDFFF]/gu, '\uFFFD'));

/** Encodes a query record. Absent members are left out, and a list repeats its name. */
export function encodeQuery(query: Query = {}): string {
  const pairs = Object.entries(query).flatMap(([name, value]) =>
    [value]
      .flat()
      .filter((one) => one !== undefined && one !== null)
      .map((one) => `${encode(name)}=${encode(one)}`),
  );
  return pairs.length > 0 ? `?${pairs.join('&')}` : '';
}

/**
 * Encodes a value as one segment of a path. Dots alone would climb the path even when encoded, and nothing at all
 * would name the whole collection. No record is called so: they become a name that no server knows.
 */
const segment = (value: string | number) => encode(String(value).replace(/^\.*$/, '-'));

/** A path with every value encoded: path`api/Users/${userId}/wallet`. */
export const path = (texts: TemplateStringsArray, ...values: (string | number)[]) =>
  texts.reduce((done, text, index) => done + segment(values[index - 1]) + text);

async function decode(answer: Response, raw?: boolean): Promise<unknown> {
  if (raw && answer.ok) return answer.arrayBuffer();
  const text = await answer.text();
  if (!text) return undefined;
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/**
 * Fails when an exchange takes longer than `limit`. The clock itself decides: on phones an aborted exchange can
 * stay pending for good, or pass half a body off as a whole one.
 */
async function within<T>(limit: number, exchange: (signal: AbortSignal) => Promise<T>): Promise<T> {
  const abort = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(() => {
      reject(new Error('No answer in time'));
      abort.abort();
    }, limit);
  });
  try {
    return await Promise.race([exchange(abort.signal), late]);
  } finally {
    clearTimeout(timer);
  }
}

/** A client of one service. No operation throws: whatever goes wrong, the call completes with `ok` false. */
export function createClient(baseURL: string, rules: Rules = {}) {
  const base = baseURL.replace(/\/*$/, '/');

  async function request<T>(
    method: string,
    target: string,
    query?: Query,
    { headers: own, raw, body }: RequestOptions = {},
  ): Promise<ApiResponse<T>> {
    let headers: Record<string, string> = {};
    let response: ApiResponse<T> = { ok: false };
    try {
      // A form comes as a promise while its files are being read.
      const content = await body;
      const sent: FormData | string | undefined =
        content instanceof FormData ? content : JSON.stringify(content);
      const isForm = typeof sent === 'object';
      headers = { Accept: 'application/json', ...(await rules.headers?.()), ...own };
      // The platform writes a form's content type itself, since only it knows the boundary.
      if (isForm) delete headers['Content-Type'];
      else if (sent !== undefined) headers['Content-Type'] ??= 'application/json';

      const isTransfer = raw || isForm || (sent ?? '').length > longText;
      response = await within(isTransfer ? transferWithin : answerWithin, async (signal) => {
        const answer = await fetch(`${base}${target}${encodeQuery(query)}`, {
          method,
          headers,
          body: sent,
          signal,
        });
        return { ok: answer.ok, status: answer.status, data: await decode(answer, raw) } as ApiResponse<T>;
      });
    } catch {
      // An unreadable file, no connection, a dropped one, or no answer in time.
    }
    if (!response.ok) await rules.onFailure?.(response, headers);
    return response;
  }

  /** `body` goes out as JSON, or as a multipart form when it is one. */
  const send =
    (method: string) =>
    <T>(target: string, body?: unknown, { query, ...options }: SendOptions = {}) =>
      request<T>(method, target, query, { ...options, body });

  return {
    get: <T>(target: string, query?: Query, options?: Omit<RequestOptions, 'body'>) =>
      request<T>('GET', target, query, options),
    post: send('POST'),
    put: send('PUT'),
    patch: send('PATCH'),
    delete: <T>(target: string, query?: Query, options?: RequestOptions) =>
      request<T>('DELETE', target, query, options),
    /** Ends in a slash, so that callers can append a path. */
    getBaseURL: () => base,
  };
}
