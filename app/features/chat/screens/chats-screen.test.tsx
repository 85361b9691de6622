import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, it } from 'vitest';
import { SocketActions } from '#/features/chat/state/socket-slice';
import { startApp } from '#/testing/app';
import Chats from './chats-screen';

const Stack = createNativeStackNavigator();

it('says what the counts on its tabs are', async () => {
  const { store, dispatch } = await startApp();
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="ChatsScreen" component={Chats} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  const counts = { buyingConversationCount: 2, sellingConversationCount: 0 };
  await act(() => dispatch(SocketActions.setUnreadMessageCount(counts)));
  expect(screen.getByRole('tab', { name: 'Buying 2 unread' }).textContent).toBe('Buying2');
  expect(screen.getByRole('tab', { name: 'Selling' })).toBeTruthy();
});
