/** A location in the shape of an IP-geolocation answer. Only `country_code` is read. */
export interface CurrentLocationRecord {
  country_code: string;
  [detail: string]: unknown;
}

/** The app never looks its location up; it assumes Kuwait, where the marketplace began. */
export const currentLocation: CurrentLocationRecord = {
  ip: '192.0.2.1',
  version: 'IPv4',
  city: 'Kuwait City',
  region: 'Al Asimah',
  region_code: 'KU',
  country: 'KW',
  country_name: 'Kuwait',
  country_code: 'KW',
  country_code_iso3: 'KWT',
  country_capital: 'Kuwait City',
  country_tld: '.kw',
  continent_code: 'AS',
  in_eu: false,
  postal: null,
  latitude: 29.3645,
  longitude: 47.9889,
  timezone: 'Asia/Kuwait',
  utc_offset: '+0300',
  country_calling_code: '+965',
  currency: 'KWD',
  currency_name: 'Dinar',
  languages: 'ar-KW,en',
  country_area: 17820,
  country_population: 4137309,
  asn: 'AS64496',
  org: 'Example network',
};
