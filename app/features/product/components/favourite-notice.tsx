import { StyleSheet, View } from 'react-native';
import SimpleLineIcons from '@expo/vector-icons/SimpleLineIcons';
import { Button, T } from '#/components/basic';
import { useWindowSize } from '#/platform/window-size';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';

interface FavouriteNoticeProps {
  text: string;
  button: string;
  onPress: () => void;
}

/** Stands where favourites would be. */
export function FavouriteNotice({ text, button, onPress }: FavouriteNoticeProps) {
  const { height } = useWindowSize();
  return (
    <View style={[styles.notice, { minHeight: height * 0.75 }]}>
      <SimpleLineIcons aria-hidden name="heart" size={50} color={Colors.darkBlue} />
      <T title={text} intlType="product" size={16} textStyle={styles.text} />
      <Button title={button} buttonStyle={styles.button} titleStyle={styles.title} onPress={onPress} />
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { ...Mixins.columnCenter, gap: 24, padding: 24 },
  text: { textAlign: 'center' },
  // Grows with a long title, which half the width breaks into lines.
  button: { width: '50%', height: 'auto', minHeight: 50, paddingVertical: 10 },
  title: { textTransform: 'none' },
});
