import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useFormContext, useWatch } from 'react-hook-form';
import { useDispatch, useSelector } from 'react-redux';
import { Button, Input } from '#/components/basic';
import { FormErrorMessage, FormInput, FormPicker, FormTextArea } from '#/components/composite';
import { yupRules } from '#/core/base/constants';
import { navigate } from '#/core/navigation/navigation-service';
import { selectUserProfile } from '#/core/session/root-selectors';
import { useSubmit } from '#/core/validation/form';
import { TextLink } from '#/features/auth/components/text-link';
import { editProfileStateSelector } from '#/features/profile/state/edit-profile-selectors';
import { EditProfileActions } from '#/features/profile/state/edit-profile-slice';
import { useTranslation } from '#/i18n/use-translation';
import { quietTextColor } from '#/theme/colors';
import { BirthDateField } from './birth-date-field';
import { LabelledField } from './labelled-field';

const userProfileOf = selectUserProfile();

const genders = [
  { label: 'male', value: 'male' },
  { label: 'female', value: 'female' },
  { label: 'prefer_not_to_say', value: 'prefer not to say' },
];

/** The fields of one's own profile. They stand inside the form of their screen. */
export function EditProfileForm() {
  const t = useTranslation();
  const { submit, isValid } = useSubmit();
  const { isLoading, errorMessage } = useSelector(editProfileStateSelector);
  const { email, mobileNumber } = useSelector(userProfileOf) ?? {};
  const [isGenderOpen, setIsGenderOpen] = useState(false);
  const takenName = useTakenName();
  return (
    <View style={styles.form}>
      <FormInput touched fieldName="firstName" label="first_name" placeholder="first_name" />
      <FormInput touched fieldName="lastName" label="last_name" placeholder="last_name" />
      <FormTextArea
        fieldName="bio"
        label="biography"
        placeholder="biography_placeholder"
        multiline
        maxLength={400}
      />
      <UserNameField takenName={takenName} />
      {/* These two change by a code of their own, so they show what the account has. */}
      <Input
        touched={false}
        label="email"
        placeholder="email"
        value={email ?? ''}
        editable={false}
        rightIcon={
          <TextLink title="change" disabled={isLoading} onPress={() => navigate('ChangeEmailScreen')} />
        }
      />
      <Input
        touched={false}
        label="mobile_number"
        placeholder="mobile_number"
        value={(mobileNumber ?? '').replace(/\D/g, '').slice(0, yupRules.mobileNumberLength)}
        editable={false}
        rightIcon={
          <TextLink
            title="change"
            disabled={isLoading}
            onPress={() => navigate('ChangeMobileNumberScreen')}
          />
        }
      />
      <LabelledField label="gender">
        <FormPicker
          fieldName="gender"
          placeholder="gender"
          placeholderStyle={{ color: quietTextColor }}
          items={genders.map(({ label, value }) => ({ label: t(label), value }))}
          open={isGenderOpen}
          setOpen={setIsGenderOpen}
        />
      </LabelledField>
      <BirthDateField />
      {errorMessage && <FormErrorMessage errorMessage={errorMessage} size={14} />}
      <Button
        title="save"
        disabled={isLoading || !isValid || Boolean(takenName)}
        loading={isLoading}
        buttonStyle={styles.save}
        onPress={submit}
      />
    </View>
  );
}

/** The message that the name belongs to somebody else. It doesn't count while the field holds the user's own. */
function useTakenName() {
  const displayName = useWatch<{ displayName: string }>({ name: 'displayName' });
  const { dublicateUserName } = useSelector(editProfileStateSelector);
  const own = useSelector(userProfileOf)?.displayName;
  return displayName === own ? null : dublicateUserName;
}

function UserNameField({ takenName }: { takenName: ReturnType<typeof useTakenName> }) {
  const dispatch = useDispatch();
  const own = useSelector(userProfileOf)?.displayName;
  const { getValues } = useFormContext<{ displayName: string }>();
  const check = () => {
    const displayName = getValues('displayName');
    if (displayName !== own) dispatch(EditProfileActions.checkUserName(displayName));
  };
  return (
    <FormInput
      touched
      fieldName="displayName"
      label="username"
      placeholder="username"
      onEndEditing={check}
      {...(takenName && { errorMessage: takenName })}
    />
  );
}

const styles = StyleSheet.create({
  form: { gap: 6, padding: 20 },
  save: { marginTop: 20 },
});
