import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Button } from '#/components/basic';
import { FormErrorMessage, FormInput } from '#/components/composite';
import { navigate } from '#/core/navigation/navigation-service';
import { useSubmit } from '#/core/validation/form';
import { loginStateSelector } from '#/features/auth/state/login-selectors';
import { LoginActions } from '#/features/auth/state/login-slice';
import { LoginNameField } from './login-name-field';
import { TextLink } from './text-link';

/** The fields of a login with a password. They stand inside the form of their screen. */
export function LoginForm() {
  const dispatch = useDispatch();
  const { submit, isValid } = useSubmit();
  const { loginIsLoading, errorMessage } = useSelector(loginStateSelector);
  return (
    <View>
      <LoginNameField />
      <FormInput
        fieldName="password"
        placeholder="password"
        onSubmitEditing={loginIsLoading ? undefined : submit}
      />
      <View style={styles.forgotten}>
        <TextLink
          title="forgot_password"
          onPress={() => {
            dispatch(LoginActions.clearErrorMessage());
            navigate('Forgetpassword');
          }}
        />
      </View>
      {/* Always as high as an error text, so that one that appears does not move the button. */}
      <View style={styles.refusal}>
        {errorMessage && <FormErrorMessage errorMessage={errorMessage} size={14} />}
      </View>
      <Button title="login" disabled={!isValid || loginIsLoading} loading={loginIsLoading} onPress={submit} />
    </View>
  );
}

const styles = StyleSheet.create({
  forgotten: { alignItems: 'flex-end' },
  refusal: { minHeight: 48, justifyContent: 'center' },
});
