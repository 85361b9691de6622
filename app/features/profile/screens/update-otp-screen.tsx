import { StyleSheet, View } from 'react-native';
import { useRoute, type RouteProp } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import { Container, Loader, T } from '#/components/basic';
import { OTP } from '#/components/composite';
import type { MainRoutes } from '#/core/navigation/route-params';
import { ResendCode } from '#/features/auth/components/resend-code';
import { editProfileStateSelector } from '#/features/profile/state/edit-profile-selectors';
import { EditProfileActions } from '#/features/profile/state/edit-profile-slice';

/** Takes the code that confirms a new e-mail address or mobile number. It goes out once it is complete. */
export default function UpdateOTPScreen() {
  const dispatch = useDispatch();
  const isEmail = useRoute<RouteProp<MainRoutes, 'OTPProfileScreen'>>().params.route === 'email';
  const { newEmail, newMobile, isLoading } = useSelector(editProfileStateSelector);
  const { changeEmailCode, changeMobileCode, resendEmailOtp, resendMobileOtp } = EditProfileActions;
  return (
    <Container>
      <View style={styles.page}>
        <T
          title={isEmail ? 'change_email_otp' : 'change_mobile_otp'}
          value={isEmail ? newEmail?.email : newMobile}
          size={16}
          textStyle={styles.centred}
        />
        <OTP
          autoFocus
          otpSubmit={(code) => dispatch(isEmail ? changeEmailCode(code) : changeMobileCode(code))}
        />
        <ResendCode
          question="didnt_get_sms"
          onToken={(token) => dispatch(isEmail ? resendEmailOtp() : resendMobileOtp(token))}
        />
      </View>
      <Loader isVisible={isLoading} />
    </Container>
  );
}

const styles = StyleSheet.create({
  page: { gap: 24, paddingHorizontal: 20 },
  centred: { textAlign: 'center' },
});
