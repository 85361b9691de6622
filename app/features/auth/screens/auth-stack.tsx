import { useRoute } from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { useSelector } from 'react-redux';
import { NavHeaderLeft, NavHeaderRight } from '#/components/basic';
import { flatHeader, screenLayout } from '#/components/stack-options';
import type { AuthRoutes } from '#/core/navigation/route-params';
import { selectSignOutIndicator } from '#/core/session/root-selectors';
import ForgetPasswordScreen from './forget-password-screen';
import LoginScreen from './login-screen';
import NewPasswordScreen from './new-password-screen';
import OAuthRegisterScreen from './oauth-register-screen';

const Stack = createNativeStackNavigator<AuthRoutes>();
const isSignedOut = selectSignOutIndicator();

const titled = (title: string): NativeStackNavigationOptions => ({
  headerLeft: ({ canGoBack }) => <NavHeaderLeft canGoBack={canGoBack} title={title} />,
});

/** In the chat tab there is nothing to go back to. Selling lies over the tabs, and has a button that closes it. */
const loginHeader = (mount: string): NativeStackNavigationOptions => ({
  headerLeft: () => (
    <NavHeaderLeft canGoBack={mount !== 'chatAccountAuth' && mount !== 'sellAccountAuth'} title="login" />
  ),
  headerRight: mount === 'sellAccountAuth' ? () => <NavHeaderRight icon="close" size={30} /> : undefined,
});

/** The login with its side ways, for guests. Several places of the app show it; the place decides about its header. */
export default function AuthStack() {
  const { name } = useRoute();
  const signedOut = useSelector(isSignedOut);
  return (
    <Stack.Navigator
      screenLayout={screenLayout}
      screenOptions={{ ...flatHeader, animationTypeForReplace: signedOut ? 'pop' : 'push' }}
    >
      <Stack.Screen name="Login" component={LoginScreen} options={loginHeader(name)} />
      <Stack.Screen name="AuthOAuth" component={OAuthRegisterScreen} options={titled('create_account')} />
      <Stack.Screen
        name="Forgetpassword"
        component={ForgetPasswordScreen}
        options={titled('forgot_password_h')}
      />
      <Stack.Screen name="Newpassword" component={NewPasswordScreen} options={titled('new_password')} />
    </Stack.Navigator>
  );
}
