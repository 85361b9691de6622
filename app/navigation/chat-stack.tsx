import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useSelector } from 'react-redux';
import { flatHeader } from '#/components/stack-options';
import { selectUserProfile } from '#/core/session/root-selectors';
import AuthStack from '#/features/auth/screens/auth-stack';
import { ChatNavHeader } from '#/features/chat/components/chat-nav-header';
import ChatsScreen from '#/features/chat/screens/chats-screen';

const Stack = createNativeStackNavigator();
const userProfileOf = selectUserProfile();

const chatsHeader = {
  headerShown: true,
  headerLeft: ({ canGoBack }: { canGoBack?: boolean }) => (
    <ChatNavHeader canGoBack={canGoBack} title="chats" infoButton="chat_info" />
  ),
};

/** The chat tab. Guests log in right here and then see their conversations. */
export default function ChatStack() {
  const userProfile = useSelector(userProfileOf);
  return (
    <Stack.Navigator screenOptions={{ ...flatHeader, headerShown: false }}>
      {userProfile ? (
        <Stack.Screen name="ChatsScreen" component={ChatsScreen} options={chatsHeader} />
      ) : (
        <Stack.Screen name="chatAccountAuth" component={AuthStack} />
      )}
    </Stack.Navigator>
  );
}
