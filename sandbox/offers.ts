/*
 * Lets a buyer propose a price for a listing and the seller accept or reject it. makeOffer checks
 * the listing and the price, then openOffer puts an active offer at the head of the market's
 * shared list, where offersBy and offersTo find it for either side. An answer is possible once and
 * only before validTill; acceptance then starts a second deadline, for the checkout. Records leave
 * through offerRecord, which works out commission and earning afresh.
 */
import type { Offer } from '#/features/chat/state/chat-records';
import { find, type Call, type Routes } from './call';
import { newId, type Account, type Listing, type Marketplace, type PriceOffer } from './marketplace';
import { notFound, unprocessable } from './refusals';
import { deliveryOf, earningOf, saleEarning } from './selling-prices';
import { ownSeller } from './selling-seller';

/** The lowest share of its price that can be offered for an item. */
const leastShare = 0.75;
const hour = 3_600_000;
/** How long a seller has to answer, and then the buyer to pay. */
const answerWithin = 48 * hour;
const payWithin = 24 * hour;

const inTime = (milliseconds: number) => new Date(Date.now() + milliseconds).toISOString();

export function openOffer(
  market: Marketplace,
  { buyer, listing, price }: { buyer: Account; listing: Listing; price: number },
): PriceOffer {
  const offer: PriceOffer = {
    id: newId(),
    buyer,
    listing,
    price,
    status: 'active',
    validTill: inTime(answerWithin),
  };
  market.offers.unshift(offer);
  return offer;
}

/**
 * Both dates are UTC texts from toISOString, which sort as text in order of time. Expiry is not
 * written to the status here: an offer that ran out still reads 'active', so the status alone
 * doesn't tell.
 */
const isOpen = ({ status, validTill = '' }: PriceOffer) =>
  status === 'active' && validTill > new Date().toISOString();

/** The seller says yes or no. Afterwards the offer can't be answered again. */
export function answerOffer(offer: PriceOffer, isAccepted: boolean) {
  if (!isOpen(offer)) {
    throw unprocessable('This offer can no longer be answered.', 'لم يعد بالإمكان الرد على هذا العرض.');
  }
  offer.status = isAccepted ? 'accepted' : 'rejected';
  if (isAccepted) offer.checkoutValidTill = inTime(payWithin);
}

/**
 * Rounds to three decimals, which also clears the residue of binary fractions: 0.1 + 0.2 gives
 * 0.30000000000000004 and comes out as 0.3.
 */
const exact = (amount: number) => Math.round(amount * 1000) / 1000;

/**
 * The buyer's account and the whole listing are taken out before the spread, so that the answer
 * carries just the listing's id.
 */
function offerRecord({ listing, buyer: _, ...offer }: PriceOffer): Offer {
  return {
    ...offer,
    commission: exact(offer.price - earningOf(offer.price)),
    shippingPrice: deliveryOf(listing),
    sellerEarning: saleEarning({ listing, price: offer.price }),
    productId: listing.id,
  };
}

function makeOffer(call: Call) {
  const buyer = call.owner();
  const listing = find(call.market.listings, call.text('productId'));
  const price = Number(call.body.price);
  if (listing.seller.account === buyer) {
    throw unprocessable('You cannot buy your own item.', 'لا يمكنك شراء منتجك.');
  }
  if (!listing.acceptOffers || listing.currentStock < 1) {
    throw unprocessable('This item takes no offers.', 'لا تُقبل العروض على هذا المنتج.');
  }
  // The test is negated so that a missing or unreadable price, which Number turns into NaN, is
  // refused too; a plain "less than" would let NaN through. With a discounted price of 10 the
  // limit is 7.5: an offer of 7.5 passes, 7.4 doesn't.
  if (!(price >= listing.discountedPrice * leastShare)) {
    const least = exact(listing.discountedPrice * leastShare);
    throw unprocessable(
      `Please offer ${least} ${listing.currency} or more.`,
      `يرجى تقديم ${least} ${listing.currency} أو أكثر.`,
    );
  }
  return offerRecord(openOffer(call.market, { buyer, listing, price }));
}

const offersTo = (call: Call) => {
  const seller = ownSeller(call);
  return call.market.offers.filter(({ listing }) => listing.seller === seller);
};
const offersBy = (call: Call) => {
  const buyer = call.owner();
  return call.market.offers.filter((offer) => offer.buyer === buyer);
};
const noOffer = () => notFound('There is no such offer.', 'لا يوجد عرض كهذا.');
const named = (offers: PriceOffer[], call: Call) => find(offers, call.path.offerId, noOffer);

export const offerRoutes: Routes = {
  'POST api/Users/:userId/offers': makeOffer,
  'GET api/Users/:userId/offers': (call) => offersBy(call).map(offerRecord),
  'GET api/Users/:userId/offers/:offerId': (call) => offerRecord(named(offersBy(call), call)),
  'GET api/Sellers/:sellerId/offers/:offerId': (call) => offerRecord(named(offersTo(call), call)),
  'POST api/Sellers/:sellerId/offers/:offerId/accept': (call) =>
    answerOffer(named(offersTo(call), call), true),
  'POST api/Sellers/:sellerId/offers/:offerId/reject': (call) => {
    call.text('reason');
    answerOffer(named(offersTo(call), call), false);
  },
};
