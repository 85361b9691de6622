import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type TextInputInstance } from 'react-native';
import { useRoute, type RouteProp } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import { Button, ScrolledContainer, T } from '#/components/basic';
import { FormErrorMessage, OTP } from '#/components/composite';
import type { MainRoutes } from '#/core/navigation/route-params';
import { useLeaving } from '#/core/navigation/use-leaving';
import { useViewerId } from '#/core/session/use-viewer-id';
import { logMarketingEvent } from '#/device/marketing';
import { ResendCode } from '#/features/auth/components/resend-code';
import { socialSignupStateSelector } from '#/features/auth/state/oauth-selectors';
import { OAuthRegisterActions } from '#/features/auth/state/oauth-slice';
import { signupStateSelector } from '#/features/auth/state/signup-selectors';
import { SignupActions } from '#/features/auth/state/signup-slice';
import { KeyboardAwareScrollView } from '#/platform/keyboard-scroll-view';

/** In milliseconds. The captcha's sheet still leaves when this screen opens, and would take the focus with it. */
const focusAfter = 600;
/** Both ways of signing up end here. Each has a workflow that verifies the code, and one that sends another. */
const signUps = {
  phone: { send: SignupActions.otpRequest, resend: SignupActions.resendOtp },
  social: { send: OAuthRegisterActions.oauthSendOtp, resend: OAuthRegisterActions.oauthResendOtp },
};

/** Takes the code that a message has brought to the number of a new account. */
export default function OTPScreen() {
  const dispatch = useDispatch();
  const isSocial = useRoute<RouteProp<MainRoutes, 'OTP'>>().params?.social === true;
  const { mobileNumberSelected, signupIsLoading, otpErrorMessage, errorMessage } =
    useSelector(signupStateSelector);
  const { socialMobileNumber, otpIsLoading } = useSelector(socialSignupStateSelector);
  /** The last code that was complete. It can be sent again while a digit of it is being corrected. */
  const [code, setCode] = useState('');
  // The user is signed in a moment before the app opens, and must not send the used code again.
  const isSignedUp = useViewerId() !== undefined;

  const cells = useRef<TextInputInstance>(null);
  useEffect(() => {
    // An earlier code may have been refused after its screen had closed.
    dispatch(SignupActions.clearOtpMessage());
    const timer = setTimeout(() => cells.current?.focus(), focusAfter);
    return () => clearTimeout(timer);
  }, [dispatch]);

  const { send, resend } = isSocial ? signUps.social : signUps.phone;
  const mobileNumber = isSocial ? socialMobileNumber : mobileNumberSelected;
  const isLoading = otpIsLoading || signupIsLoading || isSignedUp;

  useLeaving(() => {
    logMarketingEvent('Exited OTP Screen', { 'Mobile Number Used': mobileNumber });
    dispatch(SignupActions.clearOtpMessage());
  });

  return (
    <ScrolledContainer safeEdgesBottom containerStyle={{ paddingTop: 0 }}>
      <KeyboardAwareScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <T title="sms_code" value={mobileNumber} textStyle={styles.centred} />
        <View style={styles.code}>
          <OTP ref={cells} otpSubmit={setCode} />
        </View>
        {otpErrorMessage && <FormErrorMessage errorMessage={otpErrorMessage} isSending={isLoading} />}
        {errorMessage && <FormErrorMessage errorMessage={errorMessage} />}
        <Button
          title="send"
          disabled={code === '' || isLoading}
          loading={isLoading}
          onPress={() => dispatch(send(code))}
        />
        <ResendCode question="didnt_get_sms" onToken={(token) => dispatch(resend(token))} />
      </KeyboardAwareScrollView>
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({
  content: { gap: 20, padding: 20 },
  centred: { textAlign: 'center' },
  code: { height: 64 },
});
