import { use, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { ScrolledContainer } from '#/components/basic';
import { KeyboardAwareScrollView } from '#/platform/keyboard-scroll-view';
import { moderateScale } from '#/theme/scale';

/** The body of a page on which somebody logs in. Some places show it within a tab. */
export function GuestPage({ children }: { children: ReactNode }) {
  const isInTab = use(BottomTabBarHeightContext) !== undefined;
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={styles.page}>
      <KeyboardAwareScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, isInTab && styles.aboveTabs]}
      >
        {children}
      </KeyboardAwareScrollView>
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 0 },
  content: { gap: 24, padding: 20 },
  // The tab bar lies over the foot of the page, and the sell button stands out of it.
  aboveTabs: { paddingBottom: moderateScale(90) },
});
