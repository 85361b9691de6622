import { Pressable, StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { T } from '#/components/basic';
import type { WithdrawalAccount } from '#/core/records';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';

interface WithdrawalAccountCardProps {
  data: WithdrawalAccount;
  selectedAccount?: WithdrawalAccount | null;
  onPress: () => void;
}

/** A bank account to choose. */
export function WithdrawalAccountCard({ data, selectedAccount, onPress }: WithdrawalAccountCardProps) {
  const isSelected = selectedAccount?.id === data.id;
  return (
    <Pressable role="radio" aria-checked={isSelected} style={styles.row} onPress={onPress}>
      <View style={styles.texts}>
        <T isPlain title={data.nameOnAccount} size={16} />
        <T title="iban" intlType="wallet" value={data.ibanNumber ?? data.accountNumber ?? ''} />
      </View>
      <Ionicons
        aria-hidden
        name={isSelected ? 'checkmark-circle' : 'ellipse-outline'}
        size={26}
        color={isSelected ? Colors.primaryColor : Colors.disabledGrey}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { ...Mixins.rowBetween, gap: 12, minHeight: 64, paddingVertical: 8 },
  texts: { flexShrink: 1, gap: 4 },
});
