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

/**
 * The country of mobile numbers: that of the device's location, or else the chosen one. The dial code beside the field
 * goes by the same.
 */
const dialledCountry = (state: StoreState) => countryCode(state)?.alpha2Code ?? marketSelector(state);

/** A form without a schema has no rules. */
const described = (fields: FormFieldDescriptor[] | undefined) =>
  fields && formSchema(fields.reduce(createYupSchema, {}));

/**
 * All schemas of the app. They are only built again when what they depend on changes, as forms use them at each
 * keystroke.
 */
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

/** The schemas of all forms, as they are now. */
export const useYup = () => useSelector(selectSchemas);
