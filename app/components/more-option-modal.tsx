import { Pressable, StyleSheet } from 'react-native';
import type { LookupOptions } from '#/i18n/translate';
import { useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { Typography } from '#/theme/typography';
import { BottomSheet } from './bottom-sheet';
import { T } from './text';

interface Option {
  /** A key of the dictionary. */
  title: string;
  onPress: () => void;
  /** It opens no other sheet, so it needn't wait for this one to go. */
  isImmediate?: boolean;
}

interface MoreOptionModalProps {
  visible: boolean;
  visibleFun?: () => void;
  options?: readonly Option[];
  intlType?: LookupOptions['ns'];
}

/**
 * How long an option waits before it acts. It often opens a sheet, and phones can't show one before this one has gone.
 */
const delay = 1000;

export function MoreOptionModal({ visible, visibleFun, options = [], intlType }: MoreOptionModalProps) {
  const t = useTranslation();
  const choose = (option: Option) => {
    visibleFun?.();
    if (option.isImmediate) option.onPress();
    else setTimeout(() => option.onPress(), delay);
  };
  return (
    <BottomSheet
      noBar
      visible={visible}
      visibleFun={visibleFun}
      aria-label={t('more_options')}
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
