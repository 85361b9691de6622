import type { Id, PriceBreakdown } from '#/core/records';
import { find } from './call';
import { cities, countries } from './data/countries';
import { boxSizes, shippingMethods } from './data/settings';
import type { Listing, Order } from './marketplace';
import { notFound } from './refusals';

export interface Parcel {
  shippingMethodId?: Id;
  boxSizeId?: Id;
  /** Where the courier collects it. */
  areaId?: Id;
  /** Where the courier drives. Without one, wherever the area lies. */
  country?: string;
}

/** What a delivery costs in the currency of its country. */
export function deliveryCharge({ shippingMethodId, boxSizeId, areaId, country: within }: Parcel): number {
  const undeliverable = () => notFound('We do not deliver there yet.', 'لا نوصل إلى هذه المنطقة بعد.');
  const method = find(shippingMethods, shippingMethodId, undeliverable);
  const box = find(boxSizes, boxSizeId, undeliverable);
  const city = cities.find(({ areas }) => areas.some(({ id }) => id === areaId));
  const country = countries.find(({ alpha2Code }) => alpha2Code === city?.country);
  if (!country || (within && within !== country.alpha2Code)) throw undeliverable();
  return Math.round(box.price * method.priceFactor * country.priceFactor * 4) / 4;
}

const exact = (amount: number) => Math.round(amount * 1000) / 1000;

/** What the marketplace keeps of a sale. */
const commission = 0.12;
export const earningOf = (price: number) => exact(price * (1 - commission));

/** The marketplace's share of a price, in percent. */
export const commissionRate = exact(100 * (1 - earningOf(1)));

/** The seller pays the commission and the delivery out of the price. */
export function priceBreakdown(salePrice: number, parcel: Parcel): PriceBreakdown {
  const shippingPrice = deliveryCharge(parcel);
  const commissionAmount = exact(salePrice - earningOf(salePrice));
  return { salePrice, commissionAmount, shippingPrice, price: exact(earningOf(salePrice) - shippingPrice) };
}

/** What the courier of a sold item costs its seller: nothing, if the seller brings it. */
export function deliveryOf({ freeShipping, boxSizeId, shippingMethodId, pickupAddress, seller }: Listing) {
  const areaId = (pickupAddress ?? seller.account.address[0])?.areaId;
  const isReached = cities.some(({ areas }) => areas.some(({ id }) => id === areaId));
  if (freeShipping || !boxSizeId || !shippingMethodId || !isReached) return 0;
  return deliveryCharge({ boxSizeId, shippingMethodId, areaId });
}

/** What the seller gets for a sale, as the price and the offer have promised. */
export const saleEarning = ({ listing, price }: Pick<Order, 'listing' | 'price'>) =>
  exact(earningOf(price) - deliveryOf(listing));

/** Below this, commission and delivery would eat up the price. */
export const minimumPrice = (parcel: Parcel) => Math.ceil(deliveryCharge(parcel) * 1.5 * 2) / 2;
