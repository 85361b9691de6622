import { StyleSheet, View } from 'react-native';
import { Button, T } from '#/components/basic';
import { navigateReplace } from '#/core/navigation/navigation-service';
import { Mixins } from '#/theme/mixins';

/** Stands on a page whose link has named an order that doesn't exist, or that somebody else has made. */
export const UnknownOrder = () => (
  <View style={styles.page}>
    <T title="order_not_found" intlType="product" size={16} textStyle={styles.text} />
    <Button
      outline
      title="my_purchase"
      buttonStyle={styles.button}
      onPress={() => navigateReplace('MyPurchases')}
    />
  </View>
);

const styles = StyleSheet.create({
  page: { ...Mixins.columnCenter, flex: 1, gap: 20, padding: 24 },
  text: { textAlign: 'center' },
  button: { minWidth: 180 },
});
