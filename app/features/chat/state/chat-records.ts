import type { DateText, Id } from '#/core/records';

/** The chat service writes its fields in snake case; offers come from the marketplace. */

export interface ChatUser {
  _id: Id;
  firstName?: string;
  lastName?: string;
  displayName?: string;
  profileImage?: string;
  isOnline?: boolean;
  deletionRequested?: boolean;
  deleted?: boolean;
}

/** The product as the chat service keeps it. */
export interface ChatProduct {
  _id: Id;
  images?: string[];
  /** The id of the seller record, which the seller's offer calls take. */
  sellerId?: Id;
  /** 0 or less: no longer available. */
  currentStock?: number;
  acceptOffers?: boolean;
  /** No offers are taken until then. */
  promotedTill?: DateText;
}

/** An offer's message names the offer; the offered price is as the buyer typed it. */
export interface MessagePayload {
  id?: Id;
  price?: string | number;
}

export interface ConversationMessage {
  _id?: Id;
  /** "string" for text, "offer", "offer_accepted", "offer_rejected", "image", or any text that contains "video". */
  type: string;
  message?: string;
  /** The address of the photo or video. */
  media?: string | null;
  payload?: MessagePayload;
  user_id: Id;
  createdAt: DateText;
  /** An administrator withdrew the message. */
  soft_delete_by_admin?: boolean;
}

/** What a buyer and a seller say about one product. */
export interface Conversation {
  /** The record's own id, for deletion only. */
  _id: Id;
  /** The conversation's key everywhere else, and the name of its realtime event. */
  reference_id: Id;
  /** Lists can hold the bare user id. */
  buyer_id: ChatUser | Id;
  seller_id: ChatUser | Id;
  app_product_id?: ChatProduct;
  buyer_unread_count?: number;
  seller_unread_count?: number;
  last_message?: ConversationMessage;
  active_offer?: boolean;
  offer_accepted?: boolean;
  offer_id?: Id;
  /** The open offer, the only one that the seller can still answer. */
  current_offer?: Id | null;
  blocked_by?: ConversationSide | null;
}
export type ConversationSide = 'buyer' | 'seller';

export interface ConversationDetail {
  conversation?: Conversation;
  /** Oldest first. */
  messages: ConversationMessage[];
  /** The connection that stood when the app asked for it. */
  askedOver?: string | null;
}

export interface OutgoingChatMessage {
  /** The conversation's key. */
  conversationId: Id;
  /** Only with a text sent over the realtime connection. */
  token?: string | null;
  messagePayload: {
    message: string;
    type: 'string' | 'offer' | 'offer_accepted' | 'offer_rejected';
    media: null;
    payload: MessagePayload;
    user_id: Id;
  };
}

/** Any other status hides an offer's card and buttons. */
export type OfferStatus = 'active' | 'accepted' | (string & {});

export interface Offer {
  id: Id;
  price: number;
  commission?: number;
  shippingPrice?: number;
  sellerEarning?: number;
  status: OfferStatus;
  /** The seller's deadline to answer. */
  validTill?: DateText;
  /** The buyer's deadline to pay. */
  checkoutValidTill?: DateText;
  productId: Id;
}

/** How many conversations hold unread messages. */
export interface ConversationCounts {
  buyingConversationCount?: number;
  sellingConversationCount?: number;
}
