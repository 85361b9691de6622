import '#/platform/direction';
import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import App from '#/navigation/app';

// Phones start the app by its own name. Browsers and Expo's tools only know Expo's default name.
AppRegistry.registerComponent('Varko_App', () => App);
registerRootComponent(App);
