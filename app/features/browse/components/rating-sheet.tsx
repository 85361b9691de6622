import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { Button, Input, T } from '#/components/basic';
import { BottomSheet } from '#/components/composite';
import { StarRating } from '#/components/star-rating';
import type { UnratedOrder } from '#/core/records';
import { HomeActions } from '#/features/browse/state/home-slice';
import { moderateScale } from '#/theme/scale';

interface BottomModalProps {
  visible: boolean;
  visibleFun: () => void;
  selectedOrder?: UnratedOrder;
  loading: boolean;
}

/** Rates the seller of an order: first the stars, then a few words. */
export function BottomModal({ visible, visibleFun, selectedOrder, loading }: BottomModalProps) {
  const dispatch = useDispatch();
  const [isWriting, setIsWriting] = useState(false);
  const [stars, setStars] = useState(5);
  const [comment, setComment] = useState('');
  const submit = () => {
    if (selectedOrder) dispatch(HomeActions.homeOrderRequest(selectedOrder.id, stars, comment, visibleFun));
  };
  return (
    <BottomSheet
      visible={visible}
      visibleFun={visibleFun}
      isKeyboardAvoidView
      modalStyle={styles.sheet}
      containerStyle={styles.content}
    >
      <T title={isWriting ? 'write_feedback' : 'overall_order'} size={21} textStyle={styles.title} />
      {isWriting ? (
        <Input placeholder="write_feedback_input" value={comment} onChangeText={setComment} />
      ) : (
        <StarRating rating={stars} size={37} onChange={setStars} />
      )}
      <View style={styles.buttons}>
        <Button
          outline
          title={isWriting ? 'back' : 'cancel'}
          disabled={loading}
          buttonStyle={styles.button}
          onPress={isWriting ? () => setIsWriting(false) : visibleFun}
        />
        <Button
          title={isWriting ? 'submit' : 'next'}
          disabled={loading}
          buttonStyle={styles.button}
          onPress={isWriting ? submit : () => setIsWriting(true)}
        />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  sheet: { height: moderateScale(290) },
  content: { flexGrow: 1, justifyContent: 'space-between' },
  title: { textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
