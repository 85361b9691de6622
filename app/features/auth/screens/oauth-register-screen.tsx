import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { ScrolledContainer } from '#/components/basic';
import { PhoneRegisterForm } from '#/components/feature';
import { useLeaving } from '#/core/navigation/use-leaving';
import { useSlice } from '#/core/store/use-slice';
import { useYup } from '#/device/hooks';
import { HumanForm } from '#/features/auth/components/human-form';
import { OAuthRegisterActions } from '#/features/auth/state/oauth-slice';
import { SignupActions, signupReducer } from '#/features/auth/state/signup-slice';
import { KeyboardAwareScrollView } from '#/platform/keyboard-scroll-view';

const initialValues = { mobileNumber: '' };

/** Asks for the mobile number of somebody whom a sign-in provider knows and the marketplace doesn't. */
export default function OAuthRegisterScreen() {
  useSlice('signup', signupReducer);
  const dispatch = useDispatch();
  const { mobileNumberSchema } = useYup();
  useLeaving(() => dispatch(SignupActions.clearErrorMessage()));
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={{ paddingTop: 0 }}>
      <KeyboardAwareScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <HumanForm
          initialValues={initialValues}
          schema={mobileNumberSchema}
          onSubmit={({ mobileNumber }, token) =>
            dispatch(OAuthRegisterActions.oauthMobile(mobileNumber, token))
          }
        >
          <PhoneRegisterForm social />
        </HumanForm>
      </KeyboardAwareScrollView>
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({ content: { padding: 20 } });
