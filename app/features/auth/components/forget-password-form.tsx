import { useEffect } from 'react';
import { useWatch } from 'react-hook-form';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Button, T } from '#/components/basic';
import { FormErrorMessage, FormInput } from '#/components/composite';
import { useSubmit } from '#/core/validation/form';
import { dialledCountrySelector } from '#/features/auth/state/dial-code-selectors';
import forgetPasswordStateSelector from '#/features/auth/state/forget-password-selectors';
import { ForgetPasswordActions } from '#/features/auth/state/forget-password-slice';

/** Whose password is forgotten. The field stands inside the form of its screen. */
export function ForgetPasswordForm() {
  const dispatch = useDispatch();
  const { submit, isValid } = useSubmit();
  const { alpha2Code, dialCode } = useSelector(dialledCountrySelector);
  const { isLoading, errorMessage } = useSelector(forgetPasswordStateSelector);
  const isEmpty = useWatch<{ loginField: string }>({ name: 'loginField' }) === '';
  useEffect(() => {
    if (isEmpty) dispatch(ForgetPasswordActions.errorMessageClear());
  }, [dispatch, isEmpty]);
  return (
    <View>
      <FormInput
        fieldName="loginField"
        placeholder="mobile_number_email"
        keyboardType="email-address"
        countryCodeIcon={dialCode && <T title={`${alpha2Code} +${dialCode}`} isPlain />}
        onSubmitEditing={submit}
      />
      {errorMessage && <FormErrorMessage errorMessage={errorMessage} size={14} />}
      <Button
        title="submit"
        disabled={!isValid || isLoading}
        loading={isLoading}
        buttonStyle={{ marginTop: 20 }}
        onPress={submit}
      />
    </View>
  );
}
