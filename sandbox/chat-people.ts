import type { Localised } from '#/core/records';
import { accountOf, otherSide, say, sideOf, type Message, type Talk } from './chat';
import type { Marketplace } from './marketplace';
import { answerOffer, openOffer } from './offers';

/** A seller agrees to this share of the price, and finds anything less too low. */
const fairShare = 0.85;
const thinkingTime = 1500;

const sellerAnswers: Localised[] = [
  { en: 'Hello! Yes, it is still available.', ar: 'مرحباً! نعم، ما زال متوفراً.' },
  {
    en: 'It is just as on the photos. I can send you more of them tonight.',
    ar: 'القطعة كما في الصور تماماً، ويمكنني إرسال المزيد منها الليلة.',
  },
  {
    en: 'The price is a little flexible: send me an offer.',
    ar: 'السعر قابل للتفاوض قليلاً، أرسل لي عرضاً.',
  },
];
const buyerAnswers: Localised[] = [
  { en: 'Thank you for the quick answer!', ar: 'شكراً على الرد السريع!' },
  {
    en: 'I like it. Ask me for an offer, and I will make one.',
    ar: 'أعجبتني القطعة. اطلب مني عرضاً وسأقدّمه لك.',
  },
];
const thanks: Localised = { en: 'Wonderful, I will pay right away.', ar: 'رائع، سأدفع حالاً.' };
const pity: Localised = { en: 'What a pity. Maybe next time!', ar: 'يا للأسف. ربما في المرة القادمة!' };

const priceIn = (price: number) => ({
  offer: {
    en: `I would like to buy it for ${price} KWD`,
    ar: `KWD ${price} - هذا عرضي لشراء المنتج`,
  },
  accepted: {
    en: `Offer Accepted, I am ready to sell for ${price} KWD\nPending payment by the buyer`,
    ar: `تم قبول العرض\nأوافق على البيع بسعر ${price} KWD\nبانتظار الدفع من المشتري`,
  },
});

/** What the person at the other end says to a message. */
function answerTo(
  market: Marketplace,
  talk: Talk,
  message: Message,
): Pick<Message, 'type'> & Partial<Message> {
  const { listing, buyer, messages } = talk;
  // Whoever is asked sells when the buyer writes.
  const isSeller = message.author === buyer;
  if (message.type === 'offer_accepted') return { type: 'string', text: thanks };
  if (message.type === 'offer_rejected') return { type: 'string', text: pity };

  const offer = market.offers.find(({ id }) => id === message.payload.id);
  if (isSeller && offer?.status === 'active') {
    const isFair = offer.price >= listing.discountedPrice * fairShare;
    answerOffer(offer, isFair);
    return isFair
      ? { type: 'offer_accepted', text: priceIn(offer.price).accepted, payload: { id: offer.id } }
      : { type: 'offer_rejected', text: { en: 'Price is too low', ar: 'السعر منخفض جدا' } };
  }
  const isAsked = typeof message.text === 'string' && /offer|عرض/i.test(message.text);
  if (!isSeller && isAsked && listing.acceptOffers && listing.currentStock > 0) {
    const price = Math.ceil(listing.discountedPrice * 0.9);
    const { id } = openOffer(market, { buyer, listing, price });
    return { type: 'offer', text: priceIn(price).offer, payload: { id, price } };
  }
  const answers = isSeller ? sellerAnswers : buyerAnswers;
  const given = messages.filter(({ author }) => author !== message.author).length;
  return { type: 'string', text: answers[given % answers.length] };
}

/** Everybody without a password answers by themselves after a moment: every offer, and the last of several texts. */
export function bringToLife(market: Marketplace) {
  const thinking = new Map<Talk, NodeJS.Timeout>();
  market.talkListeners.add((talk, message) => {
    const side = sideOf(talk, message.author);
    const other = side && accountOf(talk, otherSide(side));
    if (!other || other.password || !message.author.password) return;
    const answer = () => void say(market, talk, { author: other, ...answerTo(market, talk, message) });
    const timer = setTimeout(answer, thinkingTime).unref();
    if (message.type !== 'string') return;
    clearTimeout(thinking.get(talk));
    thinking.set(talk, timer);
  });
}
