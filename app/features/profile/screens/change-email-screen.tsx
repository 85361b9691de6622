import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { Container } from '#/components/basic';
import { ChangeInfoForm } from '#/components/feature';
import { Form } from '#/core/validation/form';
import { useYup } from '#/device/hooks';
import { EditProfileActions } from '#/features/profile/state/edit-profile-slice';

const initialValues = { email: '' };

/** Takes a new e-mail address, to which a one-time code then goes. */
export default function ChangeEmail() {
  const dispatch = useDispatch();
  const { emailSchema } = useYup();
  return (
    <Container>
      <View style={styles.page}>
        <Form
          initialValues={initialValues}
          schema={emailSchema}
          onSubmit={(values) => dispatch(EditProfileActions.changeEmailRequest(values))}
        >
          <ChangeInfoForm />
        </Form>
      </View>
    </Container>
  );
}

const styles = StyleSheet.create({ page: { paddingHorizontal: 20 } });
