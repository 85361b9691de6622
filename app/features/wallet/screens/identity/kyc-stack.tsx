import { useLayoutEffect } from 'react';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useSelector } from 'react-redux';
import { NavHeaderLeft } from '#/components/basic';
import { flatHeader, screenLayout } from '#/components/stack-options';
import type { IdentityRoutes } from '#/core/navigation/route-params';
import { useSlice } from '#/core/store/use-slice';
import { kycStateSelector } from '#/features/wallet/state/kyc-selectors';
import { KYCReducer } from '#/features/wallet/state/kyc-slice';
import { sessionRecording } from '#/platform/session-recording';
import KYCFirstScreen from './kyc-first-screen';
import KYCSecondScreen from './kyc-second-screen';
import KYCStatusScreen from './kyc-status-screen';

const Stack = createNativeStackNavigator<IdentityRoutes>();

/**
 * The check of the user's identity. It opens with the status once there is one. Whoever opens it again while their documents
 * are on their way sees that there: at the form, they would send everything twice.
 */
export default function KycStack() {
  useSlice('KYC', KYCReducer);
  useLayoutEffect(() => sessionRecording.hide(), []);
  const { KYCRequest, submitLoading } = useSelector(kycStateSelector);
  const { submitted, verificationDate } = KYCRequest?.data ?? {};
  const hasStatus = Boolean(submitLoading || submitted || verificationDate);
  return (
    <Stack.Navigator
      screenLayout={screenLayout}
      screenOptions={{
        ...flatHeader,
        headerLeft: ({ canGoBack }) => (
          <NavHeaderLeft
            canGoBack={canGoBack}
            title="kyc_verification"
            titleStyle={{ textTransform: 'none' }}
          />
        ),
      }}
    >
      {hasStatus && <Stack.Screen name="KYCStatusScreen" component={KYCStatusScreen} />}
      <Stack.Screen name="KYCFirstScreen" component={KYCFirstScreen} />
      <Stack.Screen name="KYCSecondScreen" component={KYCSecondScreen} />
    </Stack.Navigator>
  );
}
