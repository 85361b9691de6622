import type { Language, Localised, LocalisedName } from '#/core/records';

/** A record's name in one language. Records made before there were two have only the plain one. */
export const localName = ({ name, nameI18n }: Pick<LocalisedName, 'name' | 'nameI18n'>, language: Language) =>
  nameI18n?.[language] || name;

/** A text in one language. Where it lacks that, the other one says more than nothing. */
export const localText = (text: Localised | undefined, language: Language) =>
  text?.[language] || text?.en || text?.ar || '';

/**
 * Whether a name contains what the user searches for, in capitals or not. The marketplace lacks some names in one of its
 * languages: no search finds those.
 */
export const nameContains = (name: string | null | undefined, sought: string) =>
  Boolean(name?.toLowerCase().includes(sought.toLowerCase()));
