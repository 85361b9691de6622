import type { Language } from '#/core/records';
import { i18n } from '#/i18n/i18n';
import { useLanguage } from '#/i18n/use-translation';

const months = {
  en: 'January February March April May June July August September October November December'.split(' '),
  ar: 'يناير فبراير مارس إبريل مايو يونيو يوليو أغسطس سبتمبر أكتوبر نوفمبر ديسمبر'.split(' '),
};
const days = {
  en: 'Sunday Monday Tuesday Wednesday Thursday Friday Saturday'.split(' '),
  ar: 'اﻷحد اﻷثنين الثلاثاء اﻷربعاء الخميس الجمعة السبت'.split(' '),
};

const twoDigits = (figure: number) => String(figure).padStart(2, '0');
const hour = (wall: Date) => wall.getUTCHours() % 12 || 12;
const minute = (wall: Date) => twoDigits(wall.getUTCMinutes());
const half = (wall: Date) => (wall.getUTCHours() < 12 ? 'am' : 'pm');

function ordinal(figure: number) {
  const end = figure > 10 && figure < 14 ? 0 : figure % 10;
  return `${figure}${['th', 'st', 'nd', 'rd'][end] ?? 'th'}`;
}

/** What a pattern can hold in braces. The wall clock stands in the date's UTC fields. */
const elements: Record<string, (wall: Date, language: Language) => string | number> = {
  date: (wall) => wall.getUTCDate(),
  'date-ordinal': (wall, language) => (language === 'ar' ? wall.getUTCDate() : ordinal(wall.getUTCDate())),
  day: (wall, language) => days[language][wall.getUTCDay()],
  month: (wall, language) => months[language][wall.getUTCMonth()],
  'month-short': (wall, language) => {
    const name = months[language][wall.getUTCMonth()];
    return language === 'ar' ? name : name.slice(0, 3);
  },
  year: (wall) => wall.getUTCFullYear(),
  hour,
  'minute-pad': minute,
  ampm: half,
  time: (wall) => `${hour(wall)}:${minute(wall)}${half(wall)}`,
  'time-24': (wall) => `${wall.getUTCHours()}:${minute(wall)}`,
  'numeric-uk': (wall) =>
    `${twoDigits(wall.getUTCDate())}/${twoDigits(wall.getUTCMonth() + 1)}/${wall.getUTCFullYear()}`,
};

/** How far a zone's clocks are ahead, in minutes. Kuwait's stay the same all year, and `Intl` would be slow to say so. */
const zones = { 'Asia/Kuwait': 180 };
type Zone = keyof typeof zones;

/** A moment as clocks show it, in a named zone or the device's own. */
const wallClock = (moment: Date, zone?: Zone) =>
  new Date(moment.getTime() + (zone ? zones[zone] : -moment.getTimezoneOffset()) * 60_000);

export interface LocalDate {
  /** The same moment on the clocks of a zone. */
  tz(zone: Zone): LocalDate;
  /** Replaces `{date}`, `{month-short}` and the like; a date that can't be read gives an empty text. */
  format(pattern: string): string;
}

/** A date text, a time in milliseconds or a date; without one, the current moment. */
export type DateInput = string | number | Date | null | undefined;

const dateOf = (moment: Date, language: Language, zone?: Zone): LocalDate => ({
  tz: (other) => dateOf(moment, language, other),
  format(pattern) {
    if (Number.isNaN(moment.getTime())) return '';
    const wall = wallClock(moment, zone);
    const template = pattern === 'numeric-uk' ? '{numeric-uk}' : pattern;
    return template.replace(/{([\w-]+)}/g, (whole, name: string) =>
      Object.hasOwn(elements, name) ? String(elements[name](wall, language)) : whole,
    );
  },
});

/** A date that names its days and months in the current language. Components take `useLocalDate`. */
export const localDate = (input?: DateInput, language: Language = i18n.language) =>
  dateOf(new Date(input === undefined || input === null || input === '' ? Date.now() : input), language);

/**
 * `localDate` for components, which then follow a change of the language. They show the dates of records: one that the
 * marketplace left out gives an empty text, and not today's date.
 */
export function useLocalDate() {
  const language = useLanguage();
  return (input: DateInput) => localDate(input || NaN, language);
}
