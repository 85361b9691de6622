import { useEffect, useEffectEvent, useState } from 'react';
import { AppState, StyleSheet, View } from 'react-native';
import type { LookupOptions } from '#/i18n/translate';
import { useTranslation } from '#/i18n/use-translation';
import { useTold } from '#/platform/use-told';
import { Colors } from '#/theme/colors';
import { moderateScale } from '#/theme/scale';
import { Dismiss } from './message-modal';
import { CustomModal, type ModalProps } from './modal';
import { StatusAnimation } from './status-animation';
import { T } from './text';

interface SuccessModalProps extends Omit<ModalProps, 'isVisible' | 'closing' | 'children'> {
  visible: boolean;
  /** Called by every closing gesture. It should do nothing while `loading`. */
  visibleFun?: () => void;
  /** A key of the dictionary. */
  title?: string;
  /** The namespace of the title and of the failures. */
  intlType?: LookupOptions['ns'];
  loading?: boolean;
  failed?: boolean;
  /** What failed, as keys or texts of the server, in place of the title. */
  failedMessages?: readonly string[] | null;
  /** Runs once, when the screen that holds the modal first draws it, shown or not. */
  action?: () => void;
}

/** Changes each time the app comes back to the front. */
function useReturns() {
  const [returns, setReturns] = useState(0);
  useEffect(() => {
    let last = AppState.currentState;
    const subscription = AppState.addEventListener('change', (next) => {
      if (last !== 'active' && next === 'active') setReturns((count) => count + 1);
      last = next;
    });
    return () => subscription.remove();
  }, []);
  return returns;
}

/** Shows that a long submission is under way, and then how it ended. */
export function SuccessModal({
  visible,
  visibleFun,
  title,
  intlType,
  loading = false,
  failed = false,
  failedMessages,
  action,
  ...rest
}: SuccessModalProps) {
  const t = useTranslation(intlType);
  const returns = useReturns();
  const start = useEffectEvent(() => action?.());
  useEffect(() => start(), []);

  const lines = failedMessages?.length ? failedMessages : [title];
  const hasFailed = failed && !loading;
  return (
    <CustomModal
      isVisible={visible}
      closing={visibleFun}
      // While it disappears, its state is that of whatever comes next.
      aria-label={visible ? lines.map((line) => t(line)).join(' ') : undefined}
      {...rest}
    >
      <View style={[styles.box, hasFailed && styles.dismissable]}>
        {/* Plays again after a return, as nobody saw it end. */}
        <StatusAnimation key={returns} status={loading ? 'loading' : failed ? 'failure' : 'success'} />
        <Lines isShown={visible} lines={lines.map((line) => t(line))} />
        {/* A success goes by itself. A failure stays until it has been read. */}
        {hasFailed && <Dismiss onPress={visibleFun} />}
      </View>
    </CustomModal>
  );
}

function Lines({ lines, isShown }: { lines: string[]; isShown: boolean }) {
  const text = lines.join('\n');
  // A phone reads a window that opens by itself, and doesn't notice when its text changes.
  const [first] = useState(text);
  // The page can close together with the window, before the outcome is said.
  useTold(text === first ? undefined : text, isShown, text);
  return (
    <View role="status" style={styles.lines}>
      {lines.map((line, index) => (
        <T key={index} isPlain title={line} size={16} textStyle={styles.line} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { padding: 24, borderRadius: 10, backgroundColor: Colors.background },
  dismissable: { paddingBottom: 0 },
  lines: { gap: 8, marginTop: moderateScale(15) },
  line: { textAlign: 'center' },
});
