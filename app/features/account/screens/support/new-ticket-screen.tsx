import { useEffectEvent, useLayoutEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Loader, ScrolledContainer } from '#/components/basic';
import { FailureNote } from '#/components/composite';
import { selectUserProfile } from '#/core/session/root-selectors';
import { useSlice } from '#/core/store/use-slice';
import { Form } from '#/core/validation/form';
import { useYup } from '#/device/hooks';
import { ContactUsForm, type ContactUsValues } from '#/features/account/components/support/contact-us-form';
import { contactUsStateSelector } from '#/features/account/state/contact-us-selectors';
import { ContactUsActions, contactUsReducer } from '#/features/account/state/contact-us-slice';
import {
  ContactUsRequestActions,
  newContactUsTicketReducer,
} from '#/features/account/state/new-contact-us-ticket-slice';
import { KeyboardAwareScrollView } from '#/platform/keyboard-scroll-view';

const initialValues: ContactUsValues = {
  subject: '',
  description: '',
  topic: '',
  selectedOrder: null,
  attachment: [],
};
const userProfileOf = selectUserProfile();

/** Asks the support staff something new. */
export default function NewContactUsTicket() {
  useSlice('newContactUsTicket', newContactUsTicketReducer);
  useSlice('contactUs', contactUsReducer);
  const dispatch = useDispatch();
  const { contactUsSchema } = useYup();
  const user = useSelector(userProfileOf);
  const { topics, loading, hasFailed } = useSelector(contactUsStateSelector);
  const isWithoutTopics = topics.length === 0;

  const load = () => dispatch(ContactUsActions.contactUsStartup());
  const open = useEffectEvent(() => {
    // The list of tickets has loaded topics and orders, unless an order has led here.
    if (isWithoutTopics && !loading) load();
  });
  useLayoutEffect(() => open(), []);

  const submit = ({ subject, description, topic, selectedOrder, attachment }: ContactUsValues) => {
    if (!user) return;
    dispatch(
      ContactUsRequestActions.submitContactUsRequest({
        id: user.id,
        title: subject,
        description,
        supportTopicId: topic,
        ...(selectedOrder && { orderId: selectedOrder.id }),
        ...(attachment.length > 0 && { attachments: attachment }),
      }),
    );
  };
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={{ paddingTop: 0 }}>
      {isWithoutTopics && hasFailed ? (
        <FailureNote onRetry={load} />
      ) : (
        <KeyboardAwareScrollView
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.content}
        >
          <Form initialValues={initialValues} schema={contactUsSchema} onSubmit={submit}>
            <ContactUsForm />
          </Form>
        </KeyboardAwareScrollView>
      )}
      <Loader isVisible={isWithoutTopics && loading} />
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({ content: { padding: 20 } });
