import { ScrollView, StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ScrolledContainer } from '#/components/basic';
import { RefreshControl } from '#/components/refresh-control';
import { navigate } from '#/core/navigation/navigation-service';
import { useSlice } from '#/core/store/use-slice';
import { KycStatus } from '#/features/wallet/components/identity/kyc-status';
import { VerifiedKyc } from '#/features/wallet/components/identity/verified-kyc';
import { kycStateSelector } from '#/features/wallet/state/kyc-selectors';
import { KYCActions, KYCReducer } from '#/features/wallet/state/kyc-slice';

/** What has become of the request that the user has sent. */
export default function KYCStatusScreen() {
  useSlice('KYC', KYCReducer);
  const dispatch = useDispatch();
  const { KYCRequest, isLoading } = useSelector(kycStateSelector);
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={{ paddingTop: 0 }}>
      <ScrollView
        contentContainerStyle={styles.content}
        refreshControl={
          <RefreshControl
            refreshing={isLoading}
            onRefresh={() => void dispatch(KYCActions.getKycRequest())}
          />
        }
      >
        {KYCRequest?.data?.verificationDate ? (
          <VerifiedKyc />
        ) : (
          <KycStatus navigateToEditKyc={() => navigate('KYCFirstScreen')} />
        )}
      </ScrollView>
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({ content: { flexGrow: 1, padding: 20 } });
