import type { FastifyRequest } from 'fastify';
import type { Id, Language, ListFilter, Localised } from '#/core/records';
import type { Account, Marketplace, Upload } from './marketplace';
import { badRequest, forbidden, notFound, unauthorised, unprocessable } from './refusals';

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** The language that a request names. Some calls name none: they are answered in that of the account. */
export function languageOf(request: FastifyRequest, account?: Account): Language {
  const { lang } = (request.query ?? {}) as { lang?: unknown };
  return lang === 'ar' || lang === 'en' ? lang : (account?.language ?? 'en');
}

/**
 * A request to the marketplace, with what routes read of it. A value that is missing or wrong ends the call with a
 * refusal.
 */
export class Call {
  readonly language: Language;
  /** The values in the path, by the names that the route gives them. */
  readonly path: Record<string, string>;

  constructor(
    readonly market: Marketplace,
    readonly request: FastifyRequest,
  ) {
    this.language = languageOf(request, this.account);
    this.path = request.params as Record<string, string>;
  }

  /** A text in the caller's language, or as its author wrote it. */
  say(text: Localised | string | undefined): string {
    return typeof text === 'string' ? text : (text?.[this.language] ?? text?.en ?? '');
  }

  /** Who calls, when the request carries a token that was given out. */
  get account(): Account | undefined {
    return this.market.sessions.get(this.request.headers.authorization ?? '');
  }
  signedIn(): Account {
    const { account } = this;
    if (!account) throw unauthorised();
    if (this.query('lang')) account.language = this.language;
    return account;
  }
  /** The caller, who must be the user that the path names. */
  owner(): Account {
    const account = this.signedIn();
    if (account.id !== this.path.userId) throw forbidden();
    return account;
  }

  /** All values of a query parameter that can be repeated. */
  queryList(name: string): string[] {
    const value = (this.request.query as Record<string, string | string[] | undefined>)[name];
    return [value ?? []].flat().filter(Boolean);
  }
  query = (name: string): string | undefined => this.queryList(name)[0];
  requiredQuery(name: string): string {
    const value = this.query(name);
    if (!value) throw badRequest(`The parameter "${name}" is missing.`);
    return value;
  }
  queryNumber(name: string): number | undefined {
    const value = this.query(name);
    if (value === undefined) return undefined;
    if (!Number.isFinite(Number(value))) throw badRequest(`The parameter "${name}" is no number.`);
    return Number(value);
  }
  get country() {
    return this.query('country');
  }

  /** A page of a list, asked for by plain parameters or inside the JSON of `filter`. */
  page<T>(list: readonly T[]): T[] {
    const filter = this.filter();
    const whole = (name: 'limit' | 'offset' | 'skip') => {
      const value = this.queryNumber(name) ?? filter[name];
      if (value === undefined) return undefined;
      if (!Number.isInteger(value) || value < 0) throw badRequest(`"${name}" must be a whole number from 0.`);
      return value;
    };
    const start = whole('offset') ?? whole('skip') ?? 0;
    return list.slice(start, start + Math.min(whole('limit') ?? 100, 100));
  }
  filter(): ListFilter {
    const text = this.query('filter');
    if (!text) return {};
    try {
      const filter: unknown = JSON.parse(text);
      if (isRecord(filter)) return filter;
    } catch {
      // Refused below.
    }
    throw badRequest('The parameter "filter" is no JSON object.');
  }

  get body(): Record<string, unknown> {
    if (!isRecord(this.request.body)) throw badRequest('The request needs a JSON object as its body.');
    return this.request.body;
  }
  /** A text of the body that must not be empty. */
  text(name: string): string {
    const value = this.body[name];
    if (typeof value !== 'string' || !value.trim()) throw badRequest(`"${name}" is missing.`);
    return value.trim();
  }
  optionalText(name: string): string | undefined {
    const value = this.body[name];
    if (value === undefined || value === null) return undefined;
    if (typeof value !== 'string') throw badRequest(`"${name}" must be a text.`);
    return value.trim();
  }

  /** The files of a multipart body; a form without parts has none. */
  async files(): Promise<Upload[]> {
    if (!this.request.isMultipart()) throw badRequest('The request needs a multipart form as its body.');
    const files: Upload[] = [];
    for await (const file of this.request.files()) {
      if (!/^(image\/(jpeg|png|webp|gif|heic)|video\/mp4)$/.test(file.mimetype)) {
        throw unprocessable('Only photos and videos can be sent.', 'يمكن إرسال الصور ومقاطع الفيديو فقط.');
      }
      files.push({ type: file.mimetype, data: await file.toBuffer() });
    }
    return files;
  }
}

/** The record of a list with this id. */
export function find<T extends { id: Id }>(list: readonly T[], id: Id | undefined, refusal = notFound): T {
  const found = list.find((record) => record.id === id);
  if (!found) throw refusal();
  return found;
}

/**
 * A table of routes, by method and path. What a function returns is the answer; without one the answer is an empty 204.
 */
export type Routes = Record<
  `${'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE'} ${string}`,
  (call: Call) => unknown
>;
