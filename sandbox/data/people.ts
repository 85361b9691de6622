/*
 * Describes the invented users of the sample marketplace: accounts that one can log in with, and
 * further people who sell, buy and write reviews. An account is a person with login details added,
 * so both lists share the same profile fields. People refer to their country by its two-letter
 * code and to departments by their English names. Both are plain strings that the compiler doesn't
 * check against the other tables.
 */
import type { Localised } from '#/core/records';

/**
 * Only `displayName` and `country` are certain to be there. What a person doesn't have is left out
 * rather than set to false or to an empty list, so readers of these fields must be ready for
 * undefined.
 */
export interface Person {
  /**
   * The one name that everybody has. It is written without spaces, and no two people in the lists
   * share one.
   */
  displayName: string;
  /**
   * First and last name are optional for the sake of the new account, which hasn't given them yet;
   * everybody else here has both.
   */
  firstName?: string;
  lastName?: string;
  /** The avatar, an emoji by its code points. Without one the app draws the first letter of the name. */
  picture?: string;
  /**
   * The two-letter code, such as 'KW', and not the hashed id of the country. It has to be one of
   * the codes in countries.ts.
   */
  country: string;
  /**
   * Left out for buyers, and for some sellers too, so its absence doesn't tell the two apart;
   * `sells` does.
   */
  bio?: Localised;
  /** Departments that a seller sells from; buyers have none. */
  sells?: string[];
  /**
   * Set only where it is true. It is independent of `badges`: one seller is verified without
   * having a badge, and others have badges without being verified.
   */
  verified?: boolean;
  /**
   * A closed set, so a misspelled badge doesn't compile, unlike a misspelled department in
   * `sells`.
   */
  badges?: ('fast_responder' | 'reliable' | 'quick_shipper' | 'social_verified')[];
}

/**
 * Everything from `Person` applies here too, so an account can be a seller or a buyer in the same
 * way as the people without a login.
 */
export interface SampleAccount extends Person {
  /** Both an e-mail address and the mobile number, without its dial code, can be used to log in. */
  email?: string;
  /**
   * Required, while the e-mail address is not: the new account has only its number to log in with.
   * Two accounts must not share a number, or it would no longer say whose login it is.
   */
  mobileNumber: string;
  /**
   * Kept as readable text, since it has to be printed for whoever starts the marketplace.
   */
  password: string;
  /**
   * Describes the account to the person choosing one at the start; it is no part of the profile,
   * which has `bio` for that.
   */
  about: string;
}

/** `npm start` prints these. They exist only in the memory of the local marketplace. */
export const sampleAccounts: SampleAccount[] = [
  {
    about: 'buyer, with favourites and orders to rate',
    email: 'buyer@example.com',
    mobileNumber: '50000001',
    password: 'Buyer2026',
    displayName: 'dana.reads',
    firstName: 'Dana',
    lastName: 'Haidar',
    picture: '1f469-1f3fb',
    country: 'KW',
  },
  {
    about: 'seller, with listings and reviews',
    email: 'seller@example.com',
    mobileNumber: '50000002',
    password: 'Seller2026',
    displayName: 'yousef_resells',
    firstName: 'Yousef',
    lastName: 'Mansour',
    picture: '1f9d4-1f3fb',
    country: 'KW',
    bio: {
      en: 'I mend old cameras and radios at the weekend and sell what I can part with.',
      ar: 'أصلح الكاميرات وأجهزة الراديو القديمة في العطلة وأبيع ما أستطيع الاستغناء عنه.',
    },
    sells: ['Sound & cameras', 'Phones & computers'],
    verified: true,
    badges: ['fast_responder', 'reliable', 'quick_shipper', 'social_verified'],
  },
  {
    about: 'new account that still has to give its name',
    mobileNumber: '50000003',
    password: 'Newcomer2026',
    displayName: 'user_50000003',
    country: 'KW',
  },
];

/**
 * The sellers of each country cover all eight departments between them. In Saudi Arabia and India
 * each department has exactly one seller, so taking one of them away, or a department from their
 * `sells`, leaves that country without a seller for it. In Kuwait, Fashion, Accessories and Home &
 * kitchen have two sellers in this list.
 */
export const people: Person[] = [
  {
    displayName: 'noor.wardrobe',
    firstName: 'Noor',
    lastName: 'Saleh',
    picture: '1f9d5-1f3fd',
    country: 'KW',
    bio: { en: 'My wardrobe has a rule: one in, one out.', ar: 'قاعدة خزانتي: قطعة تدخل وقطعة تخرج.' },
    sells: ['Fashion', 'Accessories'],
    verified: true,
    badges: ['fast_responder', 'social_verified'],
  },
  {
    displayName: 'the_attic_salmiya',
    firstName: 'Huda',
    lastName: 'Karam',
    picture: '1f475',
    country: 'KW',
    bio: {
      en: 'Furniture and small treasures from three generations.',
      ar: 'أثاث وكنوز صغيرة من ثلاثة أجيال.',
    },
    sells: ['Home & kitchen'],
    verified: true,
    badges: ['reliable'],
  },
  {
    displayName: 'omar.outside',
    firstName: 'Omar',
    lastName: 'Fares',
    picture: '1f468-1f3fd-200d-1f9b1',
    country: 'KW',
    bio: {
      en: 'Camping from November to March, cycling all year.',
      ar: 'تخييم من نوفمبر إلى مارس ودراجات طوال العام.',
    },
    sells: ['Sport & outdoors'],
    badges: ['quick_shipper'],
  },
  {
    displayName: 'little.lulwa',
    firstName: 'Lulwa',
    lastName: 'Nasser',
    picture: '1f469-1f3fe',
    country: 'KW',
    bio: { en: 'Mother of twins. Everything exists twice here.', ar: 'أم لتوأم، وكل شيء عندنا مكرر.' },
    sells: ['Children & toys'],
    verified: true,
    badges: ['fast_responder', 'reliable'],
  },
  {
    displayName: 'maqam_music',
    firstName: 'Tareq',
    lastName: 'Dib',
    picture: '1f468-200d-1f9b3',
    country: 'KW',
    bio: { en: 'Instruments deserve to be played.', ar: 'الآلات الموسيقية خُلقت لتُعزف.' },
    sells: ['Books & hobbies'],
  },
  {
    displayName: 'circuit.corner',
    firstName: 'Arjun',
    lastName: 'Pillai',
    country: 'KW',
    sells: ['Phones & computers', 'Sound & cameras'],
    badges: ['quick_shipper'],
  },
  {
    displayName: 'second.bloom',
    firstName: 'Reem',
    lastName: 'Aziz',
    picture: '1f9d5',
    country: 'KW',
    bio: { en: 'Things that bloom a second time.', ar: 'أشياء تزهر مرة ثانية.' },
    sells: ['Accessories', 'Home & kitchen', 'Fashion'],
    verified: true,
    badges: ['fast_responder', 'reliable', 'social_verified'],
  },
  {
    displayName: 'dar_alnakheel',
    firstName: 'Faisal',
    lastName: 'Omari',
    picture: '1f473-1f3fd',
    country: 'SA',
    bio: { en: 'House clearance in Riyadh, gently done.', ar: 'نفرغ البيوت في الرياض بعناية.' },
    sells: ['Home & kitchen', 'Books & hobbies', 'Children & toys'],
    verified: true,
    badges: ['reliable'],
  },
  {
    displayName: 'jood.closet',
    firstName: 'Jood',
    lastName: 'Harbi',
    picture: '1f469-1f3fd-200d-1f9b1',
    country: 'SA',
    sells: ['Fashion', 'Accessories'],
    badges: ['fast_responder'],
  },
  {
    displayName: 'red.sea.gear',
    firstName: 'Majed',
    lastName: 'Zahrani',
    picture: '1f42c',
    country: 'SA',
    bio: { en: 'Diving, cycling, and the gadgets for both.', ar: 'غوص ودراجات وأجهزتهما.' },
    sells: ['Sport & outdoors', 'Phones & computers', 'Sound & cameras'],
    verified: true,
  },
  {
    displayName: 'meera.makes',
    firstName: 'Meera',
    lastName: 'Rao',
    picture: '1f469-200d-1f3a8',
    country: 'IN',
    bio: {
      en: 'Painter with too many paints and too many saris.',
      ar: 'رسامة عندها ألوان وأثواب أكثر مما تحتاج.',
    },
    sells: ['Fashion', 'Books & hobbies', 'Accessories', 'Children & toys'],
    verified: true,
    badges: ['reliable', 'social_verified'],
  },
  {
    displayName: 'kabir_secondlife',
    firstName: 'Kabir',
    lastName: 'Menon',
    picture: '1f468-1f3fe',
    country: 'IN',
    sells: ['Phones & computers', 'Sound & cameras', 'Sport & outdoors', 'Home & kitchen'],
    badges: ['quick_shipper'],
  },
  // They only buy, and write the reviews.
  {
    displayName: 'sara.k',
    firstName: 'Sara',
    lastName: 'Khalil',
    picture: '1f469-1f3fb-200d-1f9b0',
    country: 'KW',
  },
  { displayName: 'bader_91', firstName: 'Bader', lastName: 'Essa', picture: '1f468-1f3fb', country: 'KW' },
  { displayName: 'mona.t', firstName: 'Mona', lastName: 'Tawfiq', country: 'KW' },
  { displayName: 'grandpa_sami', firstName: 'Sami', lastName: 'Jaber', picture: '1f474', country: 'SA' },
  { displayName: 'ana.lucia', firstName: 'Ana', lastName: 'Lima', picture: '1f9d1-1f3fd', country: 'KW' },
  { displayName: 'ishaan.d', firstName: 'Ishaan', lastName: 'Dutta', picture: '1f43c', country: 'IN' },
];
