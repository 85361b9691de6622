import type { CalendarProps } from './calendar-props';

export const hasOwnWindow = false;

/** The browser's own date field. */
export const Calendar = ({ label, language, day, lastDay, onDay }: CalendarProps) => (
  <input
    type="date"
    aria-label={label}
    lang={language}
    value={day}
    max={lastDay}
    style={look}
    // A date that is half typed is empty.
    onChange={({ target }) => target.value && onDay(target.value)}
  />
);

const look = {
  width: '100%',
  boxSizing: 'border-box',
  padding: 12,
  border: '1px solid #d3d3d3',
  borderRadius: 8,
  background: 'white',
  fontFamily: 'Rubik-Regular, sans-serif',
  fontSize: 18,
} as const;
