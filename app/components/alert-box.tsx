import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { CustomModal } from './modal';

interface AlertBoxProps {
  visible: boolean;
  visibleFun?: () => void;
  /** A text, not a key. */
  label: string;
  hasCross: boolean;
  children: ReactNode;
  buttons: ReactNode;
}

/** What the app's questions look like. */
export function AlertBox({ visible, visibleFun, label, hasCross, children, buttons }: AlertBoxProps) {
  const t = useTranslation();
  return (
    <CustomModal isVisible={visible} closing={visibleFun} aria-label={label}>
      <View style={styles.box}>
        {children}
        <View style={styles.buttons}>{buttons}</View>
        {hasCross && (
          <Pressable
            role="button"
            aria-label={t('close')}
            hitSlop={21}
            style={styles.cross}
            onPress={visibleFun}
          >
            <Ionicons name="close" size={27} color={Colors.textColor} />
          </Pressable>
        )}
      </View>
    </CustomModal>
  );
}

const styles = StyleSheet.create({
  box: { paddingTop: 28, padding: 20, gap: 12, borderRadius: 10, backgroundColor: Colors.background },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 12 },
  cross: {
    position: 'absolute',
    top: 0,
    end: 0,
    width: 45,
    height: 45,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
