import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { NavHeaderLeft } from '#/components/basic';
import { flatHeader } from '#/components/stack-options';
import MyAccountScreen from '#/features/account/screens/my-account-screen';

const Stack = createNativeStackNavigator();

/** The account tab. What its menus open lies over the tabs. */
export default function ProfileStack() {
  return (
    <Stack.Navigator screenOptions={flatHeader}>
      <Stack.Screen
        name="Myaccount"
        component={MyAccountScreen}
        options={{ headerLeft: () => <NavHeaderLeft title="my_account" /> }}
      />
    </Stack.Navigator>
  );
}
