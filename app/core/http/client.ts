import type { ApiResponse } from './response';
import { throughAbsence } from './through-absence';

type QueryValue = string | number | boolean | null | undefined;
export type Query = Readonly<Record<string, QueryValue | readonly QueryValue[]>>;

export interface RequestOptions {
  headers?: Record<string, string>;
  /** Makes `data` the raw bytes of the body. */
  raw?: boolean;
  /** How many milliseconds the answer may take, for a call that nobody should wait for as long as for others. */
  timeLimit?: number;
  /** A JSON body for a DELETE request. */
  body?: unknown;
  /** Sends the request in place of `fetch`, for a file that must not pass through memory. */
  transport?: Transport;
}
export type Transport = (address: string, request: RequestInit) => Promise<Response>;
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

/**
 * A web page in place of an answer comes from somewhere between the phone and the server: the login page of a hotel's
 * network, say. Whatever its status says, the server has not been reached.
 */
async function read<T>(answer: Response, raw?: boolean): Promise<ApiResponse<T>> {
  const { ok, status } = answer;
  if (raw && ok) return { ok, status, data: (await answer.arrayBuffer()) as T };
  const text = await answer.text();
  try {
    return { ok, status, data: text ? JSON.parse(text) : undefined };
  } catch {
    return ok && !text.trimStart().startsWith('<')
      ? { ok, status, data: undefined as T }
      : { ok: false, status };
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
    { headers: own, raw, timeLimit, body, transport }: RequestOptions = {},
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

      const isTransfer = raw || isForm || transport || (sent ?? '').length > longText;
      const limit = timeLimit ?? (isTransfer ? transferWithin : answerWithin);
      const exchange = async (signal: AbortSignal) => {
        const answer = await (transport ?? fetch)(`${base}${target}${encodeQuery(query)}`, {
          method,
          headers,
          body: sent,
          signal,
          // Android would send along what a page of the same site has stored in a web view, as that of a payment.
          credentials: 'omit',
        });
        return read<T>(answer, raw);
      };
      // No connection, a dropped one, or no answer in time.
      const attempt = () => within(limit, exchange).catch((): ApiResponse<T> => ({ ok: false }));
      // To read twice does no harm, so it is asked for again where the phone has broken it off: with the same headers, as
      // another user may have signed in since.
      response = await (method === 'GET' ? throughAbsence(attempt) : attempt());
    } catch {
      // An unreadable file.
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
