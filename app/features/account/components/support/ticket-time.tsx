import { T } from '#/components/basic';
import { useLocalDate } from '#/core/local-date';
import type { DateText } from '#/core/records';
import { quietTextColor } from '#/theme/colors';

/** When a ticket changed last: on the clocks of a named zone, or else of the device. */
export function TicketTime({ date, zone }: { date: DateText; zone?: 'Asia/Kuwait' }) {
  const changed = useLocalDate()(date);
  const shown = (zone ? changed.tz(zone) : changed).format('{numeric-uk}  |  {time}');
  return <T isDate title={shown} size={12} color={quietTextColor} />;
}
