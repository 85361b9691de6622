import { BottomSheet } from '#/components/composite';
import { StyleSheet } from 'react-native';
import { AccountSetUp } from './account-set-up';

interface SettingUpModalProps {
  visible: boolean;
  visibleFun: () => void;
}

/** Lies over every screen until the account is complete. Only a failed save offers a way past it. */
export function SettingUpModal({ visible, visibleFun }: SettingUpModalProps) {
  return (
    <BottomSheet
      visible={visible}
      visibleFun={visibleFun}
      title="finish_setting_up"
      locked
      noSwipe
      isKeyboardAvoidView
      titleStyle={styles.title}
      modalStyle={styles.sheet}
    >
      <AccountSetUp closeModal={visibleFun} />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  title: { textTransform: 'capitalize' },
  sheet: { height: '90%' },
});
