import { expect, it } from 'vitest';
import { localDate } from './local-date';

const sunday = '2025-01-05T13:07:00.000Z';
const kuwait = (input: string, pattern: string, language: 'en' | 'ar' = 'en') =>
  localDate(input, language).tz('Asia/Kuwait').format(pattern);

it.each([
  ['{day}, {date-ordinal} {month-short}, {year}', 'Sunday, 5th Jan, 2025', 'اﻷحد, 5 يناير, 2025'],
  ['{date} {month} {year} {hour}:{minute-pad} {ampm}', '5 January 2025 4:07 pm', '5 يناير 2025 4:07 pm'],
  ['{numeric-uk} {time-24} | {time}', '05/01/2025 16:07 | 4:07pm', '05/01/2025 16:07 | 4:07pm'],
  ['numeric-uk', '05/01/2025', '05/01/2025'],
])('formats %s', (pattern, english, arabic) => {
  expect(kuwait(sunday, pattern)).toBe(english);
  expect(kuwait(sunday, pattern, 'ar')).toBe(arabic);
});

it('moves a late evening to the next day of the zone', () => {
  expect(kuwait('2024-12-31T21:00:00Z', '{date-ordinal} {month-short} {year} {time} {time-24}')).toBe(
    '1st Jan 2025 12:00am 0:00',
  );
  expect(kuwait('2025-01-22T09:00:00+03:00', '{date-ordinal} {time}')).toBe('22nd 9:00am');
});

it("shows the device's own time without a zone", () => {
  const moment = new Date(2025, 6, 13, 0, 5);
  expect(localDate(moment, 'en').format('{date-ordinal} {month-short} {time}')).toBe('13th Jul 12:05am');
  expect(localDate(moment.getTime(), 'en').format('{time-24}')).toBe('0:05');
});

it('takes an absent date as now and shows nothing for one that is none', () => {
  const year = String(new Date().getFullYear());
  for (const absent of [undefined, null, '']) expect(localDate(absent).format('{year}')).toBe(year);
  expect(localDate('soon').tz('Asia/Kuwait').format('{year}')).toBe('');
});
