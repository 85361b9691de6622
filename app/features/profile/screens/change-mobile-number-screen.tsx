import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { Container } from '#/components/basic';
import { ChangeInfoForm } from '#/components/feature';
import { useYup } from '#/device/hooks';
import { HumanForm } from '#/features/auth/components/human-form';
import { EditProfileActions } from '#/features/profile/state/edit-profile-slice';

const initialValues = { mobileNumber: '' };

/** Takes a new mobile number, to which a one-time code then goes. */
export default function ChangeMobileNumberScreen() {
  const dispatch = useDispatch();
  const { mobileNumberSchema } = useYup();
  return (
    <Container>
      <View style={styles.page}>
        <HumanForm
          initialValues={initialValues}
          schema={mobileNumberSchema}
          onSubmit={({ mobileNumber }, token) =>
            dispatch(EditProfileActions.changeMobileRequest(mobileNumber, token))
          }
        >
          <ChangeInfoForm mobile />
        </HumanForm>
      </View>
    </Container>
  );
}

const styles = StyleSheet.create({ page: { paddingHorizontal: 20 } });
