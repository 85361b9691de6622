/*
 * Turns a request that cannot be met into an answer the user can read. The helpers pair a status
 * and a code with a text in two languages and return a Refusal, which the caller has to throw.
 * `in` then picks one language and builds the error record.
 */
import type { Language, Localised } from '#/core/records';

/** A call that the marketplace turns down. Its text is meant for the user. */
export class Refusal extends Error {
  constructor(
    readonly statusCode: number,
    readonly code: string,
    readonly text: Localised,
  ) {
    super(text.en);
  }

  /** The body of the answer. */
  in(language: Language) {
    // A missing translation falls back to the English text, which the constructor handed to Error
    // as `message`.
    return errorRecord(this.statusCode, this.code, this.text[language] ?? this.message);
  }
}

export const errorRecord = (statusCode: number, code: string, message: string) => ({
  error: { message, code, statusCode },
});

/**
 * Without `ar` the English text serves for both languages.
 */
export const badRequest = (en: string, ar = en) => new Refusal(400, 'BAD_REQUEST', { en, ar });
export const unprocessable = (en: string, ar: string) => new Refusal(422, 'VALIDATION_FAILED', { en, ar });
export const notFound = (en = 'There is no such record.', ar = 'لا يوجد سجل كهذا.') =>
  new Refusal(404, 'NOT_FOUND', { en, ar });
export const unauthorised = () =>
  new Refusal(401, 'AUTHORIZATION_REQUIRED', {
    en: 'Please log in to go on.',
    ar: 'يرجى تسجيل الدخول للمتابعة.',
  });
export const forbidden = () =>
  new Refusal(403, 'ACCESS_DENIED', {
    en: 'This belongs to another account.',
    ar: 'هذا يخص حساباً آخر.',
  });
