import type { Language, LocalisedName } from '#/core/records';

/** A record's name in one language. Records made before there were two have only the plain one. */
export const localName = ({ name, nameI18n }: Pick<LocalisedName, 'name' | 'nameI18n'>, language: Language) =>
  nameI18n?.[language] || name;
