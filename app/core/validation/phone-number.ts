// "max" is the largest set of metadata. "min" accepts numbers that no operator gives out, and "mobile" refuses
// landlines.
import { parsePhoneNumberFromString, type CountryCode } from 'libphonenumber-js/max';

/** Whether the text is a possible and valid number of the country; without a country it needs its dial code. */
export function isPhoneNumber(text: string, country?: string) {
  const number = parsePhoneNumberFromString(text, { defaultCountry: country as CountryCode, extract: false });
  return (
    number !== undefined &&
    (!country || number.country === country) &&
    number.isPossible() &&
    number.isValid()
  );
}
