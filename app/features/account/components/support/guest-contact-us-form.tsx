import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { T } from '#/components/basic';
import { FooterButton, FormInput, FormTextArea } from '#/components/composite';
import { yupRules } from '#/core/base/constants';
import { useSubmit } from '#/core/validation/form';
import { guestContactUsStateSelector } from '#/features/account/state/guest-contact-us-selectors';
import { newContactUsTicketStateSelector } from '#/features/account/state/new-contact-us-ticket-selectors';
import { ContactUsRequestActions } from '#/features/account/state/new-contact-us-ticket-slice';
import { dialledCountrySelector } from '#/features/auth/state/dial-code-selectors';
import { Typography } from '#/theme/typography';
import { TopicPicker } from './topic-picker';

/** The fields of a guest's enquiry. They stand inside the form of their screen. */
export function GuestContactUsForm() {
  const dispatch = useDispatch();
  const { topics } = useSelector(newContactUsTicketStateSelector);
  const { isLoading } = useSelector(guestContactUsStateSelector);
  const { alpha2Code, dialCode } = useSelector(dialledCountrySelector);
  const { submit, isValid } = useSubmit();
  return (
    <>
      <FormInput fieldName="name" label="name" placeholder="name" />
      <FormInput
        fieldName="mobileNumber"
        label="mobile_number"
        placeholder="mobile_number"
        maxLength={yupRules.mobileNumberLength}
        leftIcon={dialCode && <T isPlain title={`${alpha2Code} ${dialCode}`} />}
      />
      <FormInput fieldName="email" label="email" placeholder="email" />
      <T title="select_topic" textStyle={[Typography.style.subTextLight(), styles.label]} />
      <TopicPicker
        fieldName="supportTopic"
        topics={topics}
        onMissing={() => dispatch(ContactUsRequestActions.requestCustomerSupportTopic())}
      />
      <FormTextArea
        fieldName="message"
        label="message"
        placeholder="message_placeholder"
        multiline
        numberOfLines={3}
        maxLength={400}
      />
      <FooterButton title="submit" disabled={!isValid || isLoading} loading={isLoading} onPress={submit} />
    </>
  );
}

const styles = StyleSheet.create({ label: { textTransform: 'capitalize' } });
