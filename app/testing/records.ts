import type { CountryRecord } from '#/core/records';

/** A country, with as much as most tests need: its code, and its dial code as "+965". */
export const countryRecord = (alpha2Code: string, mncc?: string) =>
  ({ id: alpha2Code, name: alpha2Code, alpha2Code, mncc }) as CountryRecord;
