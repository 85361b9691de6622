import { object, ref, string, type StringSchema } from 'yup';
import type { Matcher } from '#/core/base/patterns';
import { isPhoneNumber } from './phone-number';

/**
 * What a failed rule says: a key of the "validation" dictionary and the figure that fills its {{value}}. A type,
 * since yup takes no interface as a message.
 */
export type ValidationMessage = { text: string; value?: number };
/** A bare key is a message without a figure. */
export type RuleMessage = ValidationMessage | string;

/** A chain of rules that judge one text; `undefined` stands for a field without a value. */
export type TextRules = StringSchema<string | undefined>;
export type Rule = (chain: TextRules) => TextRules;

const judge =
  (name: string, message: RuleMessage, test: (value: string | undefined) => boolean): Rule =>
  (chain) =>
    chain.test({ name, message, test });

/**
 * The rules of a text. They judge in the order in which a chain lists them. Only `required`, `or` and `phone`
 * refuse a field without a value.
 */
export const rules = {
  /** yup's own rule of this name would judge an absent value before all others. */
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
  /** Judges before all others; where it fails, they are not asked. */
  sameAs:
    (fieldName: string, message: RuleMessage): Rule =>
    (chain) =>
      chain.oneOf([ref<string>(fieldName)], message),
  /** The rules behind it judge the text without the white space around it; the form keeps that. */
  trim: (): Rule => (chain) => chain.trim(),
  /** At least one of several chains accepts the text. */
  or: (alternatives: TextRules[]) =>
    judge('or', 'login_message', (value) => {
      if (!Array.isArray(alternatives) || alternatives.length < 2) {
        throw new Error('Schemas is not correct array schema');
      }
      return alternatives.some((alternative) => alternative.isValidSync(value));
    }),
  /** A possible and valid number of a country, given by its alpha-2 code. */
  phone: (country: string | undefined, message: RuleMessage) =>
    judge('phone', message, (value) => value !== undefined && isPhoneNumber(value, country)),
};

export const text = (...chain: Rule[]) => chain.reduce<TextRules>((done, rule) => rule(done), string());

/** The rule chains of a form, by field. */
export type SchemaFields = Record<string, TextRules>;
export const formSchema = (fields: SchemaFields) => object(fields);
export type FormSchema = ReturnType<typeof formSchema>;
