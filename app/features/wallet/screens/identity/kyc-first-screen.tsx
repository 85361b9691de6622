import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { ScrolledContainer } from '#/components/basic';
import { FooterButton } from '#/components/composite';
import { navigate } from '#/core/navigation/navigation-service';
import { useSlice } from '#/core/store/use-slice';
import { KYCDocumentVerification } from '#/features/wallet/components/identity/kyc-document-verification';
import { KYCIDTypeModal } from '#/features/wallet/components/identity/kyc-id-type-modal';
import { KYCTypeSelector } from '#/features/wallet/components/identity/kyc-type-selector';
import { kycStateSelector } from '#/features/wallet/state/kyc-selectors';
import { KYCReducer } from '#/features/wallet/state/kyc-slice';

/** Asks for an identity document. */
export default function KYCFirstScreen() {
  useSlice('KYC', KYCReducer);
  const { documentIdType, frontDocImage, backDocImage } = useSelector(kycStateSelector);
  const [isChoosing, setIsChoosing] = useState(false);
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={{ paddingTop: 0 }}>
      <ScrollView contentContainerStyle={styles.content}>
        <KYCTypeSelector toggleModal={() => setIsChoosing(true)} />
        <KYCDocumentVerification />
        <FooterButton
          title="next"
          disabled={!documentIdType || !frontDocImage?.uri || !backDocImage?.uri}
          onPress={() => navigate('KYCSecondScreen')}
        />
      </ScrollView>
      <KYCIDTypeModal visible={isChoosing} visibleFun={() => setIsChoosing(false)} />
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: 24, padding: 20, paddingBottom: 12 },
});
