export interface CalendarProps {
  /** Names the calendar for screen readers. */
  label: string;
  /** The language of the months, as "en". */
  language: string;
  /** Days are texts like "1994-05-17": a day has no time and no time zone. */
  day: string;
  /** The last day that can be chosen. */
  lastDay: string;
  onDay: (day: string) => void;
  /** Called where the calendar has a window of its own, and that was closed without a choice. */
  onDismiss: () => void;
}
