import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { DropDownModalButton, T } from '#/components/basic';
import { closeAccountStateSelector } from '#/features/account/state/close-account-selectors';
import { useTranslation } from '#/i18n/use-translation';
import { Typography } from '#/theme/typography';
import { CloseAccountReasonModal } from './close-account-reason-modal';

/** The reason that the request will give. */
export function CloseAccountReasonSection() {
  const t = useTranslation('myaccount');
  const { reason } = useSelector(closeAccountStateSelector);
  const [isChoosing, setIsChoosing] = useState(false);
  return (
    <View style={styles.section}>
      <T
        title="please_select_the_main_reason"
        intlType="myaccount"
        textStyle={Typography.style.standardBold()}
      />
      <View style={styles.row}>
        <DropDownModalButton title={t('choose_reason')} onPress={() => setIsChoosing(true)} />
      </View>
      {reason !== '' && (
        <View style={styles.chosen}>
          <T title="selected_reason" intlType="myaccount" textStyle={Typography.style.subTextBold()} />
          <T title={reason} intlType="myaccount" />
        </View>
      )}
      <CloseAccountReasonModal visible={isChoosing} visibleFun={() => setIsChoosing(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 10, paddingHorizontal: 20 },
  // The kit's row has a margin of its own.
  row: { marginHorizontal: -10 },
  chosen: { gap: 4 },
});
