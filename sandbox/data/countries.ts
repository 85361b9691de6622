/*
 * Holds the three countries of the sample marketplace and, in a second table, their cities and
 * areas. The two-letter code ties the tables together: it is `alpha2Code` in `countries`, the key
 * in `places` and `country` on a finished city. Ids are hashes of codes and English names, so
 * changing one of those gives the record a new id, while the Arabic can change freely. All of it
 * is built once, when the module loads.
 */
import type { CountryField, CountryRecord, Localised } from '#/core/records';
import { idOf } from './deterministic';

/**
 * A star at the end marks a field that must be filled in and is taken off the name: 'area*'
 * becomes { field: 'area', required: true }, while 'paci' gets required: false. The fields keep
 * the order of the arguments.
 */
const fields = (...names: string[]): CountryField[] =>
  names.map((name) => ({ field: name.replace('*', ''), required: name.endsWith('*') }));

interface Country extends CountryRecord {
  nameI18n: Localised;
  /**
   * The price in this country's money of what costs one Kuwaiti dinar in the price table. No price may exceed 5500, the
   * app's highest.
   */
  priceFactor: number;
  /**
   * Set for each country by itself, not worked out from `priceFactor`: Saudi Arabia and India
   * share the factor 12, but their steps are 5 and 10.
   */
  priceStep: number;
}

/**
 * With the highest price at 5500, a factor of 12 leaves room for 458 dinars in the price table:
 * 458 × 12 is 5496, but 459 × 12 is 5508.
 */
export const countries: Country[] = [
  {
    id: idOf('country', 'KW'),
    name: 'Kuwait',
    nameI18n: { en: 'Kuwait', ar: 'الكويت' },
    alpha2Code: 'KW',
    alpha3Code: 'KWT',
    mncc: '+965',
    defaultCurrencyCode: 'KWD',
    currency: [{ code: 'KWD', symbol: 'KD', digitsAfterDecimal: 3 }],
    addressFields: fields(
      'area*',
      'paci',
      'block*',
      'street*',
      'avenue',
      'building*',
      'apartmentFloor',
      'additionalDirection',
    ),
    bankAccountFields: fields('nameOnAccount*', 'bankName*', 'ibanNumber*'),
    priceFactor: 1,
    priceStep: 0.5,
  },
  {
    id: idOf('country', 'SA'),
    name: 'Saudi Arabia',
    nameI18n: { en: 'Saudi Arabia', ar: 'المملكة العربية السعودية' },
    alpha2Code: 'SA',
    alpha3Code: 'SAU',
    mncc: '+966',
    defaultCurrencyCode: 'SAR',
    currency: [{ code: 'SAR', symbol: 'SR', digitsAfterDecimal: 2 }],
    addressFields: fields('area*', 'street*', 'building*', 'apartmentFloor', 'additionalDirection'),
    // Not required: the app asks for 30 characters where it is, and an IBAN has 24 here.
    bankAccountFields: fields('nameOnAccount*', 'bankName*', 'branch', 'ibanNumber'),
    priceFactor: 12,
    priceStep: 5,
  },
  {
    id: idOf('country', 'IN'),
    name: 'India',
    nameI18n: { en: 'India', ar: 'الهند' },
    alpha2Code: 'IN',
    alpha3Code: 'IND',
    mncc: '+91',
    defaultCurrencyCode: 'INR',
    currency: [{ code: 'INR', symbol: '₹', digitsAfterDecimal: 0 }],
    addressFields: fields('area*', 'street*', 'building*', 'apartmentFloor', 'additionalDirection'),
    bankAccountFields: fields('nameOnAccount*', 'bankName*', 'branch*', 'accountNumber*', 'ifscCode*'),
    priceFactor: 12,
    priceStep: 10,
  },
];

/**
 * Both parts are plain strings, so the compiler lets a swapped pair through.
 */
type Place = [en: string, ar: string];
/**
 * An English name must be unique among the cities of its country or the areas of its city, or two
 * records get the same id. The same area name in two cities is fine, as the city goes into the
 * hash too.
 */
const places: Record<string, [city: Place, areas: Place[]][]> = {
  KW: [
    [
      ['Al Asimah', 'العاصمة'],
      [
        ['Dasman', 'دسمان'],
        ['Kaifan', 'كيفان'],
        ['Qortuba', 'قرطبة'],
        ['Sharq', 'شرق'],
        ['Surra', 'السرة'],
        ['Yarmouk', 'اليرموك'],
      ],
    ],
    [
      ['Hawalli', 'حولي'],
      [
        ['Bayan', 'بيان'],
        ['Jabriya', 'الجابرية'],
        ['Mishref', 'مشرف'],
        ['Rumaithiya', 'الرميثية'],
        ['Salmiya', 'السالمية'],
      ],
    ],
    [
      ['Farwaniya', 'الفروانية'],
      [
        ['Ishbiliya', 'إشبيلية'],
        ['Khaitan', 'خيطان'],
        ['Omariya', 'العمرية'],
      ],
    ],
    [
      ['Ahmadi', 'الأحمدي'],
      [
        ['Fahaheel', 'الفحيحيل'],
        ['Mahboula', 'المهبولة'],
        ['Mangaf', 'المنقف'],
      ],
    ],
    [
      ['Jahra', 'الجهراء'],
      [
        ['Naeem', 'النعيم'],
        ['Saad Al Abdullah', 'سعد العبدالله'],
      ],
    ],
  ],
  SA: [
    [
      ['Riyadh', 'الرياض'],
      [
        ['Al Malqa', 'الملقا'],
        ['Al Olaya', 'العليا'],
        ['Al Yasmin', 'الياسمين'],
      ],
    ],
    [
      ['Jeddah', 'جدة'],
      [
        ['Al Hamra', 'الحمراء'],
        ['Al Rawdah', 'الروضة'],
      ],
    ],
    [
      ['Dammam', 'الدمام'],
      [
        ['Al Faisaliyah', 'الفيصلية'],
        ['Al Shati', 'الشاطئ'],
      ],
    ],
  ],
  IN: [
    [
      ['Mumbai', 'مومباي'],
      [
        ['Andheri', 'أندهيري'],
        ['Bandra', 'باندرا'],
      ],
    ],
    [
      ['Bengaluru', 'بنغالورو'],
      [
        ['Indiranagar', 'إنديراناغار'],
        ['Jayanagar', 'جاياناغار'],
      ],
    ],
    [
      ['Delhi', 'دلهي'],
      [
        ['Hauz Khas', 'هاوز خاص'],
        ['Saket', 'ساكيت'],
      ],
    ],
  ],
};

/**
 * Puts the cities of all countries into one list of 11, with the areas nested in their city.
 * `code` is cut from the English name: 'Al Asimah' loses its space and gives 'ALA'.
 */
export const cities = Object.entries(places).flatMap(([country, list]) =>
  list.map(([[en, ar], areas]) => {
    // Worked out before the object because the areas repeat it as their `cityId`.
    const id = idOf('city', country, en);
    return {
      id,
      country,
      code: en.replace(' ', '').slice(0, 3).toUpperCase(),
      nameI18n: { en, ar },
      areas: areas.map(([areaEn, areaAr]) => ({
        id: idOf('area', country, en, areaEn),
        cityId: id,
        nameI18n: { en: areaEn, ar: areaAr },
      })),
    };
  }),
);
