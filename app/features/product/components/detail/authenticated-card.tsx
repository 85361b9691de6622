import { StyleSheet, View } from 'react-native';
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { T } from '#/components/basic';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';

/** Tells what stands behind an item that is marked as authentic. */
export const AuthenticatedCard = () => (
  <View style={styles.card}>
    <View style={Mixins.circle(50, Colors.lightGrey)}>
      <FontAwesome aria-hidden name="diamond" size={22} color={Colors.primaryColor} />
    </View>
    <View style={styles.texts}>
      <T title="luxury" intlType="product" size={16} textStyle={Typography.weights.boldU()} />
      <T title="the_seller_has_submitted_the_receipt" intlType="product" />
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: { ...Mixins.rowStart, gap: 14, padding: 16 },
  texts: { flex: 1, gap: 4 },
});
