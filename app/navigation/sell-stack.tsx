import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useSelector } from 'react-redux';
import { NavHeaderLeft } from '#/components/basic';
import { flatHeader } from '#/components/stack-options';
import { selectUserProfile } from '#/core/session/root-selectors';
import AuthStack from '#/features/auth/screens/auth-stack';
import EmptyScreen from './screens/empty-screen';

const Stack = createNativeStackNavigator();
const userProfileOf = selectUserProfile();

/** Selling, which lies over the tabs. Guests log in right here and go on. */
export default function SellStack() {
  const userProfile = useSelector(userProfileOf);
  return (
    <Stack.Navigator screenOptions={flatHeader}>
      {!userProfile && (
        <Stack.Screen name="sellAccountAuth" component={AuthStack} options={{ headerShown: false }} />
      )}
      <Stack.Screen
        name="CameraSellScreen"
        component={EmptyScreen}
        options={{ headerLeft: () => <NavHeaderLeft canGoBack title="sell" /> }}
      />
    </Stack.Navigator>
  );
}
