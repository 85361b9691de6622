import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Button, Input, T } from '#/components/basic';
import { AttachedPhotos, BottomSheet, FormErrorMessage } from '#/components/composite';
import { useAnswer } from '#/components/sheet-answers';
import { adjustEvent, reportProductOptions } from '#/core/base/constants';
import type { Id } from '#/core/records';
import { useAdjust } from '#/device/attribution';
import { useImagePicker } from '#/device/use-image-picker';
import { selectUnsentReport } from '#/features/product/state/product-detail-selectors';
import { ProductDetailActions } from '#/features/product/state/product-detail-slice';
import { Colors, quietTextColor } from '#/theme/colors';
import { Typography } from '#/theme/typography';
import { ReportProductOptionButton } from './report-product-option-button';

interface ReportProductModalProps {
  visible: boolean;
  visibleFun: () => void;
  productId: Id;
  userId: Id;
}

/** Reports a product to the marketplace. What it has refused is there again when the sheet opens anew. */
export const ReportProductModal = ({ visible, visibleFun, ...report }: ReportProductModalProps) => (
  <BottomSheet
    isKeyboardAvoidView
    propagateSwipe
    visible={visible}
    visibleFun={visibleFun}
    modalStyle={styles.sheet}
    containerStyle={styles.body}
  >
    <Report {...report} close={visibleFun} />
  </BottomSheet>
);

const unsentReportOf = selectUnsentReport();

function Report({
  productId,
  userId,
  close,
}: Pick<ReportProductModalProps, 'productId' | 'userId'> & { close: () => void }) {
  const dispatch = useDispatch();
  const unsent = useSelector(unsentReportOf);
  const refused = unsent?.userId === userId && unsent.productId === productId ? unsent : undefined;
  const [reason, setReason] = useAnswer('reason', refused?.reason ?? '');
  const [comment, setComment] = useAnswer('comment', refused?.comment ?? '');
  const [error, setError] = useState('');
  const [attachments, keepAttachments] = useAnswer('attachments', refused?.attachments ?? []);
  const { imageSource, pickPhotos, removeOnePhoto } = useImagePicker(attachments);
  const keepPicked = useEffectEvent(() => keepAttachments(imageSource));
  useEffect(() => keepPicked(), [imageSource]);

  const choose = (value: string) => {
    setReason(value);
    setError('');
    Keyboard.dismiss();
  };
  const write = (text: string) => {
    setComment(text);
    setError('');
  };
  const onSubmitPress = () => {
    useAdjust.trackEvent(adjustEvent.report_product);
    if (!reason) {
      setError('Please select a reason');
    } else if (reason === 'Other' && !comment) {
      setError('Please add a comment');
    } else {
      dispatch(ProductDetailActions.reportProductRequest(userId, productId, reason, comment, imageSource));
      close();
    }
  };
  return (
    <View style={styles.body}>
      <T
        role="heading"
        title="report_product"
        intlType="product"
        textStyle={[Typography.style.header1(), styles.title]}
      />
      <T title="what_is_the_reason" intlType="product" textStyle={Typography.weights.boldU()} />
      <T
        title="this_wont_be_shared_with_them"
        intlType="product"
        color={quietTextColor}
        textStyle={styles.hint}
      />
      <ScrollView keyboardShouldPersistTaps="handled" showsVerticalScrollIndicator={false}>
        <View role="radiogroup">
          {reportProductOptions.map(({ title, value }) => (
            <ReportProductOptionButton
              key={value}
              title={title}
              intlType="product"
              selected={reason === value}
              onPress={() => choose(value)}
            />
          ))}
        </View>
        <T
          title="add_a_comment"
          intlType="product"
          textStyle={[Typography.weights.boldU(), styles.heading]}
        />
        <Input
          placeholder="add_more_details_about_your_issue"
          intlType="product"
          value={comment}
          inputContainerStyle={styles.comment}
          onChangeText={write}
        />
        <T title="attachments" intlType="settings" textStyle={[Typography.weights.boldU(), styles.heading]} />
        <Button outline title="add_file_here" intlType="settings" onPress={() => void pickPhotos(Infinity)} />
        <AttachedPhotos photos={imageSource} onRemove={removeOnePhoto} />
        {error ? <FormErrorMessage errorMessage={error} /> : null}
        <Button title="submit" buttonStyle={styles.submit} onPress={onSubmitPress} />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { height: '85%' },
  body: { flex: 1 },
  title: { marginBottom: 20, textAlign: 'center' },
  hint: { marginTop: 4 },
  heading: { marginTop: 24, marginBottom: 10 },
  comment: { paddingHorizontal: 12, borderWidth: 1, borderColor: Colors.mediumGrey, borderRadius: 5 },
  submit: { marginTop: 20, marginBottom: 8 },
});
