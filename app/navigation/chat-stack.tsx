import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useSelector } from 'react-redux';
import { flatHeader } from '#/components/stack-options';
import { selectUserProfile } from '#/core/session/root-selectors';
import AuthStack from '#/features/auth/screens/auth-stack';
import EmptyScreen from './screens/empty-screen';

const Stack = createNativeStackNavigator();
const userProfileOf = selectUserProfile();

/** The chat tab. Guests log in right here and then see their conversations. */
export default function ChatStack() {
  const userProfile = useSelector(userProfileOf);
  return (
    <Stack.Navigator screenOptions={{ ...flatHeader, headerShown: false }}>
      {userProfile ? (
        <Stack.Screen name="ChatsScreen">{() => <EmptyScreen tab="Chat" />}</Stack.Screen>
      ) : (
        <Stack.Screen name="chatAccountAuth" component={AuthStack} />
      )}
    </Stack.Navigator>
  );
}
