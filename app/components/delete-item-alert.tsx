import { StyleSheet } from 'react-native';
import { AlertBox } from './alert-box';
import { UButton } from './button';
import { T } from './text';

interface DeleteItemAlertProps {
  visible: boolean;
  visibleFun?: () => void;
  onYesPress: () => void;
}

/** Asks before an item is deleted. */
export function DeleteItemAlert({ visible, visibleFun, onYesPress }: DeleteItemAlertProps) {
  const agree = () => {
    visibleFun?.();
    onYesPress();
  };
  return (
    <AlertBox
      visible={visible}
      visibleFun={visibleFun}
      label="Alert"
      hasCross
      buttons={
        <>
          <UButton outline title="No" buttonStyle={styles.button} onPress={visibleFun} />
          <UButton title="Yes" buttonStyle={styles.button} onPress={agree} />
        </>
      }
    >
      <T role="heading" title="Alert" size={16} textStyle={styles.text} />
      <T title="You are about to Delete this item" size={16} textStyle={styles.text} />
    </AlertBox>
  );
}

const styles = StyleSheet.create({
  text: { textAlign: 'center' },
  button: { flex: 1 },
});
