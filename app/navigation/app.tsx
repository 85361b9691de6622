import { Component, lazy, Suspense, useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useFonts } from 'expo-font';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { CustomErrorMessage as ErrorScreen } from '#/components/error-screen';
import { store } from '#/core/store/store';
import { useRestored } from '#/core/store/use-slice';
import { useAdjust } from '#/device/attribution';
import { useNotifications } from '#/device/notifications/use-notifications';
import { i18n } from '#/i18n/i18n';
import { LanguageProvider } from '#/i18n/use-translation';
import { analytics } from '#/platform/analytics';
import { hideBootSplash } from '#/platform/boot-splash';
import { reportError } from '#/platform/crash-reports';
import { directionProps } from '#/platform/direction';
import { isGalleryPage } from '#/platform/gallery-page';
import { pushMessages } from '#/platform/push-messages';
import { sessionRecording } from '#/platform/session-recording';
import { columnWidth } from '#/platform/window-size';
import { Colors } from '#/theme/colors';
import { faces } from '#/theme/faces';
import { RootScreen } from './root-screen';

sessionRecording.start();
const languageFound = i18n.start();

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

/** Draws nothing until the persisted slices and the language are there: every screen reads both. */
function Gate({ children }: { children: ReactNode }) {
  const restored = useRestored();
  const [hasLanguage, setHasLanguage] = useState(false);
  useEffect(() => void languageFound.then(() => setHasLanguage(true)), []);
  return restored && hasLanguage ? children : null;
}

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

export default function App() {
  useFonts(faces);
  useServices();
  return (
    <LanguageProvider>
      <ErrorBoundary>
        <Provider store={store}>
          {/* The realtime connection of the chats stands here, above the gate. */}
          <Gate>
            <SafeAreaProvider>
              <View style={styles.column} {...directionProps}>
                {Gallery ? (
                  <Suspense>
                    <Gallery />
                  </Suspense>
                ) : (
                  <RootScreen />
                )}
              </View>
            </SafeAreaProvider>
          </Gate>
        </Provider>
      </ErrorBoundary>
    </LanguageProvider>
  );
}

const styles = StyleSheet.create({
  // A wide browser window shows a phone's width of app.
  column: {
    flex: 1,
    width: '100%',
    maxWidth: columnWidth,
    alignSelf: 'center',
    backgroundColor: Colors.background,
  },
});
