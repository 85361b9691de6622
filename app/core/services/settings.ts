import { path } from '#/core/http/client';
import { api, ipApi } from '#/core/http/clients';
import type { CurrentLocationRecord } from '#/core/preference/current-location';
import type {
  Area,
  Banner,
  BoxSize,
  City,
  ContentPage,
  CountryRecord,
  DeliverySlot,
  HomePageSettings,
  Id,
  ListingSettingsRecord,
  ListQuery,
  PaymentMethod,
  RatesAndFees,
  ShippingMethod,
} from '#/core/records';
import { languageQuery } from './list-query';

/** What the marketplace itself decides: countries, limits, pages, shipping and payment. All of it is only read. */

export const backendCountriesService = (query?: ListQuery) =>
  api.get<CountryRecord[]>('api/Settings/countries', query);

export const getSettingsProductListing = () => api.get<ListingSettingsRecord>('api/Settings/product-listing');

export const geoLocateService = () => ipApi.get<CurrentLocationRecord>('json');

// Home page and content pages

export const getHomePageSettingsService = (query: ListQuery) =>
  api.get<HomePageSettings>('api/Settings/home', query);

export const getHomeBannerService = () => api.get<Banner[]>('api/Settings/banners');

export const pageDetailService = (slug: string, query: ListQuery) =>
  api.get<ContentPage>(path`api/Settings/pages/slug/${slug}`, query);

export const allPagesService = () => api.get<ContentPage[]>('api/Settings/pages', languageQuery());

// Shipping

interface Parcel {
  shippingMethodId: Id;
  boxSizeId: Id;
  /** Where the courier collects it. */
  areaId: Id;
}

export const boxSizesService = () => api.get<BoxSize[]>('api/Settings/shipping-box-sizes');

export const shippingMethodsService = (country: string) =>
  api.get<ShippingMethod[]>('api/Settings/shipping-methods', { country, ...languageQuery() });

/** Every city with its areas. */
export const shippingCitiesService = (country: string) =>
  api.get<City[]>('api/Settings/cities', { country, ...languageQuery() });

export const shippingAreasService = (country: string) =>
  api.get<Area[]>('api/Settings/areas', { country, ...languageQuery() });

/** The delivery charge of a parcel. */
export const shippingPriceService = (shippingMethodId: Id, boxSizeId: Id, areaId: Id, query?: ListQuery) =>
  api.get<number>('api/Settings/shipping-price', { shippingMethodId, boxSizeId, areaId, ...query });

export const getShippingPriceService = ({ shippingMethodId, boxSizeId, areaId }: Parcel) =>
  shippingPriceService(shippingMethodId, boxSizeId, areaId);

/** When a courier can collect a seller's parcel. */
export const getTimeSlotsService = () => api.get<DeliverySlot[]>('api/Settings/pickup-slots');

// Payment

export const getRateAndFeesService = () => api.get<RatesAndFees>('api/Settings/rates-and-fees');

export const ratesAndFeesService = getRateAndFeesService;

export const getPaymentMethodsService = () =>
  api.get<PaymentMethod[]>('api/Settings/payment-methods', languageQuery());
