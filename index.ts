import '#/platform/direction';
import { createElement } from 'react';
import { registerRootComponent } from 'expo';
import { AppRegistry, Platform } from 'react-native';
import App from '#/navigation/app';
import { LatestDrawing } from '#/navigation/latest-drawing';

/**
 * Evaluates the app's module when it is first drawn. For a push message that finds no running app, Android runs this file
 * without a screen: the app would load its home then, and show that old one when the user opens it.
 */
const Root = () => createElement(LatestDrawing, null, createElement(App));

// Phones start the app by its own name. Browsers, which draw at once, and Expo's tools only know Expo's default name.
AppRegistry.registerComponent('Varko_App', () => Root);
registerRootComponent(Platform.OS === 'web' ? App : Root);
