import type { Coupon, Localised } from '#/core/records';
import type { Call } from './call';
import { countries } from './data/countries';
import type { Listing } from './marketplace';
import { badRequest, notFound } from './refusals';
import { daysAgo } from './seed-accounts';

/** Amounts are in Kuwaiti dinars; the other countries have theirs at their price factor. */
interface CouponSeed extends Pick<
  Coupon,
  'couponCode' | 'discountType' | 'discountValue' | 'maximumDiscount'
> {
  name: Localised;
  description: Localised;
  validFor: number;
  /** Some are only for those who know the code. */
  visible: boolean;
  /** The display name of the only seller whose items it is good for. */
  seller?: string;
}

const coupons: CouponSeed[] = [
  {
    couponCode: 'AHLAN10',
    name: { en: 'Welcome to Varko', ar: 'أهلاً بك في فاركو' },
    description: { en: '10% off your order', ar: 'خصم 10% على طلبك' },
    discountType: 'percent',
    discountValue: 10,
    maximumDiscount: 5,
    validFor: 60,
    visible: true,
  },
  {
    couponCode: 'WEEKEND3',
    name: { en: 'For the weekend', ar: 'لعطلة نهاية الأسبوع' },
    description: { en: 'A fixed amount off any item', ar: 'مبلغ ثابت يُخصم من أي منتج' },
    discountType: 'flat',
    discountValue: 3,
    validFor: 9,
    visible: true,
  },
  {
    couponCode: 'YOUSEF15',
    name: { en: 'From yousef_resells', ar: 'من yousef_resells' },
    description: { en: '15% off this seller’s items', ar: 'خصم 15% على منتجات هذا البائع' },
    discountType: 'percent',
    discountValue: 15,
    maximumDiscount: 20,
    validFor: 30,
    visible: false,
    seller: 'yousef_resells',
  },
  {
    couponCode: 'SUMMER25',
    name: { en: 'Summer sale', ar: 'تخفيضات الصيف' },
    description: { en: '25% off everything', ar: 'خصم 25% على كل شيء' },
    discountType: 'percent',
    discountValue: 25,
    validFor: -20,
    visible: false,
  },
];

function couponRecord(call: Call, coupon: CouponSeed, countryCode?: string): Coupon {
  const { couponCode, discountType, discountValue, maximumDiscount, validFor, visible } = coupon;
  const { priceFactor } = countries.find(({ alpha2Code }) => alpha2Code === countryCode) ?? countries[0];
  return {
    couponCode,
    name: call.say(coupon.name),
    description: call.say(coupon.description),
    validTill: daysAgo(-validFor),
    visible,
    discountType,
    discountValue: discountType === 'flat' ? discountValue * priceFactor : discountValue,
    maximumDiscount: maximumDiscount && maximumDiscount * priceFactor,
  };
}

export const couponsOf = (call: Call) =>
  coupons.filter(({ validFor }) => validFor > 0).map((coupon) => couponRecord(call, coupon, call.country));

/** The coupon of a code, if it is good for this listing. */
export function couponFor(call: Call, code: string, listing: Listing): Coupon {
  const coupon = coupons.find(({ couponCode }) => couponCode === code.trim().toUpperCase());
  if (!coupon) throw notFound('There is no coupon with this code.', 'لا يوجد كوبون بهذا الرمز.');
  if (coupon.validFor <= 0) throw badRequest('This coupon has expired.', 'انتهت صلاحية هذا الكوبون.');
  if (coupon.seller && coupon.seller !== listing.seller.account.displayName) {
    throw badRequest(
      `This coupon is only good for items of ${coupon.seller}.`,
      `هذا الكوبون صالح لمنتجات ${coupon.seller} فقط.`,
    );
  }
  return couponRecord(call, coupon, listing.country);
}
