import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Button, T } from '#/components/basic';
import { DeliveryCheckedSVGIcon, DeliveryUncheckedSVGIcon } from '#/components/delivery-marks';
import { kycStateSelector } from '#/features/wallet/state/kyc-selectors';
import { Colors } from '#/theme/colors';
import { Typography } from '#/theme/typography';

interface StepProps {
  isDone: boolean;
  isLast?: boolean;
  children: ReactNode;
}

function Step({ isDone, isLast, children }: StepProps) {
  const Mark = isDone ? DeliveryCheckedSVGIcon : DeliveryUncheckedSVGIcon;
  return (
    <View style={styles.step}>
      <View aria-hidden style={styles.track}>
        <Mark width={24} height={24} />
        {!isLast && <View style={styles.connector} />}
      </View>
      <View style={styles.texts}>{children}</View>
    </View>
  );
}

/** How far the marketplace has come with a request that it has not granted. */
export function KycStatus({ navigateToEditKyc }: { navigateToEditKyc: () => void }) {
  const { KYCRequest, submitLoading } = useSelector(kycStateSelector);
  // Once another request is on its way, it no longer matters what has become of the last one.
  const { submitted, rejected, rejectionReason } = (!submitLoading && KYCRequest?.data) || {};
  return (
    <View>
      <T
        role="heading"
        title="status_of_kyc_request"
        intlType="wallet"
        textStyle={[Typography.style.standardBold(), styles.heading]}
      />
      <Step isDone={Boolean(submitted)}>
        {submitLoading ? (
          <T title="sending" intlType="chats" size={16} />
        ) : (
          <T title="kyc_submited" intlType="wallet" size={16} />
        )}
      </Step>
      <Step isLast isDone={false}>
        {rejected ? (
          <>
            <T title="kyc_rejected" intlType="wallet" size={16} color={Colors.dangerRed} />
            {rejectionReason && <T isPlain title={`( ${rejectionReason} )`} color={Colors.dangerRed} />}
            <Button
              title="resubmit"
              intlType="wallet"
              buttonStyle={styles.button}
              onPress={navigateToEditKyc}
            />
          </>
        ) : (
          <T title="kyc_pending" intlType="wallet" size={16} color={Colors.starGold} />
        )}
      </Step>
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { marginBottom: 20 },
  step: { flexDirection: 'row', gap: 14 },
  track: { alignItems: 'center' },
  connector: { width: 2, height: 36, marginVertical: 4, backgroundColor: Colors.verticalLineColor },
  texts: { flex: 1, gap: 8, paddingTop: 2 },
  button: { marginTop: 8 },
});
