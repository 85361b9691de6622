import { Platform, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { moderateScale } from '#/theme/scale';
import { SafePage, type SafePageProps } from './safe-page';

interface ScrolledContainerProps extends SafePageProps {
  containerStyle?: StyleProp<ViewStyle>;
  addPaddingTop?: boolean;
}

/** The body of a screen that brings its own list or scroll view. */
export function ScrolledContainer({
  children,
  containerStyle,
  addPaddingTop,
  ...edges
}: ScrolledContainerProps) {
  return (
    <SafePage {...edges} style={styles.page}>
      <View style={[styles.body, addPaddingTop && styles.lowBody, containerStyle]}>{children}</View>
    </SafePage>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: Platform.OS === 'android' ? moderateScale(10) : 0 },
  // A list can only scroll inside a view whose height is limited.
  body: { flex: 1, paddingTop: moderateScale(20) },
  lowBody: { paddingTop: moderateScale(50) },
});
