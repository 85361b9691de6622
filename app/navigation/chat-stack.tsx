import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { flatHeader } from '#/components/stack-options';
import { useViewerId } from '#/core/session/use-viewer-id';
import AuthStack from '#/features/auth/screens/auth-stack';
import { ChatNavHeader } from '#/features/chat/components/chat-nav-header';
import ChatsScreen from '#/features/chat/screens/chats-screen';

const Stack = createNativeStackNavigator();

const chatsHeader = {
  headerShown: true,
  headerLeft: ({ canGoBack }: { canGoBack?: boolean }) => (
    <ChatNavHeader canGoBack={canGoBack} title="chats" infoButton="chat_info" />
  ),
};

/** The chat tab. Guests log in right here and then see their conversations. */
export default function ChatStack() {
  const viewerId = useViewerId();
  return (
    <Stack.Navigator screenOptions={{ ...flatHeader, headerShown: false }}>
      {viewerId ? (
        <Stack.Screen name="ChatsScreen" component={ChatsScreen} options={chatsHeader} />
      ) : (
        <Stack.Screen name="chatAccountAuth" component={AuthStack} />
      )}
    </Stack.Navigator>
  );
}
