import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import type { ContentPage, CountryRecord, DeliverySlot, FaqEntry, Language } from '#/core/records';

export interface FaqTopicGroup {
  topic: string;
  content: FaqEntry[];
}
/** A content page with its questions by topic. */
export interface StoredPage extends Omit<ContentPage, 'faqs'> {
  faqs: FaqTopicGroup[];
}

export interface SettingsState {
  isOpenCountryModal: boolean;
  isOpenLanguageModal: boolean;
  /** In the language in which they were asked for last. */
  countryList: CountryRecord[];
  isLoadingCountries: boolean;
  pickupTimeSlots: DeliverySlot[];
  arePickupSlotsLoading: boolean;
  helpCenterLoading: boolean;
  faq: StoredPage | null;
  termsAndCondition: StoredPage | null;
  privacyPolicy: StoredPage | null;
  aboutApp: StoredPage | null;
  hepCenter: ContentPage[] | null;
  /** The article that the user has chosen. */
  hepCenterDetail: ContentPage | null;
  /** Which of the fields above the last request could not fill. */
  failedPage: PageName | 'hepCenter' | null;
}

export const initialState: SettingsState = {
  isOpenCountryModal: false,
  isOpenLanguageModal: false,
  countryList: [],
  isLoadingCountries: false,
  pickupTimeSlots: [],
  arePickupSlotsLoading: false,
  helpCenterLoading: false,
  faq: null,
  termsAndCondition: null,
  privacyPolicy: null,
  aboutApp: null,
  hepCenter: null,
  hepCenterDetail: null,
  failedPage: null,
};

export type PageName = 'faq' | 'termsAndCondition' | 'privacyPolicy' | 'aboutApp';

export const { Creators: SettingsActions, Types: SettingsTypes } = createActions({
  openCountryModal: () => ({}),
  closeCountryModal: () => ({}),
  countryListRequest: (lan: Language) => ({ lan }),
  openLanguageModal: () => ({}),
  closeLanguageModal: () => ({}),
  setLanguageModalStatus: (data: boolean) => ({ data }),
  setCountryModalStatus: (data: boolean) => ({ data }),
  setCountryListData: (data: CountryRecord[]) => ({ data }),
  requestPickupSlots: () => ({}),
  responsePickupSlots: (time: DeliverySlot[]) => ({ time }),
  pickupSlotsFailed: () => ({}),
  /** Loads one page into the field `name`. */
  requestPageData: (page: { name: PageName; slug: string }) => ({ page }),
  /** Loads the pages whose slug contains a text into the field `key`. */
  requestAllPageData: (data: { slug: string; key: 'hepCenter' }) => ({ data }),
  /** Without data, there are no pages: the request for them has failed. */
  setPageData: (page: PageName | 'hepCenter', data: StoredPage | ContentPage[] | null) => ({ page, data }),
  /** The copy of an earlier visit stays. */
  pageDataFailed: (page: PageName) => ({ page }),
  setHelpCenterPageDetail: (data: ContentPage) => ({ data }),
});

export const settingsReducer = createReducer(initialState, SettingsActions, {
  setLanguageModalStatus: (_, { data }) => ({ isOpenLanguageModal: data }),
  setCountryModalStatus: (_, { data }) => ({ isOpenCountryModal: data }),
  countryListRequest: () => ({ isLoadingCountries: true }),
  setCountryListData: (_, { data }) => ({ countryList: data, isLoadingCountries: false }),
  requestPickupSlots: () => ({ arePickupSlotsLoading: true }),
  responsePickupSlots: (_, { time }) => ({ pickupTimeSlots: [...time], arePickupSlotsLoading: false }),
  pickupSlotsFailed: () => ({ arePickupSlotsLoading: false }),
  requestPageData: () => ({ failedPage: null }),
  requestAllPageData: () => ({ helpCenterLoading: true, failedPage: null }),
  setPageData: (_, { page, data }): Partial<SettingsState> => ({
    [page]: data,
    helpCenterLoading: false,
    failedPage: data ? null : page,
  }),
  pageDataFailed: (_, { page }) => ({ failedPage: page }),
  setHelpCenterPageDetail: (_, { data }) => ({ hepCenterDetail: data }),
});
