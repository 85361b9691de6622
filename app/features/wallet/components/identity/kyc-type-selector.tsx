import { Pressable, StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { useSelector } from 'react-redux';
import { T } from '#/components/basic';
import { ForwardChevron } from '#/components/forward-chevron';
import { kycStateSelector } from '#/features/wallet/state/kyc-selectors';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';

/** Shows the chosen kind of document, and opens the sheet that changes it. */
export function KYCTypeSelector({ toggleModal }: { toggleModal: () => void }) {
  const { documentIdType } = useSelector(kycStateSelector);
  return (
    <Pressable
      role="button"
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      onPress={toggleModal}
    >
      <View style={styles.texts}>
        <T title="select_id_type" intlType="wallet" textStyle={Typography.style.standardBold()} />
        {documentIdType && (
          <View style={styles.chosen}>
            <Ionicons aria-hidden name="checkmark" size={18} color={Colors.primaryColor} />
            <T title={documentIdType} intlType="wallet" />
          </View>
        )}
      </View>
      <ForwardChevron color={Colors.textColor} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    ...Mixins.rowBetween,
    gap: 12,
    minHeight: 60,
    padding: 16,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: Colors.mediumGrey,
  },
  pressed: { backgroundColor: Colors.dropOptionGrey },
  texts: { flex: 1, gap: 6 },
  chosen: { ...Mixins.rowStart, gap: 6 },
});
