import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { UButton, type ButtonProps } from './button';

interface FooterButtonProps extends ButtonProps {
  footerButtonStyle?: StyleProp<ViewStyle>;
}

/** A button at the bottom of a form, which keeps its size however little room the form leaves. */
export function FooterButton({ footerButtonStyle, ...button }: FooterButtonProps) {
  return (
    <View style={[styles.foot, footerButtonStyle]}>
      <UButton {...button} />
    </View>
  );
}

const styles = StyleSheet.create({ foot: { flexGrow: 1, justifyContent: 'flex-end' } });
