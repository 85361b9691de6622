import { StyleSheet, View } from 'react-native';
import { T, VarkooDivider } from '#/components/basic';
import { Colors } from '#/theme/colors';

/** A text between two short lines, which sets one way in off from another. */
export function CaptionedLine({ title }: { title: string }) {
  return (
    <View style={styles.row}>
      <VarkooDivider small marginStyle={styles.line} />
      <T title={title} color={Colors.iconGrey} />
      <VarkooDivider small marginStyle={styles.line} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12 },
  line: { width: 40, marginVertical: 0, backgroundColor: Colors.mediumGrey },
});
