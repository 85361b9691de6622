import { StyleSheet } from 'react-native';
import type { LookupOptions } from '#/i18n/translate';
import { useTranslation } from '#/i18n/use-translation';
import { Typography } from '#/theme/typography';
import { AlertBox } from './alert-box';
import { T } from './text';

interface VarkoAlertProps {
  visible: boolean;
  visibleFun?: () => void;
  /** A key of the namespace "sell". */
  title?: string;
  /** The question, a key. */
  message?: string;
  /** The namespace of the message. The title has its own. */
  intlType?: LookupOptions['ns'];
  onNoPress?: () => void;
  onYesPress: () => void;
  /** Shows the cross that closes the box, though its name says the opposite. */
  hideCross?: boolean;
}

/** Asks before the user leaves, deletes or signs out. Closing it by a gesture answers neither yes nor no. */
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
  return (
    <AlertBox
      visible={visible}
      visibleFun={visibleFun}
      label={t(title)}
      hasCross={hideCross}
      answers={{ no: 'no', yes: 'yes' }}
      intlType="sell"
      onNo={refuse}
      onYes={onYesPress}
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
});
