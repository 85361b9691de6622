import { useLanguage } from '#/i18n/use-translation';
import { localDate, type DateInput } from './local-date';

/** Writes when something happened to an order, on the clocks of Kuwait, where the marketplace is. */
export function useKuwaitTime() {
  const language = useLanguage();
  const clock = language === 'ar' ? '{time}' : '{hour}:{minute-pad} {ampm}';
  return (moment: DateInput) =>
    localDate(moment, language).tz('Asia/Kuwait').format(`{date} {month-short} {year} ${clock}`);
}
