import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { ScrolledContainer } from '#/components/basic';
import type { GuestEnquiryRequest } from '#/core/records';
import { useSlice } from '#/core/store/use-slice';
import { Form } from '#/core/validation/form';
import { useYup } from '#/device/hooks';
import { GuestContactUsForm } from '#/features/account/components/support/guest-contact-us-form';
import {
  GuestContactUsActions,
  guestContactUsReducer,
} from '#/features/account/state/guest-contact-us-slice';
import {
  ContactUsRequestActions,
  newContactUsTicketReducer,
} from '#/features/account/state/new-contact-us-ticket-slice';
import { KeyboardAwareScrollView } from '#/platform/keyboard-scroll-view';

const initialValues: GuestEnquiryRequest = {
  email: '',
  name: '',
  message: '',
  mobileNumber: '',
  supportTopic: '',
  attachments: [],
};

/** A visitor's question to the support staff. */
export default function GuestContactUsEnquiry() {
  useSlice('guestContactUs', guestContactUsReducer);
  useSlice('newContactUsTicket', newContactUsTicketReducer);
  const dispatch = useDispatch();
  const { guestContactUsSchema } = useYup();
  useEffect(() => void dispatch(ContactUsRequestActions.requestCustomerSupportTopic()), [dispatch]);
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={{ paddingTop: 0 }}>
      <KeyboardAwareScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <Form
          initialValues={initialValues}
          schema={guestContactUsSchema}
          onSubmit={(values) => dispatch(GuestContactUsActions.guestEnquiryRequest(values))}
        >
          <GuestContactUsForm />
        </Form>
      </KeyboardAwareScrollView>
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({ content: { flexGrow: 1, padding: 20, paddingBottom: 12 } });
