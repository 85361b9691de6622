import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useFormContext } from 'react-hook-form';
import { useSelector } from 'react-redux';
import { Button, T } from '#/components/basic';
import {
  AttachedPhotos,
  FormErrorMessage,
  FormInput,
  FormModalPicker,
  FormTextArea,
} from '#/components/composite';
import { ImagePickerModal } from '#/components/feature';
import { adjustEvent } from '#/core/base/constants';
import { navigate } from '#/core/navigation/navigation-service';
import type { Id, OrderRecord, PickedMedia } from '#/core/records';
import { useSubmit } from '#/core/validation/form';
import { useAdjust, useImagePicker } from '#/device/hooks';
import { contactUsStateSelector } from '#/features/account/state/contact-us-selectors';
import { newContactUsTicketStateSelector } from '#/features/account/state/new-contact-us-ticket-selectors';
import { quietTextColor } from '#/theme/colors';
import { Typography } from '#/theme/typography';
import { TopicPicker } from './topic-picker';

export interface ContactUsValues {
  subject: string;
  description: string;
  topic: Id;
  selectedOrder: OrderRecord | null;
  attachment: PickedMedia[];
}

const mostPhotos = 5;

/** The fields of a new ticket. They stand inside the form of their screen. */
export function ContactUsForm() {
  const { topics } = useSelector(contactUsStateSelector);
  const { apiErrorMessage, isLoading, selectedOrder } = useSelector(newContactUsTicketStateSelector);
  const { submit, isValid } = useSubmit();
  const { setValue } = useFormContext<ContactUsValues>();
  const { imageSource, removeOnePhoto, ...picker } = useImagePicker([]);
  const [isPicking, setIsPicking] = useState(false);

  const handleSubmit = () => {
    useAdjust.trackEvent(adjustEvent.contact_support);
    setValue('attachment', imageSource);
    setValue('selectedOrder', selectedOrder);
    submit();
  };
  return (
    <View>
      <TopicPicker fieldName="topic" topics={topics} />
      <FormInput fieldName="subject" placeholder="subject" />
      <FormModalPicker
        title="select_order"
        selectedValue={selectedOrder?.productDetails?.title}
        disabled={isLoading}
        pickerStyle={styles.order}
        onPress={() => navigate('ContactUsSelectOrder')}
      />
      <FormTextArea fieldName="description" placeholder="description" multiline maxLength={100} />
      <T title="contact_request_info" intlType="settings" color={quietTextColor} />
      <T
        title="attachments"
        intlType="settings"
        textStyle={[Typography.style.standardBold(), styles.attachments]}
      />
      <Button
        outline
        title="add_file_here"
        intlType="settings"
        disabled={imageSource.length >= mostPhotos}
        onPress={() => setIsPicking(true)}
      />
      <AttachedPhotos photos={imageSource} onRemove={removeOnePhoto} />
      {apiErrorMessage && <FormErrorMessage errorMessage={apiErrorMessage} />}
      <Button
        title="submit"
        disabled={!isValid || isLoading}
        loading={isLoading}
        buttonStyle={styles.submit}
        onPress={handleSubmit}
      />
      <ImagePickerModal
        visible={isPicking}
        visibleFun={() => setIsPicking(false)}
        openCamera={() => void picker.takePhoto(mostPhotos)}
        openGallery={() => void picker.pickPhotos(mostPhotos)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  order: { marginBottom: 34 },
  attachments: { marginTop: 24, marginBottom: 10 },
  submit: { marginTop: 12 },
});
