import { Pressable, StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import type { LookupOptions } from '#/i18n/translate';
import { useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { VarkooDivider } from './divider';
import { CustomModal } from './modal';
import { StatusAnimation } from './status-animation';
import { T } from './text';

interface MessageModalProps {
  visible: boolean;
  visibleFun?: () => void;
  /** A key of the dictionary, or a server's text. */
  message?: string | null;
  intlType?: LookupOptions['ns'];
  /** "Success" or "Error". Any other type is information. */
  type?: string | null;
}

/** Closes a message, at its foot. */
export const Dismiss = ({ onPress }: { onPress?: () => void }) => (
  <>
    <VarkooDivider small marginStyle={styles.divider} />
    <Pressable role="button" style={styles.dismiss} onPress={onPress}>
      <T title="dismiss" size={16} color={Colors.primaryColor} />
    </Pressable>
  </>
);

/** Shows the message that a screen keeps in its slice. */
export function MessageModal({ visible, visibleFun, message, intlType, type }: MessageModalProps) {
  const t = useTranslation(intlType);
  return (
    <CustomModal isVisible={visible} closing={visibleFun} aria-label={t(message ?? undefined)}>
      <View style={styles.box}>
        {type === 'Success' ? (
          <StatusAnimation status="success" />
        ) : (
          type !== 'Error' && (
            <Ionicons
              aria-hidden
              name="information-circle"
              size={40}
              color={Colors.primaryColor}
              style={styles.icon}
            />
          )
        )}
        <T title={message} intlType={intlType} size={16} textStyle={styles.message} />
        <Dismiss onPress={visibleFun} />
      </View>
    </CustomModal>
  );
}

const styles = StyleSheet.create({
  box: { paddingTop: 24, paddingHorizontal: 20, borderRadius: 20, backgroundColor: Colors.background },
  icon: { alignSelf: 'center' },
  message: { marginTop: 8, textAlign: 'center' },
  divider: { marginTop: 20, marginBottom: 0 },
  dismiss: { alignItems: 'center', justifyContent: 'center', minHeight: 52 },
});
