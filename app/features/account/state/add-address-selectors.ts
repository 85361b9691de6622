import { createSelector, createStructuredSelector } from 'reselect';
import { describeFields, requiredRule } from '#/core/base/form-fields';
import { fieldSelector, fieldSelectors, sliceSelector, type StoreState } from '#/core/base/selectors';
import { prefrencesRootSelector } from '#/core/preference/preference-selectors';
import { i18n } from '#/i18n/i18n';
import { initialState } from './add-address-slice';

const addAddressRootSelector = sliceSelector('addAddress', initialState);

/** The last civil-id answer as values of the form. */
export const paciDataSelector = createSelector(
  [fieldSelector(addAddressRootSelector, 'paciData')(), () => i18n.language],
  (record, language) => {
    if (!record) return undefined;
    const suffix = language === 'ar' ? 'arabic' : 'english';
    return {
      neighborhood: record[`neighborhood${suffix}`],
      block: record[`block${suffix}`],
      street: record[`street${suffix}`],
      building: record[`buildingname${suffix}`],
      floor: record.floor_no,
    };
  },
);

/** The address form of the selected country; nothing where the country has none. */
export const addressFormSchemaSelector = createSelector(
  [(state: StoreState) => prefrencesRootSelector(state).selectedCountry?.addressFields],
  (fields) => describeFields(fields, (fieldName) => [requiredRule(fieldName)]),
);

export const addAddressStateSelector = createStructuredSelector({
  ...fieldSelectors(addAddressRootSelector, {
    addAddressLoading: 'addAddressLoading',
    addErrorMessage: 'errorMessage',
    paciLoader: 'paciLoading',
    areaSelected: 'areaSelected',
  }),
  varkooPaciData: paciDataSelector,
  addressFormSchemaServer: addressFormSchemaSelector,
});
