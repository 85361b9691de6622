import Ionicons from '@expo/vector-icons/Ionicons';
import { useLanguage } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';

interface ForwardChevronProps {
  size?: number;
  color?: string;
}

/** Points to where a row leads: to the end of the line, which in Arabic is the left one. */
export const ForwardChevron = ({ size = 20, color = Colors.iconGrey }: ForwardChevronProps) => (
  <Ionicons
    aria-hidden
    name={useLanguage() === 'ar' ? 'chevron-back' : 'chevron-forward'}
    size={size}
    color={color}
  />
);
