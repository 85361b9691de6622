import { StyleSheet, View } from 'react-native';
import { FooterButton, FormErrorMessage, FormTextArea } from '#/components/composite';
import { useSubmit } from '#/core/validation/form';

interface ReportUserFormProps {
  isLoading: boolean;
  isSent: boolean;
  /** Why the report was refused. */
  errorMessage: string | null;
}

/** The reason of a report. It stands inside the form of its screen. */
export function ReportUserForm({ isLoading, isSent, errorMessage }: ReportUserFormProps) {
  const { submit } = useSubmit();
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
      {errorMessage && <FormErrorMessage errorMessage={errorMessage} />}
      <FooterButton title="Report" disabled={isLoading || isSent} loading={isLoading} onPress={submit} />
    </View>
  );
}

const styles = StyleSheet.create({ form: { flexGrow: 1, gap: 12 } });
