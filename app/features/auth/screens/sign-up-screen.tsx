import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRoute, type RouteProp } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import { ScrolledContainer, T } from '#/components/basic';
import { FormErrorMessage, SocialButtonGroup } from '#/components/composite';
import { PhoneRegisterForm } from '#/components/feature';
import { adjustEvent } from '#/core/base/constants';
import { navigate } from '#/core/navigation/navigation-service';
import type { MainRoutes } from '#/core/navigation/route-params';
import { useLeaving } from '#/core/navigation/use-leaving';
import { useSlice } from '#/core/store/use-slice';
import { useAdjust, useYup } from '#/device/hooks';
import { HumanForm } from '#/features/auth/components/human-form';
import { TextLink } from '#/features/auth/components/text-link';
import { loginStateSelector } from '#/features/auth/state/login-selectors';
import { loginReducer } from '#/features/auth/state/login-slice';
import { SignupActions, signupReducer } from '#/features/auth/state/signup-slice';
import { KeyboardAwareScrollView } from '#/platform/keyboard-scroll-view';

const initialValues = { mobileNumber: '', password: '' };

export default function SignUpScreen() {
  useSlice('signup', signupReducer);
  // The reason for a refused social login is kept in that slice.
  useSlice('login', loginReducer);
  const dispatch = useDispatch();
  const { params } = useRoute<RouteProp<MainRoutes, 'Signup'>>();
  const { errorMessage } = useSelector(loginStateSelector);
  const { signupFormSchema } = useYup();

  useEffect(() => {
    // The login screen below may have left a refusal of its own.
    dispatch(SignupActions.clearErrorMessage());
    useAdjust.trackEvent(adjustEvent.sign_up_start);
  }, [dispatch]);
  useLeaving(() => dispatch(SignupActions.clearErrorMessage()));

  return (
    <ScrolledContainer safeEdgesBottom containerStyle={{ paddingTop: 0 }}>
      <KeyboardAwareScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <HumanForm
          initialValues={initialValues}
          schema={signupFormSchema}
          onSubmit={({ mobileNumber, password }, token) =>
            dispatch(SignupActions.credentials(mobileNumber, password, token))
          }
        >
          <PhoneRegisterForm />
        </HumanForm>
        <View style={styles.policies}>
          <T title="privacy_policy_terms_use_signup" size={12} />
          <TextLink title="privacy_policy" size={12} onPress={() => navigate('PrivacyPolicyScreen')} />
          {/* One piece: a line must not end with the "and". */}
          <View style={styles.lastPolicy}>
            <T title="and" size={12} />
            <TextLink title="terms_of_use" size={12} onPress={() => navigate('TermsAndConditionScreen')} />
          </View>
        </View>
        {errorMessage && <FormErrorMessage errorMessage={errorMessage} />}
        <SocialButtonGroup myAccountParam={params} signup />
      </KeyboardAwareScrollView>
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({
  content: { gap: 24, padding: 20 },
  policies: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 4 },
  lastPolicy: { flexDirection: 'row', gap: 4 },
});
