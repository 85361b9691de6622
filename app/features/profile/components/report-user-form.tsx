import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { FooterButton, FormErrorMessage, FormTextArea } from '#/components/composite';
import { useSubmit } from '#/core/validation/form';
import { profileStateSelector } from '#/features/profile/state/profile-selectors';

/** The reason of a report. It stands inside the form of its screen. */
export function ReportUserForm({ isSent }: { isSent: boolean }) {
  const { submit } = useSubmit();
  const { isLoading, reportErrorMessage } = useSelector(profileStateSelector);
  return (
    <View style={styles.form}>
      <FormTextArea
        fieldName="reason"
        label="Reason"
        placeholder="Add more details about your issue. this will help us resolve your case more quickly."
        multiline
        numberOfLines={5}
        maxLength={400}
      />
      {reportErrorMessage && <FormErrorMessage errorMessage={reportErrorMessage} />}
      <FooterButton title="Report" disabled={isLoading || isSent} loading={isLoading} onPress={submit} />
    </View>
  );
}

const styles = StyleSheet.create({ form: { flexGrow: 1, gap: 12 } });
