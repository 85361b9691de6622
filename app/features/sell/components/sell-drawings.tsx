import type { ComponentProps } from 'react';
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { Colors } from '#/theme/colors';

/** The selling flow's own drawings, each as large as its place. */

type SvgProps = ComponentProps<typeof Svg>;

const line = { strokeWidth: 3, strokeLinecap: 'round', strokeLinejoin: 'round', fill: 'none' } as const;

/** A triangle that points down. */
export const SellArrow = ({ color = Colors.primaryColor, ...rest }: SvgProps) => (
  <Svg viewBox="0 0 40 30" {...rest}>
    <Path d="M4 3h32L22.4 25.6a3 3 0 0 1-4.8 0z" fill={color} />
  </Svg>
);

export const LightBulb = ({ color = Colors.white, ...rest }: SvgProps) => (
  <Svg viewBox="0 0 24 24" {...rest}>
    <Path
      d="M12 2a7 7 0 0 0-4.2 12.6c.8.6 1.2 1.5 1.2 2.4h6c0-.9.4-1.8 1.2-2.4A7 7 0 0 0 12 2z"
      fill={color}
    />
    <Path d="M9.5 19.5h5M10.5 22h3" {...line} strokeWidth={1.8} stroke={color} />
  </Svg>
);

/** A camera in front of a picture that is still empty: tap here for the first photo. */
export const CameraDrawing = (props: SvgProps) => (
  <Svg viewBox="0 0 120 120" {...props}>
    <Circle cx={60} cy={60} r={58} fill={Colors.lightGrey} />
    <Path
      d="M30 46h14l6-9h20l6 9h14a5 5 0 0 1 5 5v32a5 5 0 0 1-5 5H30a5 5 0 0 1-5-5V51a5 5 0 0 1 5-5z"
      {...line}
      stroke={Colors.primaryColor}
      fill={Colors.white}
    />
    <Circle cx={60} cy={66} r={13} {...line} stroke={Colors.primaryColor} />
    <Circle cx={91} cy={89} r={14} fill={Colors.primaryColor} stroke={Colors.white} strokeWidth={4} />
    <Path d="M91 83v12M85 89h12" {...line} stroke={Colors.white} />
  </Svg>
);

/** A frame with a plus sign: room for another photo. */
export const AddPhotoDrawing = (props: SvgProps) => (
  <Svg viewBox="0 0 150 150" {...props}>
    <Rect
      x={1.5}
      y={1.5}
      width={147}
      height={147}
      rx={6}
      fill={Colors.dropOptionGrey}
      stroke={Colors.disabledGrey}
      strokeWidth={2}
      strokeDasharray={[8, 7]}
    />
    <Circle cx={75} cy={75} r={22} fill={Colors.primaryColor} />
    <Path d="M75 66v18M66 75h18" {...line} stroke={Colors.white} />
  </Svg>
);
