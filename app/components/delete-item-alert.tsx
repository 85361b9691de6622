import { StyleSheet } from 'react-native';
import { AlertBox } from './alert-box';
import { T } from './text';

interface DeleteItemAlertProps {
  visible: boolean;
  visibleFun?: () => void;
  onYesPress: () => void;
}

/** Asks before an item is deleted. */
export function DeleteItemAlert({ visible, visibleFun, onYesPress }: DeleteItemAlertProps) {
  return (
    <AlertBox
      visible={visible}
      visibleFun={visibleFun}
      label="Alert"
      hasCross
      answers={{ no: 'No', yes: 'Yes' }}
      onNo={visibleFun}
      onYes={onYesPress}
    >
      <T role="heading" title="Alert" size={16} textStyle={styles.text} />
      <T title="You are about to Delete this item" size={16} textStyle={styles.text} />
    </AlertBox>
  );
}

const styles = StyleSheet.create({
  text: { textAlign: 'center' },
});
