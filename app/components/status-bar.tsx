import { useEffect, useSyncExternalStore } from 'react';
import { Platform, StatusBar, View, type ColorValue, type StatusBarProps } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { createListeners } from '#/platform/listeners';
import { useInFront } from './use-in-front';

interface MyStatusBarProps extends StatusBarProps {
  backgroundColor?: ColorValue;
}

/** A coloured strip behind the system's status bar. */
export function MyStatusBar({ backgroundColor, ...rest }: MyStatusBarProps) {
  return (
    <View style={{ height: StatusBar.currentHeight, backgroundColor }}>
      <SafeAreaView>
        <StatusBar {...rest} />
      </SafeAreaView>
    </View>
  );
}

/** How many of the pages and windows in front are dark up to their top. */
let darkTops = 0;
const listeners = createListeners();

function change(by: 1 | -1) {
  darkTops += by;
  // On Android, the windows above the app follow this, and the app's screens what the root navigator tells them.
  StatusBar.setBarStyle(darkTops > 0 ? 'light-content' : 'dark-content');
  listeners.tell();
}

/** The colour in which the phone draws clock, battery and signal above the screens. */
export const useStatusBarStyle = () =>
  useSyncExternalStore(listeners.add, () => (darkTops > 0 ? 'light' : 'dark'));

/** Belongs into every page and window that is dark up to its top: clock, battery and signal are white above it. */
export function LightStatusBar() {
  const isInFront = useInFront();
  useEffect(() => {
    if (!isInFront || Platform.OS === 'web') return;
    change(1);
    return () => change(-1);
  }, [isInFront]);
  return null;
}
