import { Text, type TextProps } from 'react-native';
import { Asset } from 'expo-asset';

interface IconProps extends TextProps {
  name: string;
  size?: number;
  color?: string;
}

const questionMark = 63;

/**
 * Icons as browsers need them: a letter of a font that loads with the first of them. The package's own builder tries
 * each font out on hidden texts, and brings buttons and pictures along.
 */
export default function createIconSet(glyphs: Record<string, number>, family: string, font: number) {
  const address = `url(${JSON.stringify(Asset.fromModule(font).uri)})`;
  document.fonts.add(new FontFace(family, address, { display: 'block' }));
  const look = { fontFamily: family, fontWeight: 'normal', fontStyle: 'normal' } as const;
  return function Icon({ name, size = 12, color, style, ...rest }: IconProps) {
    return (
      <Text selectable={false} {...rest} style={[{ fontSize: size, color }, style, look]}>
        {String.fromCodePoint(glyphs[name] ?? questionMark)}
      </Text>
    );
  };
}
