import { useState } from 'react';
import { Keyboard, TextInput, View } from 'react-native';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { Provider } from 'react-redux';
import { UButton } from '#/components/button';
import { Container } from '#/components/container';
import { CustomErrorMessage } from '#/components/error-screen';
import { NavHeaderLeft } from '#/components/nav-header-left';
import { NavHeaderRight } from '#/components/nav-header-right';
import { ScrolledContainer } from '#/components/scrolled-container';
import { MyStatusBar } from '#/components/status-bar';
import { StoryScreen } from '#/components/story-screen';
import { T } from '#/components/text';
import { store } from '#/core/store/store';
import { Colors } from '#/theme/colors';
import { Sample } from './sample';

type Routes = { first: undefined; second: undefined; third: undefined };
const Stack = createNativeStackNavigator<Routes>();

function Form({ onNext }: { onNext: () => void }) {
  const [taps, setTaps] = useState(0);
  const tap = () => {
    Keyboard.dismiss();
    setTaps(taps + 1);
  };
  return (
    <Container containerStyle={{ paddingHorizontal: 10 }} onPress={tap}>
      <TextInput placeholder="…" style={{ borderWidth: 1, borderColor: Colors.borderGrey, padding: 10 }} />
      <T title={`${taps} taps`} isPlain />
      <UButton title="next" onPress={onNext} />
    </Container>
  );
}

function Frames() {
  return (
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ title: '', headerShadowVisible: false }}>
        <Stack.Screen
          name="first"
          options={{
            headerLeft: (props) => <NavHeaderLeft {...props} title="my_purchase" infoButton="my_purchase" />,
            headerRight: () => (
              <NavHeaderRight icon="ellipsis-vertical" size={24} label="more_options" onPress={() => {}} />
            ),
          }}
        >
          {({ navigation }) => <Form onNext={() => navigation.navigate('second')} />}
        </Stack.Screen>
        <Stack.Screen
          name="second"
          options={{
            headerLeft: (props) => (
              <NavHeaderLeft {...props} title="confirm_your_number" infoButton="condition" questionMark />
            ),
            headerRight: () => <NavHeaderRight icon="close" size={30} />,
          }}
        >
          {({ navigation }) => (
            <ScrolledContainer containerStyle={{ paddingHorizontal: 10 }} addPaddingTop>
              <UButton title="next" onPress={() => navigation.navigate('third')} />
            </ScrolledContainer>
          )}
        </Stack.Screen>
        <Stack.Screen
          name="third"
          options={{
            headerLeft: (props) => (
              <NavHeaderLeft {...props} title="faq" titleStyle={{ textTransform: 'uppercase' }} />
            ),
            headerRight: () => <NavHeaderRight title="skip" titleStyle={{ color: Colors.linkColor }} />,
          }}
        >
          {() => (
            <StoryScreen>
              <MyStatusBar backgroundColor={Colors.primaryColor} />
              <NavHeaderLeft title="close" closeButton />
            </StoryScreen>
          )}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>
  );
}

export default function FrameSection() {
  return (
    <Provider store={store}>
      <Sample name="Headers, Container, ScrolledContainer, StoryScreen">
        <View style={{ height: 320 }}>
          <Frames />
        </View>
      </Sample>
      <Sample name="ErrorScreen">
        <View style={{ height: 320 }}>
          <CustomErrorMessage />
        </View>
      </Sample>
    </Provider>
  );
}
