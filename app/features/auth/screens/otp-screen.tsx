import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';
import { useRoute, type RouteProp } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import { Button, ScrolledContainer, T } from '#/components/basic';
import { FormErrorMessage, OTP } from '#/components/composite';
import type { MainRoutes } from '#/core/navigation/route-params';
import { useLeaving } from '#/core/navigation/use-leaving';
import { logMarketingEvent } from '#/device/marketing';
import { ResendCode } from '#/features/auth/components/resend-code';
import { socialSignupStateSelector } from '#/features/auth/state/oauth-selectors';
import { OAuthRegisterActions } from '#/features/auth/state/oauth-slice';
import { signupStateSelector } from '#/features/auth/state/signup-selectors';
import { SignupActions } from '#/features/auth/state/signup-slice';
import { KeyboardAwareScrollView } from '#/platform/keyboard-scroll-view';

const codeLength = 6;
/** The captcha's sheet still leaves when this screen opens, and takes the focus with it. */
const sheetGone = 600;
/** Both ways of signing up end here, each with workflows of its own. */
const roads = {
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
  const [code, setCode] = useState('');

  const cells = useRef<TextInput>(null);
  useEffect(() => {
    const timer = setTimeout(() => cells.current?.focus(), sheetGone);
    return () => clearTimeout(timer);
  }, []);

  const { send, resend } = isSocial ? roads.social : roads.phone;
  const mobileNumber = isSocial ? socialMobileNumber : mobileNumberSelected;
  const isLoading = otpIsLoading || signupIsLoading;

  useLeaving(() => {
    logMarketingEvent('Exited OTP Screen', { 'Mobile Number Used': mobileNumber });
    dispatch(SignupActions.clearOtpMessage());
  });

  return (
    <ScrolledContainer safeEdgesBottom>
      <KeyboardAwareScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <T title="sms_code" value={mobileNumber} textStyle={styles.centred} />
        <View style={styles.code}>
          <OTP ref={cells} code={code} onCodeChanged={setCode} />
        </View>
        {otpErrorMessage && <FormErrorMessage errorMessage={otpErrorMessage} />}
        {errorMessage && <FormErrorMessage errorMessage={errorMessage} />}
        <Button
          title="send"
          disabled={code.length < codeLength || isLoading}
          loading={isLoading}
          onPress={() => dispatch(send(code))}
        />
        <ResendCode question="didnt_get_sms" onToken={(token) => dispatch(resend(token))} />
      </KeyboardAwareScrollView>
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({
  content: { gap: 20, paddingHorizontal: 20 },
  centred: { textAlign: 'center' },
  code: { height: 64 },
});
