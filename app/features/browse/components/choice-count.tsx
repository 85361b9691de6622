import { CountBadge } from '#/components/count-badge';
import { Colors } from '#/theme/colors';

interface ChoiceCountProps {
  count: number;
  /** On a button of the primary colour. */
  isOnButton?: boolean;
}

/** How many things are chosen, beside the words that it counts for. */
export const ChoiceCount = ({ count, isOnButton = false }: ChoiceCountProps) => (
  <CountBadge
    count={count}
    size={20}
    color={isOnButton ? Colors.white : Colors.primaryColor}
    style={{ position: 'relative' }}
    textStyle={isOnButton && { color: Colors.primaryColor }}
  />
);
