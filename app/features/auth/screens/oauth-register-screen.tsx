import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { ScrolledContainer } from '#/components/basic';
import { PhoneRegisterForm } from '#/components/feature';
import { useLeaving } from '#/core/navigation/use-leaving';
import { useSlice } from '#/core/store/use-slice';
import { Form } from '#/core/validation/form';
import { useYup } from '#/device/hooks';
import { CaptchaSheet } from '#/features/auth/components/captcha-sheet';
import { OAuthRegisterActions } from '#/features/auth/state/oauth-slice';
import { SignupActions, signupReducer } from '#/features/auth/state/signup-slice';
import { KeyboardAwareScrollView } from '#/platform/keyboard-scroll-view';

const initialValues = { mobileNumber: '' };

/** Asks for the mobile number of somebody whom a sign-in provider knows and the marketplace doesn't. */
export default function OAuthRegisterScreen() {
  useSlice('signup', signupReducer);
  const dispatch = useDispatch();
  const { mobileNumberSchema } = useYup();
  const [mobileNumber, setMobileNumber] = useState('');
  const [isCaptchaOpen, setIsCaptchaOpen] = useState(false);
  useLeaving(() => dispatch(SignupActions.clearErrorMessage()));
  return (
    <ScrolledContainer safeEdgesBottom>
      <KeyboardAwareScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <Form
          initialValues={initialValues}
          schema={mobileNumberSchema}
          onSubmit={(values) => {
            setMobileNumber(values.mobileNumber);
            setIsCaptchaOpen(true);
          }}
        >
          <PhoneRegisterForm social />
        </Form>
      </KeyboardAwareScrollView>
      <CaptchaSheet
        visible={isCaptchaOpen}
        visibleFun={() => setIsCaptchaOpen(false)}
        onToken={(token) => dispatch(OAuthRegisterActions.oauthMobile(mobileNumber, token))}
      />
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({ content: { paddingHorizontal: 20 } });
