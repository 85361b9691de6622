import { createSelector, createStructuredSelector } from 'reselect';
import { describeFields, requiredRule, type FieldRule } from '#/core/base/form-fields';
import { fieldSelectors, sliceSelector, type StoreState } from '#/core/base/selectors';
import { prefrencesRootSelector } from '#/core/preference/preference-selectors';
import { initialState } from './add-bank-account-slice';

export const walletAddBankAccountRootSelector = sliceSelector('walletAddBankAccount', initialState);

export const ibanLength = 30;
const matches = (pattern: RegExp, text: string): FieldRule => ({
  type: 'matches',
  params: [pattern, { text }],
});

/** The rules of a required field. */
const rulesOf = (fieldName: string): FieldRule[] =>
  fieldName === 'ibanNumber'
    ? [
        { type: 'min', params: [ibanLength, { text: 'minimum_iban_num', value: ibanLength }] },
        matches(/^\S+$/, 'no_white_spaces_allowed'),
        matches(/^[A-Za-z0-9]+$/, 'no_special_characters_allowed'),
        requiredRule(fieldName),
      ]
    : [requiredRule(fieldName), matches(/^[ A-Za-z0-9]+$/, 'enter_english_characters')];

/** The account form of the selected country; nothing where the country has none. */
export const bankAccountFormSchemaSelector = createSelector(
  [(state: StoreState) => prefrencesRootSelector(state).selectedCountry?.bankAccountFields],
  (fields) => describeFields(fields, rulesOf),
);

export const walletAddBankAccountStateSelector = createStructuredSelector({
  ...fieldSelectors(walletAddBankAccountRootSelector, {
    isLoading: 'isLoading',
    errorMessage: 'errorMessage',
    message: 'message',
    messageType: 'messageType',
    isDone: 'isDone',
  }),
  bankAccountSchemaServer: bankAccountFormSchemaSelector,
});
