import type { Language, Localised } from '#/core/records';
import type {
  ChatUser,
  Conversation,
  ConversationMessage,
  ConversationSide,
  MessagePayload,
} from '#/features/chat/state/chat-records';
import { idOf } from './data/deterministic';
import { newId, type Account, type Listing, type Marketplace, type PriceOffer } from './marketplace';

/** What somebody wrote. The seed knows it in both languages. */
type Words = Localised | string;

export interface Message {
  id: string;
  type: string;
  text: Words;
  media?: string;
  payload: MessagePayload;
  author: Account;
  createdAt: string;
  /** An administrator has withdrawn it. */
  isWithdrawn?: boolean;
}

/** What a buyer and a seller say about one listing. */
export interface Talk {
  id: string;
  /** The key by which the app knows it. */
  key: string;
  buyer: Account;
  listing: Listing;
  /** The oldest first. */
  messages: Message[];
  unread: Record<ConversationSide, number>;
  /** Who has deleted it from the own list. It comes back with the next message. */
  hiddenFor: Set<ConversationSide>;
  offer?: PriceOffer;
}

export const accountOf = ({ buyer, listing }: Talk, side: ConversationSide) =>
  side === 'buyer' ? buyer : listing.seller.account;
export const sideOf = (talk: Talk, account: Account | undefined): ConversationSide | undefined =>
  (['buyer', 'seller'] as const).find((side) => accountOf(talk, side) === account);
export const otherSide = (side: ConversationSide) => (side === 'buyer' ? 'seller' : 'buyer');

export const blockedBy = (talk: Talk) =>
  (['buyer', 'seller'] as const).find((side) =>
    accountOf(talk, side).blocked.has(accountOf(talk, otherSide(side)).id),
  );

export function openTalk(talks: Talk[], buyer: Account, listing: Listing): Talk {
  const known = talks.find((talk) => talk.buyer === buyer && talk.listing === listing);
  if (known) return known;
  const talk: Talk = {
    id: idOf('talk', buyer.id, listing.id),
    key: idOf('talk key', buyer.id, listing.id),
    buyer,
    listing,
    messages: [],
    unread: { buyer: 0, seller: 0 },
    hiddenFor: new Set(),
  };
  talks.push(talk);
  return talk;
}

/** Who follows the conversations live: the realtime connections, and the people who answer by themselves. */
export type Listener = (talk: Talk, message: Message) => void;

type NewMessage = Pick<Message, 'author' | 'type'> & Partial<Message>;

/** Adds a message to a conversation and tells everybody who follows it. A blocked one takes no more. */
export function say(market: Marketplace, talk: Talk, { author, ...rest }: NewMessage): Message | undefined {
  const side = sideOf(talk, author);
  if (!side || blockedBy(talk)) return undefined;
  const message: Message = {
    id: newId(),
    text: '',
    payload: {},
    createdAt: new Date().toISOString(),
    author,
    ...rest,
  };
  talk.messages.push(message);
  talk.hiddenFor.clear();
  talk.unread[otherSide(side)] += 1;
  if (message.type === 'offer') talk.offer = market.offers.find(({ id }) => id === message.payload.id);
  market.talkListeners.forEach((listen) => listen(talk, message));
  return message;
}

const wordsIn = (words: Words, language: Language) =>
  typeof words === 'string' ? words : (words[language] ?? words.en ?? '');

export const messageRecord = (
  message: Message,
  language: Language,
): ConversationMessage & { _id: string } => ({
  _id: message.id,
  type: message.type,
  message: wordsIn(message.text, language),
  media: message.media ?? null,
  payload: message.payload,
  user_id: message.author.id,
  createdAt: message.createdAt,
  ...(message.isWithdrawn && { soft_delete_by_admin: true }),
});

const userRecord = (market: Marketplace, account: Account): ChatUser => ({
  _id: account.id,
  firstName: account.firstName,
  lastName: account.lastName,
  displayName: account.displayName,
  profileImage: account.profileImage,
  // People who answer by themselves always seem to be there.
  isOnline: !account.password || market.online.has(account.id),
  deletionRequested: account.isClosing,
});

/** A conversation as one of its two sides sees it. Lists give the reader's own side as a bare id. */
export function talkRecord(
  market: Marketplace,
  talk: Talk,
  language: Language,
  reader?: ConversationSide,
): Conversation {
  const { listing, offer, unread } = talk;
  const last = talk.messages.at(-1);
  const person = (side: ConversationSide) =>
    side === reader ? accountOf(talk, side).id : userRecord(market, accountOf(talk, side));
  return {
    _id: talk.id,
    reference_id: talk.key,
    buyer_id: person('buyer'),
    seller_id: person('seller'),
    app_product_id: {
      _id: listing.id,
      images: listing.images,
      sellerId: listing.seller.id,
      currentStock: listing.currentStock,
      acceptOffers: listing.acceptOffers,
      promotedTill: listing.promotedTill,
    },
    buyer_unread_count: unread.buyer,
    seller_unread_count: unread.seller,
    last_message: last && messageRecord(last, language),
    active_offer: offer?.status === 'active',
    offer_accepted: offer?.status === 'accepted',
    offer_id: offer?.id,
    current_offer: offer?.status === 'active' ? offer.id : null,
    blocked_by: blockedBy(talk),
  };
}
