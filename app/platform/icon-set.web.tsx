import { Text, type TextProps } from 'react-native';
import { Asset } from 'expo-asset';

interface IconProps extends TextProps {
  name: string;
  size?: number;
  color?: string;
}

const questionMark = 63;

/**
 * Makes an icon component for browsers. An icon is a letter of an icon font, which loads when its first icon is drawn.
 * This takes the place of the package's own builder, which measures each font on hidden texts and brings code for
 * buttons and pictures along.
 */
export default function createIconSet(glyphs: Record<string, number>, family: string, font: number) {
  const address = `url(${JSON.stringify(Asset.fromModule(font).uri)})`;
  document.fonts.add(new FontFace(family, address, { display: 'block' }));
  const look = { fontFamily: family, fontWeight: 'normal', fontStyle: 'normal' } as const;
  return function Icon({ name, size = 12, color, style, ...rest }: IconProps) {
    return (
      <Text
        aria-hidden={!rest['aria-label']}
        selectable={false}
        {...rest}
        style={[{ fontSize: size, color }, style, look]}
      >
        {String.fromCodePoint(glyphs[name] ?? questionMark)}
      </Text>
    );
  };
}
