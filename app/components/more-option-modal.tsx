import { Pressable, StyleSheet } from 'react-native';
import type { LookupOptions } from '#/i18n/translate';
import { Colors } from '#/theme/colors';
import { Typography } from '#/theme/typography';
import { BottomSheet } from './bottom-sheet';
import { T } from './text';

interface Option {
  /** A key of the dictionary. */
  title: string;
  onPress: () => void;
}

interface MoreOptionModalProps {
  visible: boolean;
  visibleFun?: () => void;
  options?: readonly Option[];
  intlType?: LookupOptions['ns'];
}

/** An option often opens a sheet, and phones can't show one before this one is gone. */
const delay = 1000;

export function MoreOptionModal({ visible, visibleFun, options = [], intlType }: MoreOptionModalProps) {
  const choose = (option: Option) => {
    visibleFun?.();
    setTimeout(() => option.onPress(), delay);
  };
  return (
    <BottomSheet
      noBar
      visible={visible}
      visibleFun={visibleFun}
      modalStyle={styles.panel}
      containerStyle={styles.rows}
    >
      {options.map((option) => (
        <Pressable key={option.title} role="button" style={styles.row} onPress={() => choose(option)}>
          <T
            title={option.title}
            intlType={intlType}
            textStyle={[Typography.style.header3(), styles.title]}
          />
        </Pressable>
      ))}
      <Pressable role="button" style={styles.row} onPress={visibleFun}>
        <T title="cancel" color={Colors.dangerRed} textStyle={[Typography.style.header3(), styles.title]} />
      </Pressable>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  panel: { backgroundColor: 'transparent' },
  rows: { gap: 8 },
  row: {
    justifyContent: 'center',
    minHeight: 54,
    padding: 12,
    borderRadius: 10,
    borderBottomWidth: 1,
    borderColor: Colors.disabledGrey,
    backgroundColor: Colors.background,
  },
  title: { textAlign: 'center', textTransform: 'capitalize' },
});
