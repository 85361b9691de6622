import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';
import { UImage } from './image';

interface AvatarProps {
  picture?: string | null;
  /** The user's name, whose first letter shows where there is no picture. */
  name?: string | null;
  size: number;
}

/** A user's round picture. */
export function Avatar({ picture, name, size }: AvatarProps) {
  const disc = Mixins.circle(size, Colors.primaryColor);
  return picture ? (
    <UImage source={picture} style={{ width: size, height: size, borderRadius: size / 2 }} />
  ) : (
    <View aria-hidden style={disc}>
      <Text
        allowFontScaling={false}
        style={[Typography.weights.boldU(), styles.letter, { fontSize: size * 0.42 }]}
      >
        {(Array.from(name ?? '')[0] ?? 'U').toUpperCase()}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ letter: { color: Colors.white } });
