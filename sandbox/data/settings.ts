/*
 * Holds the fixed choices of the sample marketplace: limits for listings, delivery sizes and
 * methods, payment, and what the home page promotes. Lists whose records need an id go through
 * `named`, which makes it from the English name. Tags, promotions and banners point to departments
 * or kinds of items by their English names as plain strings, so renaming one of those means
 * changing it here too.
 */
import type { Localised } from '#/core/records';
import { idOf } from './deterministic';

/**
 * The family keeps equal names in different lists apart: 'Small' among the boxes is hashed as
 * 'box/Small'. Within one list the English name must be unique, and rewording it changes the id.
 * The record is spread after the id, so a record that brought its own `id` would keep that one.
 */
const named = <T extends { nameI18n: Localised }>(family: string, records: T[]) =>
  records.map((record) => ({ id: idOf(family, record.nameI18n.en ?? ''), ...record }));

/**
 * Both image limits apply to the same listing, so the minimum has to stay below the maximum.
 */
export const listingSettings = {
  minimumImages: 2,
  maximumImages: 8,
  titleMaxLength: 70,
  descriptionMaxLength: 1000,
};

/** The newest app version, and the oldest that may still be used. */
export const appVersions = { newest: '2.0.1', oldest: '1.5.0' };

export const taxRate = 0;

/** The price of a delivery in Kuwaiti dinars; the other countries pay theirs at their price factor. */
export const boxSizes = named('box', [
  {
    slug: 'small',
    price: 1.5,
    picture: '1f4e6',
    nameI18n: { en: 'Small', ar: 'صغير' },
    descriptionI18n: { en: 'Fits a shoe box, up to 3 kg', ar: 'بحجم علبة حذاء، حتى 3 كغ' },
  },
  {
    slug: 'medium',
    price: 2.5,
    picture: '1f4e6',
    nameI18n: { en: 'Medium', ar: 'متوسط' },
    descriptionI18n: { en: 'Fits a rucksack, up to 10 kg', ar: 'بحجم حقيبة ظهر، حتى 10 كغ' },
  },
  {
    slug: 'large',
    price: 5,
    picture: '1f6d2',
    nameI18n: { en: 'Large', ar: 'كبير' },
    descriptionI18n: { en: 'Fits the boot of a car, up to 25 kg', ar: 'بحجم صندوق سيارة، حتى 25 كغ' },
  },
  {
    slug: 'extra-large',
    price: 12,
    picture: '1f69a',
    nameI18n: { en: 'Extra large', ar: 'كبير جداً' },
    descriptionI18n: { en: 'Needs a van and two people', ar: 'يحتاج إلى شاحنة صغيرة وشخصين' },
  },
]);

/**
 * This factor compares the methods with each other and has nothing to do with the `priceFactor` of
 * a country. Same-day delivery stands at 1.6 to 1: where the ordinary way costs 1.5 dinars, it
 * comes to 2.4.
 */
export const shippingMethods = named('shipping', [
  {
    priceFactor: 1,
    nameI18n: { en: 'Varko pay & ship', ar: 'توصيل فاركو' },
    descriptionI18n: {
      en: 'A courier collects the parcel from your door.',
      ar: 'يستلم المندوب الطرد من باب منزلك.',
    },
  },
  {
    priceFactor: 1.6,
    nameI18n: { en: 'Same-day delivery', ar: 'توصيل في اليوم نفسه' },
    descriptionI18n: {
      en: 'Collected before noon, delivered before night.',
      ar: 'يُستلم قبل الظهر ويصل قبل الليل.',
    },
  },
]);

/**
 * Slots are texts without an id or a machine-readable time, so nothing can be calculated from
 * them. Those for delivery run on without a gap from 9 am to 9 pm; those for pickup leave out noon
 * to 4 pm.
 */
export const slots: Record<'delivery' | 'pickup', Localised[]> = {
  delivery: [
    { en: '9 am to 1 pm', ar: '9 صباحاً إلى 1 ظهراً' },
    { en: '1 pm to 5 pm', ar: '1 ظهراً إلى 5 مساءً' },
    { en: '5 pm to 9 pm', ar: '5 مساءً إلى 9 مساءً' },
  ],
  pickup: [
    { en: '8 am to 12 noon', ar: '8 صباحاً إلى 12 ظهراً' },
    { en: '4 pm to 8 pm', ar: '4 مساءً إلى 8 مساءً' },
  ],
};

/**
 * `countries` holds two-letter codes. A country that no entry lists has no way to pay, so a new
 * one has to be added here as well.
 */
export const paymentMethods = named('payment', [
  {
    countries: ['KW'],
    picture: '1f3e6',
    nameI18n: { en: 'KNET', ar: 'KNET' },
    descriptionI18n: { en: 'Kuwaiti debit cards', ar: 'بطاقات السحب الكويتية' },
  },
  {
    countries: ['KW', 'SA', 'IN'],
    picture: '1f4b3',
    nameI18n: { en: 'Credit Card', ar: 'بطاقة ائتمان' },
    descriptionI18n: { en: 'Cards from any bank', ar: 'بطاقات جميع البنوك' },
  },
]);

/** Groups of items across the departments: by kind, or by department. */
export const tags = named('tag', [
  {
    nameI18n: { en: 'Gifts', ar: 'هدايا' },
    covers: ['Wristwatches', 'Rings', 'Soft toys', 'Vases', 'Beads & bracelets', 'Purses & clutches'],
  },
  {
    nameI18n: { en: 'Back to school', ar: 'العودة إلى المدارس' },
    covers: ['Backpacks', 'Laptops', 'Novels & sets', 'Painting'],
  },
  { nameI18n: { en: 'Desert season', ar: 'موسم البر' }, covers: ['Tents', 'Boots', 'Telescopes', 'Radios'] },
  {
    nameI18n: { en: 'By the sea', ar: 'على البحر' },
    covers: ['Diving', 'Fishing', 'Kites & outdoor toys', 'Sunglasses'],
  },
  { nameI18n: { en: 'First flat', ar: 'البيت الأول' }, covers: ['Home & kitchen'] },
  {
    nameI18n: { en: 'Vintage', ar: 'كلاسيكيات' },
    covers: ['Home phones', 'Clocks', 'Televisions', 'Photo cameras', 'Radios'],
  },
]);

/**
 * `covers` works as it does for the tags: 'Fashion' is a whole department, 'Teapots' a single
 * kind. An inactive promotion stays in the list with its id, so it can be switched on without
 * becoming a new record.
 */
export const promotions = named('promotion', [
  {
    active: true,
    nameI18n: { en: 'For long evenings', ar: 'لأمسيات طويلة' },
    covers: ['Novels & sets', 'Puzzles & games', 'Teapots', 'Chairs'],
  },
  { active: false, nameI18n: { en: 'Eid outfits', ar: 'إطلالات العيد' }, covers: ['Fashion'] },
  {
    active: true,
    nameI18n: { en: 'Get moving', ar: 'حان وقت الحركة' },
    covers: ['Bicycles', 'Trainers', 'Tennis', 'Skateboards', 'Footballs'],
  },
]);

/** The departments that the home page shows strips of. */
export const featuredDepartments = ['Accessories', 'Home & kitchen', 'Sound & cameras'];

/**
 * Unlike the lists above, banners get no id.
 */
export interface BannerSeed {
  title: Localised;
  subtitle: Localised;
  /**
   * Two colours, in the order in which one passes into the other.
   */
  colours: [from: string, to: string];
  /**
   * Emoji by their code points. A hyphen joins the code points of one emoji, so '1f6cb-fe0f' is a
   * single picture.
   */
  pictures: string[];
  /** A path of the app; a department's English name leads to that department. */
  link: string;
}
/**
 * The first link is a department's name and must match it to the letter; the other two are paths.
 */
export const banners: BannerSeed[] = [
  {
    title: { en: 'Desert season is here', ar: 'بدأ موسم البر' },
    subtitle: { en: 'Tents, boots and bicycles from your neighbours', ar: 'خيام وأحذية ودراجات من جيرانك' },
    colours: ['#4736bf', '#8a7bf0'],
    pictures: ['26fa', '1f6b2'],
    link: 'Sport & outdoors',
  },
  {
    title: { en: 'Good things, smaller prices', ar: 'أشياء جميلة بأسعار أقل' },
    subtitle: { en: 'Everything that is reduced this week', ar: 'كل ما خُفّض سعره هذا الأسبوع' },
    colours: ['#e8613c', '#f7b267'],
    pictures: ['1f45c', '231a'],
    link: 'viewAllCategory/discounted',
  },
  {
    title: { en: 'Let it find a new home', ar: 'دعها تجد بيتاً جديداً' },
    subtitle: { en: 'List your first item in five minutes', ar: 'اعرض قطعتك الأولى في خمس دقائق' },
    colours: ['#0b7a75', '#5cc9a7'],
    pictures: ['1f6cb-fe0f', '1fab4'],
    link: 'sell',
  },
];
