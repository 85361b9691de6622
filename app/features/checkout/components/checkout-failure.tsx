import { ScrollView, StyleSheet } from 'react-native';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { Button, T } from '#/components/basic';
import { RefreshControl } from '#/components/refresh-control';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';

interface CheckoutFailureProps {
  /** Keys of the namespace "product", or texts. */
  title: string;
  hint: string;
  /** Loads again. Pulling the page down does so too. */
  onRefresh?: () => void;
  /** Leads on where loading again is no use. */
  wayOn?: { title: string; onPress: () => void };
}

/** Stands in the place of a page on which the buyer could have paid. */
export const CheckoutFailure = ({ title, hint, onRefresh, wayOn }: CheckoutFailureProps) => (
  <ScrollView
    contentContainerStyle={styles.page}
    refreshControl={onRefresh && <RefreshControl refreshing={false} onRefresh={onRefresh} />}
  >
    <MaterialIcons aria-hidden name="cancel" size={60} color={Colors.dangerRed} />
    <T title={title} intlType="product" size={21} textStyle={styles.text} />
    <T title={hint} intlType="product" size={18} textStyle={styles.text} />
    {onRefresh && <Button outline title="try_again" buttonStyle={styles.button} onPress={onRefresh} />}
    {wayOn && <Button outline intlType="product" buttonStyle={styles.button} {...wayOn} />}
  </ScrollView>
);

const styles = StyleSheet.create({
  page: { ...Mixins.columnCenter, flexGrow: 1, gap: 12, padding: 24 },
  text: { textAlign: 'center' },
  button: { minWidth: 180, marginTop: 12 },
});
