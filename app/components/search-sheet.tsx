import { LayoutAnimation, StyleSheet, type LayoutAnimationConfig } from 'react-native';
import { BottomSheet, type BottomSheetProps } from './bottom-sheet';
import { useKeyboardShown } from './use-keyboard-shown';

const resizing: LayoutAnimationConfig = {
  duration: 300,
  update: { type: 'easeInEaseOut' },
  delete: { duration: 100, type: 'easeInEaseOut', property: 'opacity' },
};

/** A sheet for a long list with a search field above it. It grows when the keyboard takes its lower half. */
export function SearchSheet(sheet: BottomSheetProps) {
  const isTyping = useKeyboardShown(() => {
    if (sheet.visible) LayoutAnimation.configureNext(resizing);
  });
  return (
    <BottomSheet
      noSwipe
      modalStyle={{ height: isTyping ? '90%' : '65%' }}
      containerStyle={styles.content}
      {...sheet}
    />
  );
}

const styles = StyleSheet.create({ content: { flex: 1, gap: 4 } });
