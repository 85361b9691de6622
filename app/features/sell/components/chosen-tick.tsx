import Feather from '@expo/vector-icons/Feather';
import { Colors } from '#/theme/colors';

/** Stands at the end of each choice, and takes colour at the chosen one. */
export const ChosenTick = ({ isChosen }: { isChosen: boolean }) => (
  <Feather
    aria-hidden
    name="check-circle"
    size={20}
    color={isChosen ? Colors.primaryColor : Colors.disabledGrey}
  />
);
