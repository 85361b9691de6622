import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { ScrolledContainer } from '#/components/basic';
import { KeyboardAwareScrollView } from '#/platform/keyboard-scroll-view';

interface StepPageProps {
  children: ReactNode;
  /** Stays in view below what scrolls. */
  foot?: ReactNode;
  contentStyle?: StyleProp<ViewStyle>;
}

/** The page of a step that asks for more than a window shows. A tap beside the fields puts the keyboard away. */
export const StepPage = ({ children, foot, contentStyle }: StepPageProps) => (
  <ScrolledContainer safeEdgesBottom containerStyle={styles.page}>
    <KeyboardAwareScrollView
      bottomOffset={24}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[styles.content, contentStyle]}
    >
      {children}
    </KeyboardAwareScrollView>
    {foot && <View style={styles.foot}>{foot}</View>}
  </ScrolledContainer>
);

const styles = StyleSheet.create({
  page: { paddingTop: 0 },
  // The lowest button stands as high as one in the foot.
  content: { flexGrow: 1, padding: 20, paddingTop: 12, paddingBottom: 12 },
  foot: { paddingVertical: 12, paddingHorizontal: 20 },
});
