import { Platform } from 'react-native';
import DateTimePicker from '@react-native-community/datetimepicker';
import type { CalendarProps } from './calendar-props';

/** Android shows its calendar in a window of its own, with buttons to confirm and to cancel. */
export const hasOwnWindow = Platform.OS === 'android';

/** A day at noon, since in some countries a day of summer time has no midnight. */
function dateOf(day: string) {
  const [year, month, date] = day.split('-').map(Number);
  return new Date(year, month - 1, date, 12);
}
const twoDigits = (figure: number) => String(figure).padStart(2, '0');
const dayOf = (date: Date) =>
  `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`;

/** The phone's own way to choose a day. */
export const Calendar = ({ label, language, day, lastDay, onDay, onDismiss }: CalendarProps) => (
  <DateTimePicker
    accessibilityLabel={label}
    mode="date"
    display={hasOwnWindow ? 'default' : 'spinner'}
    themeVariant="light"
    locale={language}
    value={dateOf(day)}
    maximumDate={dateOf(lastDay)}
    onValueChange={(_, date) => onDay(dayOf(date))}
    onDismiss={onDismiss}
  />
);
