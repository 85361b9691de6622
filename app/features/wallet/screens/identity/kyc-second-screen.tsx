import { ScrollView, StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ScrolledContainer } from '#/components/basic';
import { FooterButton } from '#/components/composite';
import { useSlice } from '#/core/store/use-slice';
import { KYCSelfieVerification } from '#/features/wallet/components/identity/kyc-selfie-verification';
import { kycStateSelector } from '#/features/wallet/state/kyc-selectors';
import { KYCActions, KYCReducer } from '#/features/wallet/state/kyc-slice';

/** Asks for a photo of the user, and sends everything. */
export default function KYCSecondScreen() {
  useSlice('KYC', KYCReducer);
  const dispatch = useDispatch();
  const { selfieImage, submitLoading } = useSelector(kycStateSelector);
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={{ paddingTop: 0 }}>
      <ScrollView contentContainerStyle={styles.content}>
        <KYCSelfieVerification />
        <FooterButton
          title="submit"
          disabled={!selfieImage?.uri || submitLoading}
          loading={submitLoading}
          onPress={() => dispatch(KYCActions.submitKycRequest())}
        />
      </ScrollView>
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({ content: { flexGrow: 1, padding: 20, paddingBottom: 12 } });
