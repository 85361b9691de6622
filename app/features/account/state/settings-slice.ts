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
  pickupTimeSlots: DeliverySlot[];
  helpCenterLoading: boolean;
  faq: StoredPage | null;
  termsAndCondition: StoredPage | null;
  privacyPolicy: StoredPage | null;
  aboutApp: StoredPage | null;
  hepCenter: ContentPage[] | null;
  /** The article that the user has chosen. */
  hepCenterDetail: ContentPage | null;
}

export const initialState: SettingsState = {
  isOpenCountryModal: false,
  isOpenLanguageModal: false,
  countryList: [],
  pickupTimeSlots: [],
  helpCenterLoading: false,
  faq: null,
  termsAndCondition: null,
  privacyPolicy: null,
  aboutApp: null,
  hepCenter: null,
  hepCenterDetail: null,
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
  /** Loads one page into the field `name`. */
  requestPageData: (page: { name: PageName; slug: string }) => ({ page }),
  /** Loads the pages whose slug contains a text into the field `key`. */
  requestAllPageData: (data: { slug: string; key: 'hepCenter' }) => ({ data }),
  setPageData: (page: PageName | 'hepCenter', data: StoredPage | ContentPage[] | null) => ({ page, data }),
  setHelpCenterPageDetail: (data: ContentPage) => ({ data }),
});

export const settingsReducer = createReducer(initialState, SettingsActions, {
  setLanguageModalStatus: (_, { data }) => ({ isOpenLanguageModal: data }),
  setCountryModalStatus: (_, { data }) => ({ isOpenCountryModal: data }),
  setCountryListData: (_, { data }) => ({ countryList: data }),
  responsePickupSlots: (_, { time }) => ({ pickupTimeSlots: [...time] }),
  requestAllPageData: () => ({ helpCenterLoading: true }),
  setPageData: (_, { page, data }): Partial<SettingsState> => ({ [page]: data, helpCenterLoading: false }),
  setHelpCenterPageDetail: (_, { data }) => ({ hepCenterDetail: data }),
});
