import { useEffect, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet, View } from 'react-native';
import { useRoute, type RouteProp } from '@react-navigation/native';
import { useDispatch } from 'react-redux';
import { T } from '#/components/basic';
import { BiometricLoginButton, SocialButtonGroup } from '#/components/composite';
import { LoginForm } from '#/components/feature';
import { useKeyboardShown } from '#/components/use-keyboard-shown';
import { navigate } from '#/core/navigation/navigation-service';
import type { AuthRoutes } from '#/core/navigation/route-params';
import { useLeaving } from '#/core/navigation/use-leaving';
import { useSlice } from '#/core/store/use-slice';
import { Form } from '#/core/validation/form';
import { useYup } from '#/device/hooks';
import { CaptionedLine } from '#/features/auth/components/captioned-line';
import { GuestPage } from '#/features/auth/components/guest-page';
import { TextLink } from '#/features/auth/components/text-link';
import { LoginActions, loginReducer } from '#/features/auth/state/login-slice';

const initialValues = { loginField: '', password: '' };

/** What fades out while the user types. */
function useFade(isHidden: boolean) {
  const [opacity] = useState(() => new Animated.Value(1));
  useEffect(() => {
    const fade = Animated.timing(opacity, {
      toValue: isHidden ? 0 : 1,
      duration: 200,
      easing: Easing.linear,
      useNativeDriver: Platform.OS !== 'web',
    });
    fade.start();
    return () => fade.stop();
  }, [isHidden, opacity]);
  return opacity;
}

export default function LoginScreen() {
  useSlice('login', loginReducer);
  const dispatch = useDispatch();
  const { params } = useRoute<RouteProp<AuthRoutes, 'Login'>>();
  const myAccountLogin = params?.myAccountLogin;
  const { loginFormSchema } = useYup();
  const isTyping = useKeyboardShown();
  const opacity = useFade(isTyping);
  useLeaving(() => dispatch(LoginActions.clearErrorMessage()));
  return (
    <GuestPage>
      <Form
        initialValues={initialValues}
        schema={loginFormSchema}
        onSubmit={({ loginField, password }) =>
          dispatch(LoginActions.requestLogin(loginField, password, myAccountLogin))
        }
      >
        <LoginForm />
      </Form>
      <Animated.View style={[styles.otherWays, { opacity }]} pointerEvents={isTyping ? 'none' : 'auto'}>
        <BiometricLoginButton disabled={isTyping} param={myAccountLogin} />
        <View style={styles.newcomers}>
          <T title="new_to_varkoo" />
          <TextLink
            title="create_account"
            disabled={isTyping}
            onPress={() => navigate('Signup', { fromLoginScreen: myAccountLogin })}
          />
        </View>
        <CaptionedLine title="OR" />
        <SocialButtonGroup myAccountParam={params} />
      </Animated.View>
    </GuestPage>
  );
}

const styles = StyleSheet.create({
  otherWays: { gap: 24 },
  newcomers: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 6 },
});
