import type { ListFilter, ListQuery } from '#/core/records';
import { i18n } from '#/i18n/i18n';

/** The query of a paged list: the filter as JSON text, the current language, and the country where a list has one. */
export const listQuery = (filter: ListFilter, country?: string): ListQuery => ({
  filter: JSON.stringify(filter),
  lang: i18n.language,
  country,
});
