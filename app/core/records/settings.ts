import type { Id, Localised, LocalisedName, Named } from './common';

export interface Currency {
  code: string;
  symbol: string;
  digitsAfterDecimal: number;
}
export interface CountryField {
  field: string;
  required?: boolean;
}

/** A country that the marketplace serves. */
export interface CountryRecord extends LocalisedName {
  alpha2Code: string;
  alpha3Code: string;
  /** The dial code with its leading plus sign. */
  mncc: string;
  defaultCurrencyCode?: string;
  /** At least one; the first is the currency of every amount shown. */
  currency: Currency[];
  addressFields?: CountryField[];
  bankAccountFields?: CountryField[];
}

/** The limits that the marketplace sets for listings. */
export interface ListingSettingsRecord {
  minimumImages: number;
  maximumImages: number;
  titleMaxLength?: number;
  descriptionMaxLength?: number;
}

export interface Banner {
  id: Id;
  image: string;
  title?: string;
  subtitle?: string;
  country?: string;
  onClickIntentArgs?: { deeplink?: string };
}
export interface HomePageSettings {
  banners: Banner[];
  categories: CategoryRecord[];
  brands: BrandRecord[];
  featuredCategories: CategoryRecord[];
}

export interface CategoryRecord extends LocalisedName {
  icon?: string;
  /** Above 0 means that the category can be drilled into. */
  childsCount?: number;
}
export interface CategoryNodeRecord {
  data: LocalisedName & { description?: string };
  hasChilds: boolean;
  children: CategoryNodeRecord[];
}
/** A category on its way to a list: what the list needs before its products are there. */
export type SelectedCategory = {
  categoryId: Id;
  categoryName: string;
  categoryHasChild?: boolean;
  categoryNameI18n?: Localised;
};
export interface PromotionalCategory {
  id: Id;
  active: boolean;
  nameI18n?: Localised;
}
export interface BrandRecord extends LocalisedName {
  image?: string;
}
export type TagRecord = Named;

export interface ItemCondition extends Named {
  description?: string;
  slug?: string;
}
export interface BoxSize extends LocalisedName {
  description?: string;
  descriptionI18n?: Localised;
  image?: string;
}
export interface ShippingMethod extends Named {
  description?: string;
}

export interface Area extends Named {
  cityId?: Id;
  pincode?: string;
}
export interface City extends Named {
  code?: string;
  area?: Area[];
}

/** A time of delivery or pickup; its value also identifies it. */
export interface DeliverySlot {
  value: string;
  displayName: string;
}
export interface FaqEntry {
  topic: string;
  question: string;
  answer: string;
}
export interface ContentPage {
  slug: string;
  title: string;
  /** HTML. */
  content: string;
  faqs?: FaqEntry[];
}
export interface PaymentMethod extends Named {
  description?: string;
  image?: string;
  currency?: string;
}
export interface RatesAndFees {
  taxRate: number;
}
export interface AppVersionStatus {
  hasUpdate: boolean;
  forcedUpdate: boolean;
}
