import type { ComponentProps } from 'react';
import Ionicons from '@expo/vector-icons/Ionicons';
import { Colors } from '#/theme/colors';

type IconProps = Omit<ComponentProps<typeof Ionicons>, 'name'>;

export const HeartRedSVGIcon = (props: IconProps) => (
  <Ionicons aria-hidden size={20} color={Colors.dangerRed} {...props} name="heart" />
);
export const HeartGreySVGIcon = (props: IconProps) => (
  <Ionicons aria-hidden size={20} color={Colors.iconGrey} {...props} name="heart-outline" />
);
export const HeartWhiteSVGIcon = (props: IconProps) => (
  <Ionicons aria-hidden size={20} color={Colors.white} {...props} name="heart" />
);
