import { expect, it } from 'vitest';
import { initialState as preference } from '#/core/preference/preference-slice';
import type { CountryField, ListingSettingsRecord } from '#/core/records';
import { initialState as root } from '#/core/session/root-slice';
import { createYupSchema } from './create-yup-schema';
import { rules, text, type FormSchema } from './text-rules';
import { schemaResolver } from './use-form';
import { selectSchemas } from './use-yup';

const bankAccountFields: CountryField[] = [
  { field: 'ibanNumber', required: true },
  { field: 'bankName', required: true },
  { field: 'branch' },
];
const addressFields: CountryField[] = [{ field: 'block', required: true }, { field: 'avenue' }];
const kuwait = { id: '1', name: 'Kuwait', alpha2Code: 'KW', alpha3Code: 'KWT', mncc: '+965', currency: [] };

const schemasFor = (country = 'KW', listingSettings: ListingSettingsRecord | null = null) =>
  selectSchemas({
    preference: {
      ...preference,
      countryCode: { alpha2Code: country },
      selectedCountry: { ...kuwait, addressFields, bankAccountFields },
    },
    root: { ...root, listingSettings },
  });
const schemas = schemasFor();
type Name = keyof typeof schemas;

/** Each failing field with its message, as "key" or "key figure". */
async function judge(schema: FormSchema | undefined, values: Record<string, unknown>) {
  const options = { fields: {}, shouldUseNativeValidation: false };
  const { errors } = await schemaResolver(schema)(values, undefined, options);
  return Object.fromEntries(
    Object.entries(errors).map(([field, error]) => {
      const message = error?.message as unknown as string | { text: string; value?: number };
      return [field, typeof message === 'string' ? message : [message.text, message.value].join(' ').trim()];
    }),
  );
}

const iban = 'KW81CBKU0000000000001234560101';
const table: [Name, field: string, value: string, message: string | undefined][] = [
  ['signupFormSchema', 'mobileNumber', '', 'mobile_number_invalid'],
  ['signupFormSchema', 'mobileNumber', '5123456', 'mobile_number_size 8'],
  ['signupFormSchema', 'mobileNumber', '12345678', 'mobile_number_invalid'],
  ['signupFormSchema', 'mobileNumber', '+96551234567', 'mobile_number_invalid'],
  ['signupFormSchema', 'mobileNumber', '51234567', undefined],
  ['signupFormSchema', 'password', '', 'enter_password'],
  ['signupFormSchema', 'password', 'secret12', 'password_rule'],
  ['signupFormSchema', 'password', 'Secret12Secret123', 'password_size 16'],
  ['loginFormSchema', 'loginField', '', 'login_message'],
  ['loginFormSchema', 'loginField', '5123456', 'login_message'],
  ['loginFormSchema', 'loginField', 'noor@', 'login_message'],
  ['loginFormSchema', 'loginField', '51234567', undefined],
  ['loginFormSchema', 'loginField', 'noor@example.com', undefined],
  ['editProfileSchema', 'firstName', 'n'.repeat(31), 'fname_less_than_n 30'],
  ['editProfileSchema', 'firstName', 'Noor Al', 'no_spaces_allowed'],
  ['editProfileSchema', 'displayName', 'abc', 'dsn_more_than_n 4'],
  ['editProfileSchema', 'displayName', 'abcd', 'username_validation_message'],
  ['editProfileSchema', 'displayName', 'ab cd', 'no_spaces_allowed'],
  ['editProfileSchema', 'displayName', 'ab_cd', undefined],
  ['accountSettingUpSchema', 'email', '', 'invalid_email'],
  ['accountSettingUpSchema', 'email', 'noor@', 'valid_email'],
  ['itemNameAndDescriptionSchema', 'itemName', '   ', 'itemName_required'],
  ['itemNameAndDescriptionSchema', 'itemName', 'n'.repeat(41), 'itemname_max_chars 40'],
  ['itemNameAndDescriptionSchema', 'itemName', ` ${'n'.repeat(40)} `, undefined],
  ['itemNameAndDescriptionSchema', 'description', '', 'description_required'],
  ['itemNameAndDescriptionSchema', 'description', '   ', 'description_min_chars_required 20'],
  ['itemNameAndDescriptionSchema', 'description', ` ${'d'.repeat(19)} `, 'description_min_chars_required 20'],
  ['addPayPalAccountSchema', 'email', 'anything', undefined],
  ['addressValidationSchema', 'block', '', 'block_required'],
  ['addressValidationSchema', 'avenue', '', undefined],
  ['walletAccountValidationSchema', 'ibanNumber', '', 'ibanNumber_required'],
  ['walletAccountValidationSchema', 'ibanNumber', iban.slice(1), 'minimum_iban_num 30'],
  ['walletAccountValidationSchema', 'ibanNumber', iban.replace('81', '8 '), 'no_white_spaces_allowed'],
  ['walletAccountValidationSchema', 'ibanNumber', iban.replace('81', '8-'), 'no_special_characters_allowed'],
  ['walletAccountValidationSchema', 'ibanNumber', iban, undefined],
  ['walletAccountValidationSchema', 'bankName', '', 'bankName_required'],
  ['walletAccountValidationSchema', 'bankName', 'بنك', 'enter_english_characters'],
  ['walletAccountValidationSchema', 'branch', '', undefined],
];
it.each(table)('%s: %s "%s" gives %s', async (name, field, value, message) =>
  expect((await judge(schemas[name], { [field]: value }))[field]).toBe(message),
);

it.each([
  ['', 'enter_confirm_password'],
  ['Secret12', 'password_match'],
  ['Secret123', undefined],
])('compares the confirmation "%s" with the new password', async (passwordConfirmation, message) => {
  const values = { currentPassword: 'old', password: 'Secret123', passwordConfirmation };
  expect(await judge(schemas.changePasswordSchema, values)).toEqual(
    message ? { passwordConfirmation: message } : {},
  );
});

it('follows the dial code, the listing settings and the selected country', async () => {
  const limits = { minimumImages: 1, maximumImages: 8, titleMaxLength: 5 };
  const changed = schemasFor('AE', limits);
  const mobile = { mobileNumber: '51234567' };
  expect(await judge(changed.mobileNumberSchema, mobile)).toEqual({ mobileNumber: 'mobile_number_invalid' });
  expect(await judge(changed.itemNameAndDescriptionSchema, { itemName: 'Lamp 2' })).toMatchObject({
    itemName: 'itemname_max_chars 5',
  });
  expect(changed.loginFormSchema).toBe(schemas.loginFormSchema);

  const unknown = selectSchemas({});
  expect(await judge(unknown.mobileNumberSchema, mobile)).toEqual({ mobileNumber: 'mobile_number_invalid' });
  expect(await judge(unknown.addressValidationSchema, {})).toEqual({});
});

it('skips kinds and rules that do not exist', () => {
  const field = { fieldName: 'a', placeholder: 'a', type: 'text', required: false } as const;
  expect(createYupSchema({}, { ...field, validationType: 'colour' })).toEqual({});
  const validations = [{ type: 'constructor', params: [] }];
  const { a } = createYupSchema({}, { ...field, validationType: 'string', validations });
  expect(a.isValidSync('anything')).toBe(true);
});

it('refuses `or` with fewer than two alternatives when the field is judged', () => {
  expect(() => text(rules.or([text()])).isValidSync('a')).toThrow('Schemas is not correct array schema');
});
