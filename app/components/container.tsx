import {
  KeyboardAvoidingView,
  Platform,
  Pressable,
  StyleSheet,
  View,
  type GestureResponderEvent,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { moderateScale } from '#/theme/scale';
import { SafePage, type SafePageProps } from './safe-page';

interface ContainerProps extends SafePageProps {
  /** The style of the page and of the view inside it, so a padding counts twice. */
  containerStyle?: StyleProp<ViewStyle>;
  /** Called by a tap beside all controls of the body. Forms put the keyboard away with it. */
  onPress?: () => void;
}

/**
 * Browsers also report a press on a text field to the views around it. If those put the keyboard away, the field would
 * lose its focus.
 */
const isOnField = ({ target }: GestureResponderEvent) =>
  /^(input|textarea|select)$/i.test((target as { tagName?: string } | null)?.tagName ?? '');

/** The body of a screen that avoids the keyboard. */
export function Container({ children, containerStyle, onPress, ...edges }: ContainerProps) {
  const press = (event: GestureResponderEvent) => {
    if (!isOnField(event)) onPress?.();
  };
  return (
    <KeyboardAvoidingView style={styles.fill} behavior={Platform.OS === 'ios' ? 'padding' : undefined}>
      <Pressable accessible={false} tabIndex={-1} style={styles.touchArea} onPress={press}>
        <SafePage {...edges} style={[styles.page, containerStyle]}>
          <View style={[styles.body, containerStyle]}>{children}</View>
        </SafePage>
      </Pressable>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  touchArea: { flex: 1, cursor: 'auto' },
  page: { paddingBottom: Platform.OS === 'android' ? 10 : 0 },
  body: { flex: 1, paddingTop: moderateScale(20) },
});
