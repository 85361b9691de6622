import { useState } from 'react';
import { Keyboard, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { useDispatch, useSelector } from 'react-redux';
import { Button, Image, Input, T } from '#/components/basic';
import { BottomSheet, FormErrorMessage } from '#/components/composite';
import { adjustEvent, reportProductOptions } from '#/core/base/constants';
import type { Id, PickedMedia } from '#/core/records';
import { useAdjust } from '#/device/attribution';
import { useImagePicker } from '#/device/use-image-picker';
import { selectUnsentReport } from '#/features/product/state/product-detail-selectors';
import { ProductDetailActions } from '#/features/product/state/product-detail-slice';
import { useTranslation } from '#/i18n/use-translation';
import { windowSize } from '#/platform/window-size';
import { Colors, quietTextColor } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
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
  <BottomSheet isKeyboardAvoidView propagateSwipe visible={visible} visibleFun={visibleFun}>
    <Report {...report} close={visibleFun} />
  </BottomSheet>
);

const unsentReportOf = selectUnsentReport();

/** The files picked so far. The picker hands over one at a time. */
function useAttachments(first: PickedMedia[] = []) {
  const { imageSource, reportProductGalleryPicker } = useImagePicker();
  const [lastPicked, setLastPicked] = useState(imageSource);
  const [attachments, setAttachments] = useState(first);
  if (imageSource !== lastPicked) {
    setLastPicked(imageSource);
    if (imageSource.uri) setAttachments([...attachments, imageSource as PickedMedia]);
  }
  return {
    attachments,
    addAttachment: () => void reportProductGalleryPicker(),
    removeAttachmentHandler: (position: number) =>
      setAttachments(attachments.filter((_, index) => index !== position)),
  };
}

function Report({
  productId,
  userId,
  close,
}: Pick<ReportProductModalProps, 'productId' | 'userId'> & { close: () => void }) {
  const dispatch = useDispatch();
  const unsent = useSelector(unsentReportOf);
  const refused = unsent?.userId === userId && unsent.productId === productId ? unsent : undefined;
  const [reason, setReason] = useState(refused?.reason ?? '');
  const [comment, setComment] = useState(refused?.comment ?? '');
  const [error, setError] = useState('');
  const { attachments, addAttachment, removeAttachmentHandler } = useAttachments(refused?.attachments);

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
      dispatch(ProductDetailActions.reportProductRequest(userId, productId, reason, comment, attachments));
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
        <Button outline title="add_file_here" intlType="settings" onPress={addAttachment} />
        <Attachments files={attachments} remove={removeAttachmentHandler} />
        {error ? <FormErrorMessage errorMessage={error} /> : null}
        <Button title="submit" buttonStyle={styles.submit} onPress={onSubmitPress} />
      </ScrollView>
    </View>
  );
}

function Attachments({ files, remove }: { files: PickedMedia[]; remove: (position: number) => void }) {
  const t = useTranslation();
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.attachments}>
      {files.map(({ uri, name }, index) => (
        <View key={index}>
          <Image source={uri} alt={name} style={styles.picture} />
          <Pressable
            role="button"
            aria-label={t('delete')}
            style={styles.removal}
            onPress={() => remove(index)}
          >
            <View style={Mixins.circle(16, Colors.black)}>
              <Ionicons name="close" size={12} color={Colors.white} />
            </View>
          </Pressable>
        </View>
      ))}
    </ScrollView>
  );
}

/** How far a cross can be pressed beside its disc. */
const reach = 12;
const styles = StyleSheet.create({
  // Makes room for the keyboard.
  body: { flexShrink: 1, height: windowSize.height * 0.8 },
  title: { marginBottom: 20, textAlign: 'center' },
  hint: { marginTop: 4 },
  heading: { marginTop: 24, marginBottom: 10 },
  comment: { paddingHorizontal: 12, borderWidth: 1, borderColor: Colors.mediumGrey, borderRadius: 5 },
  attachments: { gap: 12, paddingVertical: 12 },
  picture: { width: 80, height: 80, borderRadius: 5 },
  removal: { position: 'absolute', top: -reach, end: -reach, padding: reach },
  submit: { marginTop: 20, marginBottom: 8 },
});
