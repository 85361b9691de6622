import type { ComponentProps } from 'react';
import Svg, { Circle, Path } from 'react-native-svg';
import { Colors } from '#/theme/colors';

type SvgProps = ComponentProps<typeof Svg>;

export const DeliveryCheckedSVGIcon = (props: SvgProps) => (
  <Svg width={24} height={24} viewBox="0 0 24 24" fill="none" {...props}>
    <Circle cx={12} cy={12} r={11} fill={Colors.primaryColor} />
    <Path
      d="M7.2 12.4l3.3 3.2 6.3-6.8"
      stroke={Colors.white}
      strokeWidth={2}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);
export const DeliveryUncheckedSVGIcon = (props: SvgProps) => (
  <Svg width={24} height={24} viewBox="0 0 24 24" fill="none" {...props}>
    <Circle cx={12} cy={12} r={10} stroke={Colors.visibleColor} strokeWidth={2} />
  </Svg>
);
