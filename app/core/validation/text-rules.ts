import { object, ref, string, type StringSchema } from 'yup';
import type { Matcher } from '#/core/base/patterns';
import { isPhoneNumber } from './phone-number';

/**
 * The message of a failed rule: a key of the "validation" dictionary, and the figure for its {{value}}. yup takes a
 * type as a message, but no interface.
 */
export type ValidationMessage = { text: string; value?: number };
/** A message can be the key alone. */
export type RuleMessage = ValidationMessage | string;

/** A chain of rules for one text. A field without a value is `undefined`. */
export type TextRules = StringSchema<string | undefined>;
export type Rule = (chain: TextRules) => TextRules;

const judge =
  (name: string, message: RuleMessage, test: (value: string | undefined) => boolean): Rule =>
  (chain) =>
    chain.test({ name, message, test });

/**
 * The rules for a text, checked in the order in which a chain lists them. Only `required`, `or` and `phone` refuse a
 * field without a value.
 */
export const rules = {
  /** Not yup's own `required`, which would be checked before all other rules. */
  required: (message: RuleMessage) => judge('required', message, Boolean),
  min:
    (length: number, message: RuleMessage): Rule =>
    (chain) =>
      chain.min(length, message),
  max:
    (length: number, message: RuleMessage): Rule =>
    (chain) =>
      chain.max(length, message),
  matches: (pattern: Matcher, message: RuleMessage) =>
    judge('matches', message, (value) => value === undefined || pattern.test(value)),
  email:
    (message: RuleMessage): Rule =>
    (chain) =>
      chain.email(message),
  /** Checked before all other rules. If it fails, they are not checked. */
  sameAs:
    (fieldName: string, message: RuleMessage): Rule =>
    (chain) =>
      chain.oneOf([ref<string>(fieldName)], message),
  /** The rules after this one ignore white space around the text. The form keeps it. */
  trim: (): Rule => (chain) => chain.trim(),
  /** One of several chains must accept the text. */
  or: (alternatives: TextRules[]) =>
    judge('or', 'login_message', (value) => {
      if (!Array.isArray(alternatives) || alternatives.length < 2) {
        throw new Error('Schemas is not correct array schema');
      }
      return alternatives.some((alternative) => alternative.isValidSync(value));
    }),
  /** The text must be a valid phone number of a country, given by its alpha-2 code. */
  phone: (country: string | undefined, message: RuleMessage) =>
    judge('phone', message, (value) => value !== undefined && isPhoneNumber(value, country)),
};

export const text = (...chain: Rule[]) => chain.reduce<TextRules>((done, rule) => rule(done), string());

/** The rule chains of a form, by field. */
export type SchemaFields = Record<string, TextRules>;
export const formSchema = (fields: SchemaFields) => object(fields);
export type FormSchema = ReturnType<typeof formSchema>;
