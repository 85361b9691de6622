import { StatusBar, View, type StatusBarProps } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

/** A coloured strip behind the system's status bar. */
export function MyStatusBar({ backgroundColor, ...rest }: StatusBarProps) {
  return (
    <View style={{ height: StatusBar.currentHeight, backgroundColor }}>
      <SafeAreaView>
        <StatusBar translucent backgroundColor={backgroundColor} {...rest} />
      </SafeAreaView>
    </View>
  );
}
