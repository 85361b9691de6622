import { Pressable, StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { T } from '#/components/basic';
import type { WithdrawalAccount } from '#/core/records';
import { useTranslation } from '#/i18n/use-translation';
import { Colors, quietTextColor } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';

interface WalletBankDetailCardProps {
  data: WithdrawalAccount;
  onDeletePress: () => void;
}

/** A saved bank account, and whether the marketplace has approved it. */
export function WalletBankDetailCard({ data, onDeletePress }: WalletBankDetailCardProps) {
  const t = useTranslation();
  return (
    <View style={styles.card}>
      <View style={styles.texts}>
        <T
          isPlain
          title={data.nameOnAccount}
          textStyle={[Typography.style.standardBold(), styles.besideButton]}
        />
        {/* One line of a phone holds the whole number. */}
        <T title="iban" intlType="wallet" value={data.ibanNumber ?? data.accountNumber ?? ''} size={13} />
        {data.rejectionReason ? (
          <>
            <T title="request_rejected" intlType="wallet" color={Colors.dangerRed} />
            <T title="reason" intlType="wallet" value={data.rejectionReason} color={Colors.dangerRed} />
          </>
        ) : (
          !data.verified && <T title="awaiting_approval" intlType="wallet" color={quietTextColor} />
        )}
      </View>
      <Pressable role="button" aria-label={t('delete')} style={styles.delete} onPress={onDeletePress}>
        <Ionicons name="trash-outline" size={22} color={Colors.dangerRed} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    marginBottom: 12,
    padding: 16,
    borderWidth: 1,
    borderColor: Colors.borderGrey,
    borderRadius: 12,
  },
  texts: { gap: 6 },
  besideButton: { marginEnd: 36 },
  delete: { ...Mixins.columnCenter, position: 'absolute', top: 4, end: 4, width: 44, height: 44 },
});
