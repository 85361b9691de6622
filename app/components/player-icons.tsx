import type { ComponentProps } from 'react';
import Svg, { Circle, Path } from 'react-native-svg';
import { Colors } from '#/theme/colors';

type SvgProps = ComponentProps<typeof Svg>;

/** Lines of one weight on a ground of 24 by 24. */
function Drawing({ path, children, ...rest }: SvgProps & { path: string }) {
  return (
    <Svg
      width={24}
      height={24}
      viewBox="0 0 24 24"
      fill="none"
      stroke={Colors.white}
      strokeWidth={1.8}
      strokeLinecap="round"
      strokeLinejoin="round"
      {...rest}
    >
      {children}
      <Path d={path} />
    </Svg>
  );
}

export const PlayVideoSVGIcon = (props: SvgProps) => (
  <Drawing path="M10 8.2v7.6l6-3.8z" {...props}>
    <Circle cx={12} cy={12} r={10.5} />
  </Drawing>
);
export const PauseVideoSVGIcon = (props: SvgProps) => (
  <Drawing path="M9.7 8.5v7M14.3 8.5v7" {...props}>
    <Circle cx={12} cy={12} r={10.5} />
  </Drawing>
);
export const BackArrowSVGIcon = (props: SvgProps) => <Drawing path="M20 12H4.5M11 5l-7 7 7 7" {...props} />;
export const FullScreenPlayerSVGIcon = (props: SvgProps) => (
  <Drawing path="M4 9V4h5M15 4h5v5M20 15v5h-5M9 20H4v-5" {...props} />
);
export const PlaybackSpeetSVGIcon = (props: SvgProps) => (
  <Drawing path="M5.2 18.5a9.5 9.5 0 1 1 13.6 0M12 13l4-4.5" {...props}>
    <Circle cx={12} cy={13} r={1} />
  </Drawing>
);
