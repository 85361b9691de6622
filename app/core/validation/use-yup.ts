import { useSelector } from 'react-redux';
import { createSelector } from 'reselect';
import { yupRules, type FormFieldDescriptor } from '#/core/base/constants';
import type { StoreState } from '#/core/base/selectors';
import { countryCodesSelector, marketSelector } from '#/core/preference/preference-selectors';
import { productListingSelector } from '#/core/session/root-selectors';
import { addressFormSchemaSelector } from '#/features/account/state/add-address-selectors';
import { bankAccountFormSchemaSelector } from '#/features/wallet/state/add-bank-account-selectors';
import { createYupSchema } from './create-yup-schema';
import { fixedSchemas, itemSchema, mobileNumberSchemas } from './schemas';
import { formSchema } from './text-rules';

const countryCode = countryCodesSelector();
const listingSettings = productListingSelector();

/** Of mobile numbers: that of the device's location, else the chosen one, as the dial code beside them. */
const dialledCountry = (state: StoreState) => countryCode(state)?.alpha2Code ?? marketSelector(state);

/** A form without a schema has no rules. */
const described = (fields: FormFieldDescriptor[] | undefined) =>
  fields && formSchema(fields.reduce(createYupSchema, {}));

/** Every schema is built again only when what it depends on changes: forms judge by them at each keystroke. */
export const selectSchemas = createSelector(
  [
    createSelector([dialledCountry], mobileNumberSchemas),
    createSelector(
      [(state: StoreState) => listingSettings(state)?.titleMaxLength ?? yupRules.maxItemNameLength],
      itemSchema,
    ),
    createSelector([addressFormSchemaSelector], described),
    createSelector([bankAccountFormSchemaSelector], described),
  ],
  (
    mobileNumberForms,
    itemNameAndDescriptionSchema,
    addressValidationSchema,
    walletAccountValidationSchema,
  ) => ({
    ...fixedSchemas,
    ...mobileNumberForms,
    itemNameAndDescriptionSchema,
    addressValidationSchema,
    walletAccountValidationSchema,
  }),
);

/** The schemas of all forms, as the state stands now. */
export const useYup = () => useSelector(selectSchemas);
