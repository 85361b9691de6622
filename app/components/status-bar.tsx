import { StatusBar, View, type ColorValue, type StatusBarProps } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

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
