import '#/platform/direction';
import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import App from '#/navigation/app';

// Phones start the app by its own name; browsers and Expo's tools know no other than their default.
AppRegistry.registerComponent('Varko_App', () => App);
registerRootComponent(App);
