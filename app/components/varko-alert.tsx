import { StyleSheet } from 'react-native';
import type { LookupOptions } from '#/i18n/translate';
import { useTranslation } from '#/i18n/use-translation';
import { Typography } from '#/theme/typography';
import { AlertBox } from './alert-box';
import { UButton } from './button';
import { T } from './text';

interface VarkoAlertProps {
  visible: boolean;
  visibleFun?: () => void;
  /** A key of the namespace "sell". */
  title?: string;
  /** The question, a key. */
  message?: string;
  /** Of the message alone. */
  intlType?: LookupOptions['ns'];
  onNoPress?: () => void;
  onYesPress: () => void;
  /** Shows a cross, whatever its name says. */
  hideCross?: boolean;
}

/** Asks before something is left, deleted or signed out. Closing it by a gesture answers nothing. */
export function VarkoAlert({
  visible,
  visibleFun,
  title = 'warning',
  message,
  intlType,
  onNoPress,
  onYesPress,
  hideCross = false,
}: VarkoAlertProps) {
  const t = useTranslation('sell');
  const refuse = () => {
    onNoPress?.();
    visibleFun?.();
  };
  const agree = () => {
    visibleFun?.();
    onYesPress();
  };
  return (
    <AlertBox
      visible={visible}
      visibleFun={visibleFun}
      label={t(title)}
      hasCross={hideCross}
      buttons={
        <>
          <UButton outline title="no" intlType="sell" buttonStyle={styles.button} onPress={refuse} />
          <UButton title="yes" intlType="sell" buttonStyle={styles.button} onPress={agree} />
        </>
      }
    >
      <T
        role="heading"
        title={title}
        intlType="sell"
        textStyle={[Typography.style.header2(), styles.title]}
      />
      <T title={message} intlType={intlType} textStyle={[Typography.style.standardU(), styles.message]} />
    </AlertBox>
  );
}

const styles = StyleSheet.create({
  title: { textAlign: 'center', textTransform: 'capitalize' },
  message: { textAlign: 'center' },
  button: { flex: 1 },
});
