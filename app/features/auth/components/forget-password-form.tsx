import { useEffect } from 'react';
import { useWatch } from 'react-hook-form';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Button } from '#/components/basic';
import { FormErrorMessage } from '#/components/composite';
import { useSubmit } from '#/core/validation/form';
import forgetPasswordStateSelector from '#/features/auth/state/forget-password-selectors';
import { ForgetPasswordActions } from '#/features/auth/state/forget-password-slice';
import { LoginNameField } from './login-name-field';

/** Whose password is forgotten. The field stands inside the form of its screen. */
export function ForgetPasswordForm() {
  const dispatch = useDispatch();
  const { submit, isValid } = useSubmit();
  const { isLoading, errorMessage } = useSelector(forgetPasswordStateSelector);
  const isEmpty = useWatch<{ loginField: string }>({ name: 'loginField' }) === '';
  useEffect(() => {
    if (isEmpty) dispatch(ForgetPasswordActions.errorMessageClear());
  }, [dispatch, isEmpty]);
  return (
    <View>
      <LoginNameField onSubmitEditing={isLoading ? undefined : submit} />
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
