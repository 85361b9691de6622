import { Pressable, StyleSheet, View } from 'react-native';
import { T } from '#/components/basic';
import { ForwardChevron } from '#/components/forward-chevron';
import { navigate } from '#/core/navigation/navigation-service';
import { Mixins } from '#/theme/mixins';

const rows = [
  { label: 'view_history', route: 'WalletHistoryScreen' },
  { label: 'manage_payment_account', route: 'WalletPaymentAccountsScreen' },
  { label: 'kyc', route: 'WalletKYCScreen' },
  { label: 'help_and_faq', route: 'FAQScreen' },
] as const;

export const WalletNavigationList = () => (
  <View style={styles.list}>
    {rows.map(({ label, route }) => (
      <Pressable key={label} role="link" style={styles.row} onPress={() => navigate(route)}>
        <T title={label} intlType="wallet" size={16} />
        <ForwardChevron />
      </Pressable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  list: { marginTop: 12, paddingHorizontal: 20 },
  row: { ...Mixins.rowBetween, minHeight: 52 },
});
