import { createStructuredSelector } from 'reselect';
import { fieldSelector, sliceSelector } from '#/core/base/selectors';
import { initialState } from './settings-slice';

export const settingsRootSelector = sliceSelector('settings', initialState);

export const isOpenCountryModalData = fieldSelector(settingsRootSelector, 'isOpenCountryModal');
export const isOpenLanguageModalData = fieldSelector(settingsRootSelector, 'isOpenLanguageModal');
export const countryListData = fieldSelector(settingsRootSelector, 'countryList');
export const loadingCountriesData = fieldSelector(settingsRootSelector, 'isLoadingCountries');
export const pickupTimeSlotsSelector = fieldSelector(settingsRootSelector, 'pickupTimeSlots');
export const pickupSlotsLoading = fieldSelector(settingsRootSelector, 'arePickupSlotsLoading');
export const faqtData = fieldSelector(settingsRootSelector, 'faq');
export const hepCenterData = fieldSelector(settingsRootSelector, 'hepCenter');
export const hepCenterDetailData = fieldSelector(settingsRootSelector, 'hepCenterDetail');
export const termsAndConditionData = fieldSelector(settingsRootSelector, 'termsAndCondition');
export const privacyPolicyData = fieldSelector(settingsRootSelector, 'privacyPolicy');
export const aboutAppData = fieldSelector(settingsRootSelector, 'aboutApp');
export const helpCenterLoading = fieldSelector(settingsRootSelector, 'helpCenterLoading');
export const failedPageData = fieldSelector(settingsRootSelector, 'failedPage');

export const settingsStateSelector = createStructuredSelector({
  isOpenCountryModal: isOpenCountryModalData(),
  countryList: countryListData(),
  isLoadingCountries: loadingCountriesData(),
  isOpenLanguageModal: isOpenLanguageModalData(),
  pickupTimeSlots: pickupTimeSlotsSelector(),
  arePickupSlotsLoading: pickupSlotsLoading(),
  faq: faqtData(),
  termsAndCondition: termsAndConditionData(),
  privacyPolicy: privacyPolicyData(),
  aboutApp: aboutAppData(),
  hepCenter: hepCenterData(),
  hepCenterDetail: hepCenterDetailData(),
  helpCenterLoading: helpCenterLoading(),
  failedPage: failedPageData(),
});
