import { StyleSheet, View, type ActivityIndicatorProps, type StyleProp, type ViewStyle } from 'react-native';
import { Spinner } from './spinner';

interface AnimatedLoaderProps extends ActivityIndicatorProps {
  loaderStyle?: StyleProp<ViewStyle>;
}

/** A spinner at the foot of a list while its next page loads. */
export function AnimatedLoader({ loaderStyle, ...rest }: AnimatedLoaderProps) {
  return (
    <View style={[styles.holder, loaderStyle]}>
      <Spinner {...rest} />
    </View>
  );
}

const styles = StyleSheet.create({ holder: { flexGrow: 1, justifyContent: 'flex-end' } });
