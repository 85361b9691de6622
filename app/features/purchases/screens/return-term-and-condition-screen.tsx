import { ScrollView, StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { Button, ScrolledContainer, T } from '#/components/basic';
import { navigateBack } from '#/core/navigation/navigation-service';
import { ReturnRequestActions } from '#/features/purchases/state/return-request-slice';

/** What the marketplace asks of a return. */
export default function ReturnTermAndConditionScreen() {
  const dispatch = useDispatch();
  const agree = () => {
    dispatch(ReturnRequestActions.setTermConditionAccepted());
    navigateBack();
  };
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        <T title="return_t_a_c_content" textStyle={styles.text} />
        <Button title="i_agree" onPress={agree} />
      </ScrollView>
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 0 },
  content: { gap: 32, padding: 20 },
  text: { lineHeight: 24 },
});
