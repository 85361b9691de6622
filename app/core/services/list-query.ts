import type { ListFilter, ListQuery } from '#/core/records';
import { i18n } from '#/i18n/i18n';

/** The query of every call whose answer holds texts in the user's language. */
export const languageQuery = () => ({ lang: i18n.language });

/** The query of a paged list: the filter as JSON text, the current language, and the country where a list has one. */
export const listQuery = (filter: ListFilter, country?: string): ListQuery => ({
  filter: JSON.stringify(filter),
  ...languageQuery(),
  country,
});
