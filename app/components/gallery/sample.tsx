import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/theme/colors';

/** Shows a component in one of its states, under a caption. */
export function Sample({ name, children }: { name: string; children: ReactNode }) {
  return (
    <View style={styles.sample}>
      <Text style={styles.caption}>{name}</Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  sample: { marginBottom: 24 },
  caption: { fontSize: 11, color: Colors.iconGrey, marginBottom: 6, textAlign: 'left' },
});
