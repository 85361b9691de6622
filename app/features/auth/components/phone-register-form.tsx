import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useWatch } from 'react-hook-form';
import { useDispatch, useSelector } from 'react-redux';
import { Button, T } from '#/components/basic';
import { FormErrorMessage, FormInput } from '#/components/composite';
import { yupRules } from '#/core/base/constants';
import { useSubmit } from '#/core/validation/form';
import { dialledCountrySelector } from '#/features/auth/state/dial-code-selectors';
import { loginStateSelector } from '#/features/auth/state/login-selectors';
import { socialSignupStateSelector } from '#/features/auth/state/oauth-selectors';
import { signupStateSelector } from '#/features/auth/state/signup-selectors';
import { SignupActions } from '#/features/auth/state/signup-slice';
import { PasswordRules } from './password-rules';

interface PhoneRegisterProps {
  /** The user has signed in with a provider already, and only confirms a number. */
  social?: boolean;
}

/** The fields of a sign-up by mobile number. They stand inside the form of their screen. */
export function PhoneRegister({ social = false }: PhoneRegisterProps) {
  const { submit, isValid } = useSubmit();
  const { alpha2Code, dialCode } = useSelector(dialledCountrySelector);
  const { dublicateErrorMessage, checkMobileLoader, errorMessage } = useSelector(signupStateSelector);
  const { otpIsLoading } = useSelector(socialSignupStateSelector);
  const { loginIsLoading } = useSelector(loginStateSelector);
  const isTaken = Boolean(dublicateErrorMessage);
  const isWaiting = social ? otpIsLoading : isTaken || checkMobileLoader;
  const proceed = () => {
    if (!isWaiting) submit();
  };
  return (
    <View>
      <FormInput
        fieldName="mobileNumber"
        placeholder="mobile_number"
        maxLength={yupRules.mobileNumberLength}
        leftIcon={dialCode && <T title={`${alpha2Code} +${dialCode}`} isPlain />}
      />
      {!social && (
        <>
          <NumberCheck dialCode={dialCode} />
          <NewPassword onSubmitEditing={proceed} />
        </>
      )}
      {isTaken && <FormErrorMessage errorMessage={dublicateErrorMessage} />}
      {errorMessage && <FormErrorMessage errorMessage={errorMessage} isSending={otpIsLoading} />}
      <Button
        title="continue"
        disabled={!isValid || isWaiting}
        loading={checkMobileLoader || otpIsLoading || loginIsLoading}
        buttonStyle={styles.button}
        onPress={proceed}
      />
    </View>
  );
}

/** Learns while the user types whether the number has an account already. */
function NumberCheck({ dialCode }: { dialCode?: string }) {
  const dispatch = useDispatch();
  const mobileNumber = useWatch<{ mobileNumber: string }>({ name: 'mobileNumber' });
  useEffect(() => {
    if (mobileNumber.length >= yupRules.mobileNumberLength) {
      dispatch(SignupActions.checkMobileNumber(dialCode, mobileNumber));
    }
  }, [dialCode, dispatch, mobileNumber]);
  return null;
}

/** Shows from the first touch on what the password still lacks. */
function NewPassword({ onSubmitEditing }: { onSubmitEditing: () => void }) {
  const password = useWatch<{ password: string }>({ name: 'password' });
  const [isBegun, setIsBegun] = useState(false);
  return (
    <>
      <FormInput
        fieldName="password"
        placeholder="create_password"
        autoComplete="new-password"
        onFocus={() => setIsBegun(true)}
        onSubmitEditing={onSubmitEditing}
      />
      {isBegun && <PasswordRules password={password} />}
    </>
  );
}

const styles = StyleSheet.create({
  button: { marginTop: 20 },
});
