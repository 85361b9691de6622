import { Component, lazy, Suspense, useEffect, useState, type ReactNode } from 'react';
import { Dimensions, StyleSheet, View } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { ErrorScreen } from '#/components/feature';
import { storageRead } from '#/core/base/storage';
import { persistor, store } from '#/core/store/store';
import { useAdjust } from '#/device/attribution';
import { useNotifications } from '#/device/notifications/use-notifications';
import { startHomeEarly } from '#/features/browse/state/early-start';
import { Socket } from '#/features/chat/components/socket';
import { keepWaiting } from '#/features/chat/state/kept-messages';
import { i18n } from '#/i18n/i18n';
import { LanguageProvider } from '#/i18n/use-translation';
import { addresses } from '#/platform/addresses';
import { analytics } from '#/platform/analytics';
import { hideBootSplash } from '#/platform/boot-splash';
import { reportError } from '#/platform/crash-reports';
import { directionProps } from '#/platform/direction';
import { useFonts } from '#/platform/fonts';
import { isGalleryPage } from '#/platform/gallery-page';
import { KeyboardProvider } from '#/platform/keyboard-scroll-view';
import { noteTouch } from '#/platform/picking';
import { pushMessages } from '#/platform/push-messages';
import { sessionRecording } from '#/platform/session-recording';
import { tellWindowSize, useWindowSize } from '#/platform/window-size';
import { Colors } from '#/theme/colors';
import { faces } from '#/theme/faces';
import { openAddress } from './links';
import { RootNavigator } from './root-navigator';
import { RootScreen } from './root-screen';

/** Modules are evaluated when something names them: the screens get ready while the servers answer. */
const prepareScreens = () => [RootNavigator];

/** Every request waits for the token, and phones open their keychain slowly. All who ask later share this reading. */
void storageRead('accessToken');

const started = Promise.all([persistor.ready, i18n.start()]).then(() => {
  const feed = startHomeEarly(store);
  prepareScreens();
  return feed;
});
sessionRecording.start();
// A link can come before there is a screen, and a phone tells of it only once.
addresses.onOpened((address) => void openAddress(address));
// Once in a run: whenever Android draws the app anew, each message would wait, and be sent, once more.
void keepWaiting(store);

const Gallery = __DEV__ && isGalleryPage ? lazy(() => import('#/components/gallery/gallery')) : null;
const splashTime = 500;

/** Whatever breaks while drawing, the user gets a page with a way back into the app. */
class ErrorBoundary extends Component<{ children: ReactNode }, { failed: boolean }> {
  override state = { failed: false };
  static getDerivedStateFromError = () => ({ failed: true });
  override componentDidCatch(error: unknown) {
    reportError(error, 'ERROR HAPPENED ON ERROR BOUNDRY');
  }
  override render() {
    return this.state.failed ? <ErrorScreen /> : this.props.children;
  }
}

/** Draws nothing until the persisted slices, the language and the fonts are there: every screen needs them. */
function Gate({ children }: { children: ReactNode }) {
  const hasFonts = useFonts(faces);
  const [isReady, setIsReady] = useState(false);
  useEffect(() => void started.then(() => setIsReady(true)), []);
  return isReady && hasFonts ? children : null;
}

/** Browsers tell the insets only after a first frame, and hardly ever have any. */
const metrics = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, ...Dimensions.get('window') },
  insets: { top: 0, bottom: 0, left: 0, right: 0 },
};

/** The services that run beside the screens. None of them holds a screen back. */
function useServices() {
  const { handleOnMessage } = useNotifications();
  useEffect(() => {
    const timer = setTimeout(hideBootSplash, splashTime);
    return () => clearTimeout(timer);
  }, []);
  useEffect(() => void analytics.enable().then(useAdjust.adjustInit, () => undefined), []);
  // One subscription for the whole run: messages must show before the first screen does, too.
  const [onMessage] = useState(() => handleOnMessage);
  useEffect(() => pushMessages.onForeground((message) => void onMessage(message)), [onMessage]);
}

/**
 * What stands behind the gate. It is a component of its own, so that its modules are evaluated when the gate opens, after
 * the first requests have gone out. Reanimated is among them.
 */
function Pages() {
  const { width } = useWindowSize();
  return (
    <SafeAreaProvider initialMetrics={metrics} onLayout={tellWindowSize}>
      <KeyboardProvider>
        <View style={[styles.column, { maxWidth: width }]} onTouchStart={noteTouch} {...directionProps}>
          {Gallery ? (
            <Suspense>
              <Gallery />
            </Suspense>
          ) : (
            <RootScreen />
          )}
        </View>
      </KeyboardProvider>
    </SafeAreaProvider>
  );
}

export default function App() {
  useServices();
  return (
    <LanguageProvider>
      <ErrorBoundary>
        <Provider store={store}>
          <Socket />
          <Gate>
            <Pages />
          </Gate>
        </Provider>
      </ErrorBoundary>
    </LanguageProvider>
  );
}

const styles = StyleSheet.create({
  column: {
    flex: 1,
    width: '100%',
    alignSelf: 'center',
    backgroundColor: Colors.background,
  },
});
