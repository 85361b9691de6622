import type { Language } from '#/core/records';
import { availableLanguages, type Namespace } from './dictionaries';

/** The values for the placeholders {{value}}, {{value2}} and {{value3}}. */
export interface TextValues {
  value?: unknown;
  value2?: unknown;
  value3?: unknown;
}
export interface LookupOptions extends TextValues {
  ns?: Namespace | (string & {});
}

const placeholders = /{{(value|value2|value3)}}/g;
const asText = (value: unknown) => (value === undefined || value === null ? '' : String(value));

/**
 * The text of a key in one language. A key that the namespace doesn't have is shown as it is, and so are texts of the
 * server. Don't look up what users wrote: a product called "free" would show another text.
 */
export function translate(
  language: Language,
  key: string | number | undefined,
  { ns = 'common', ...values }: LookupOptions = {},
): string {
  const dictionaries = availableLanguages[language];
  const dictionary = Object.hasOwn(dictionaries, ns) ? dictionaries[ns as Namespace] : undefined;
  const name = asText(key);
  if (!dictionary || !Object.hasOwn(dictionary, name)) return name;
  return dictionary[name].replace(placeholders, (_, placeholder: keyof TextValues) =>
    asText(values[placeholder]),
  );
}
