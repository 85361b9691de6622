import { yupRules } from '#/core/base/constants';
import { passwordRegExpYup, phoneRegExp, spaceCharacterRegExp, usernameRegex } from '#/core/base/patterns';
import { formSchema, rules, text } from './text-rules';

const { email, matches, max, min, or, phone, required, sameAs, trim } = rules;

const emailAddress = (missing: string) => text(email('valid_email'), required(missing));

const login = {
  loginField: text(
    or([
      text(
        min(yupRules.mobileNumberLength, 'mobile_number_size'),
        matches(phoneRegExp, 'mobile_number_invalid'),
        required('enter_mobile_number'),
      ),
      emailAddress('invalid_email'),
    ]),
  ),
};

const personName = (length: number, tooLong: string, missing: string) =>
  text(
    max(length, { text: tooLong, value: length }),
    required(missing),
    matches(spaceCharacterRegExp, 'no_spaces_allowed'),
  );
const names = {
  firstName: personName(yupRules.firstNameLength, 'fname_less_than_n', 'first_name_required'),
  lastName: personName(yupRules.lastNameLength, 'lname_less_than_n', 'last_name_required'),
};

const newPassword = (missing: string) => ({
  password: text(required(missing), matches(passwordRegExpYup, 'password_rule')),
  passwordConfirmation: text(sameAs('password', 'password_match'), required('enter_confirm_password')),
});

/** The schemas that are always the same. */
export const fixedSchemas = {
  loginFormSchema: formSchema({ ...login, password: text(required('enter_password')) }),
  forgetPasswordIdentitySchema: formSchema(login),
  forgetPasswordConfirmationSchema: formSchema(newPassword('enter_password')),
  changePasswordSchema: formSchema({
    currentPassword: text(required('enter_current_password')),
    ...newPassword('enter_new_password'),
  }),
  emailSchema: formSchema({ email: emailAddress('invalid_email') }),
  accountSettingUpSchema: formSchema({ ...names, email: emailAddress('invalid_email') }),
  boardedAccountSettingUpSchema: formSchema(names),
  editProfileSchema: formSchema({
    ...names,
    displayName: text(
      min(yupRules.displayNameLength, { text: 'dsn_more_than_n', value: yupRules.displayNameLength }),
      required('username_required'),
      matches(spaceCharacterRegExp, 'no_spaces_allowed'),
      matches(usernameRegex, 'username_validation_message'),
    ),
  }),
  addressFormSchema: formSchema({
    area: text(required('area_required')),
    block: text(required('block_required')),
    street: text(required('street_required')),
    building: text(required('building_required')),
  }),
  contactUsSchema: formSchema({
    subject: text(required('enter_subject')),
    description: text(required('description_required')),
    topic: text(required('select_topic')),
  }),
  addPayPalAccountSchema: formSchema({ email: text(required('enter_email')) }),
  addBankAccountSchema: formSchema({
    nameOnAccount: text(required('enter_full_name')),
    country: text(required('choose_country')),
    accountNumber: text(required('enter_iban_number')),
    bankName: text(required('enter_full_name')),
    branch: text(required('enter_full_name')),
    ifscCode: text(required('enter_full_name')),
  }),
};

/** The schemas with a mobile number, which must be one of the country whose dial code the form shows. */
export function mobileNumberSchemas(country: string | undefined) {
  const length = yupRules.mobileNumberLength;
  const mobileNumber = text(
    min(length, { text: 'mobile_number_size', value: length }),
    matches(phoneRegExp, 'mobile_number_invalid'),
    phone(country, 'mobile_number_invalid'),
    required('enter_mobile_number'),
  );
  return {
    mobileNumberSchema: formSchema({ mobileNumber }),
    signupFormSchema: formSchema({
      mobileNumber,
      password: text(
        max(yupRules.passwordLength, { text: 'password_size', value: yupRules.passwordLength }),
        required('enter_password'),
        matches(passwordRegExpYup, 'password_rule'),
      ),
    }),
    guestContactUsSchema: formSchema({
      email: emailAddress('enter_email'),
      name: text(required('enter_name')),
      mobileNumber,
      message: text(required('enter_message')),
      supportTopic: text(required('select_topic')),
    }),
  };
}

export function itemSchema(titleLength: number) {
  const shortest = yupRules.itemDescriptionMinimumChars;
  return formSchema({
    itemName: text(
      trim(),
      max(titleLength, { text: 'itemname_max_chars', value: titleLength }),
      required('itemName_required'),
    ),
    description: text(
      trim(),
      min(shortest, { text: 'description_min_chars_required', value: shortest }),
      required('description_required'),
    ),
  });
}
