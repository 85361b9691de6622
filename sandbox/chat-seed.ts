import type { Localised } from '#/core/records';
import { openTalk, type Message, type Talk } from './chat';
import { idOf } from './data/deterministic';
import type { Account, Listing, Marketplace } from './marketplace';
import { answerOffer, openOffer } from './offers';
import { daysAgo } from './seed-accounts';

type Line = Partial<Message> & { by: 'buyer' | 'seller'; text?: Localised };

const said = (by: Line['by'], en: string, ar: string, more: Partial<Message> = {}): Line => ({
  by,
  text: { en, ar },
  ...more,
});

/** Fills a conversation whose last message is some days old. */
function fill(market: Marketplace, buyer: Account, listing: Listing, days: number, lines: Line[]): Talk {
  const talk = openTalk(market.talks, buyer, listing);
  talk.messages = lines.map(({ by, ...message }, index) => ({
    id: idOf('message', talk.id, index),
    type: 'string',
    text: '',
    payload: {},
    author: by === 'buyer' ? buyer : listing.seller.account,
    // The first part was said on the day before.
    createdAt: daysAgo(days + (lines.length - 1 - index) * 0.004 + (index < lines.length / 3 ? 1 : 0)),
    ...message,
  }));
  return talk;
}

/** An offer of the buyer, and the line that tells of it. */
function offered(market: Marketplace, buyer: Account, listing: Listing, share: number) {
  const price = Math.ceil(listing.discountedPrice * share);
  const offer = openOffer(market, { buyer, listing, price });
  const line = said(
    'buyer',
    `I would like to buy it for ${price} KWD`,
    `KWD ${price} - هذا عرضي لشراء المنتج`,
    {
      type: 'offer',
      payload: { id: offer.id, price },
    },
  );
  return { offer, line };
}

function accepted(offer: ReturnType<typeof openOffer>): Line {
  answerOffer(offer, true);
  return said(
    'seller',
    `Offer Accepted, I am ready to sell for ${offer.price} KWD\nPending payment by the buyer`,
    `تم قبول العرض\nأوافق على البيع بسعر ${offer.price} KWD\nبانتظار الدفع من المشتري`,
    { type: 'offer_accepted', payload: { id: offer.id } },
  );
}

/** What the sample buyer and the sample seller have talked about so far, with each other and with others. */
export function seedTalks(market: Marketplace) {
  const [buyer, seller, , ...others] = market.accounts;
  const inKuwait = market.listings.filter(({ country, acceptOffers }) => country === 'KW' && acceptOffers);
  const onSale = inKuwait.filter(
    ({ currentStock, salePrice, discountedPrice }) => currentStock > 0 && salePrice === discountedPrice,
  );
  const sold = onSale.filter((listing) => listing.seller === seller.seller);
  const foreign = onSale.filter((listing) => listing.seller !== seller.seller);
  const soldOut = inKuwait.filter(
    (listing) => listing.currentStock === 0 && listing.seller !== seller.seller,
  );
  // A marketplace can be opened with a handful of listings.
  if (sold.length < 4 || foreign.length < 40 || soldOut.length === 0) return;
  const unread = (talk: Talk, side: 'buyer' | 'seller', count: number) => (talk.unread[side] = count);

  unread(
    fill(market, buyer, sold[0], 0.3, [
      said('buyer', 'Hello! Does the box still exist?', 'مرحباً! هل ما زالت العلبة موجودة؟'),
      said('seller', 'It does, with the manual and the cable.', 'نعم، مع الدليل والسلك.'),
      said('buyer', 'Perfect. I will think about it.', 'ممتاز، سأفكر في الأمر.'),
      said('seller', 'Take your time 🙂', 'خذي وقتك 🙂'),
    ]),
    'buyer',
    1,
  );

  const [first, second, third] = [foreign[2], foreign[15], foreign[31]];
  const bid = offered(market, buyer, first, 0.9);
  fill(market, buyer, first, 0.02, [
    said('buyer', 'Good evening! Is it still available?', 'مساء الخير! هل ما زال متوفراً؟'),
    said('seller', 'Good evening, it is.', 'مساء النور، نعم.'),
    bid.line,
    accepted(bid.offer),
  ]).offer = bid.offer;

  unread(
    fill(market, buyer, second, 0.9, [
      said('buyer', 'Could you send a photo of the back?', 'هل يمكنك إرسال صورة من الخلف؟'),
      { by: 'seller', type: 'image', media: second.images[1] ?? second.images[0] },
      { by: 'seller', type: 'video/mp4', media: '/media/parcel.mp4' },
    ]),
    'buyer',
    2,
  );
  fill(market, buyer, third, 3, [
    said('seller', 'Call me, my number is *******', 'اتصلي بي، رقمي *******', { isWithdrawn: true }),
    said('buyer', 'Let us stay in the chat, please.', 'لنبقَ في المحادثة من فضلك.'),
  ]);
  fill(market, buyer, soldOut[0], 6, [
    said('buyer', 'Is the price final?', 'هل السعر نهائي؟'),
    said('seller', 'Sorry, it has just been sold.', 'عذراً، لقد بيع للتو.'),
  ]);

  const customers = others.filter(({ country, password }) => country === 'KW' && !password);
  const waiting = offered(market, customers[0], sold[1], 0.92);
  const talk = fill(market, customers[0], sold[1], 0.01, [
    said('buyer', 'What a beautiful piece!', 'يا لها من قطعة جميلة!'),
    said('seller', 'Thank you! It has served me well.', 'شكراً! لقد خدمتني جيداً.'),
    waiting.line,
  ]);
  talk.offer = waiting.offer;
  unread(talk, 'seller', 1);
  const low = offered(market, customers[1], sold[2], 0.76);
  answerOffer(low.offer, false);
  fill(market, customers[1], sold[2], 1.6, [
    low.line,
    said('seller', 'Price is too low', 'السعر منخفض جدا', { type: 'offer_rejected' }),
    said('buyer', 'I understand. What would be fair?', 'أتفهم ذلك. ما السعر المناسب؟'),
  ]).offer = low.offer;
}
