import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import type { LookupOptions } from '#/i18n/translate';
import { useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { UButton } from './button';
import { CustomModal } from './modal';

interface AlertBoxProps {
  visible: boolean;
  visibleFun?: () => void;
  /** A text, not a key. */
  label: string;
  hasCross: boolean;
  children: ReactNode;
  /** The texts of the two buttons, keys of the namespace `intlType`. */
  answers: { no: string; yes: string };
  intlType?: LookupOptions['ns'];
  onNo?: () => void;
  onYes: () => void;
}

/** The box in which the app asks its questions. */
export function AlertBox({
  visible,
  visibleFun,
  label,
  hasCross,
  children,
  answers,
  intlType,
  onNo,
  onYes,
}: AlertBoxProps) {
  const t = useTranslation();
  const agree = () => {
    visibleFun?.();
    onYes();
  };
  return (
    <CustomModal isVisible={visible} closing={visibleFun} aria-label={label}>
      <View style={styles.box}>
        {children}
        <View style={styles.buttons}>
          <UButton
            outline
            title={answers.no}
            intlType={intlType}
            buttonStyle={styles.button}
            onPress={onNo}
          />
          <UButton title={answers.yes} intlType={intlType} buttonStyle={styles.button} onPress={agree} />
        </View>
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
  button: { flex: 1 },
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
