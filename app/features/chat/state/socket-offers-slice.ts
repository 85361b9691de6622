import type { Changes } from '#/core/base/reducer';
import type { Id } from '#/core/records';
import type { Offer } from './chat-records';
import type { SocketState } from './socket-slice';

/** A part of the `socket` slice: the way from a product into a conversation, and the offers. */

/** Finds the conversation of this buyer, seller and product, or opens it. */
export interface ConversationRequest {
  seller_id: Id;
  buyer_id: Id;
  app_product_id: Id;
  payload: { isShowDelete?: boolean };
}
/** An offer that the product page sends along. The price is as the buyer typed it. */
export interface DirectOffer {
  price: string | number;
  isDirectMakeOffer: boolean;
  app_product_id: Id;
}
export interface NewOffer {
  userId: Id;
  data: { price: string | number; productId: Id };
}
/** Where a button was pressed. The message that tells of the outcome goes there, whatever is on screen by then. */
export interface InConversation {
  conversationId: Id;
}
export interface OfferAnswer {
  sellerId: Id;
  offerId: Id;
}
export interface OfferDetailRequest {
  isSeller: boolean;
  /** The seller record's id for a seller. */
  userId: Id;
  offerId?: Id;
}

export interface OffersState {
  isMakeOfferLoading: boolean;
  isDirectOfferSuccess: boolean;
  isCreatingOffer: boolean;
  createOfferError: string | null;
  /** The sheet that has sent the offer is still open. It shows why the offer is refused. */
  isOfferSheetOpen: boolean;
  /** This flag, the next two and `isDirectOfferSuccess` are signals: the screen that acts on one lowers it. */
  isOfferSuccess: boolean;
  isOfferAccepted: boolean;
  isOfferRejected: boolean;
  offerAcceptedPrice: number;
  /** The offer just created, or only the id of the one just accepted. */
  offerData: Partial<Offer>;
  /** An offer is being answered, or the conversation's product is loading. */
  isLoading: boolean;
  /** The offers that the seller has answered. The buttons make way at once, and not only when the buyer hears of it. */
  answeredOffers: Id[];
}

export const offersState: OffersState = {
  isMakeOfferLoading: false,
  isDirectOfferSuccess: false,
  isCreatingOffer: false,
  createOfferError: null,
  isOfferSheetOpen: false,
  isOfferSuccess: false,
  isOfferAccepted: false,
  isOfferRejected: false,
  offerAcceptedPrice: 0,
  offerData: {},
  isLoading: false,
  answeredOffers: [],
};

export const offersActions = {
  getConversation: (data: ConversationRequest, payload?: DirectOffer) => ({ data, payload }),
  switchMakeOfferLoader: (status: boolean) => ({ status }),
  updateDirectOfferSuccess: (status: boolean) => ({ status }),
  createOffer: (data: NewOffer & InConversation) => ({ data }),
  createOfferSuccess: (data: Offer) => ({ data }),
  createOfferError: (message?: string) => ({ message }),
  resetOfferError: () => ({}),
  acceptOffer: (data: OfferAnswer & InConversation & { offerPrice: number }) => ({ data }),
  rejectOffer: (data: OfferAnswer & InConversation & { body: { reason: string } }) => ({ data }),
  answerOfferFail: (offerId: Id) => ({ offerId }),
  setIsLoading: (status: boolean) => ({ status }),
  setIsOfferSuccess: (data: boolean) => ({ data }),
  setIsOfferAccepted: (data: boolean, offer?: Pick<Offer, 'id'>) => ({ data, offer }),
  setIsOfferRejected: (data: boolean) => ({ data }),
  setOfferAcceptedPrice: (data: number) => ({ data }),
  requestOfferDetail: (data: OfferDetailRequest) => ({ data }),
  setOffersDetail: (data: Record<Id, Offer | null>) => ({ data }),
  setConversationOfferId: (id: Id | null) => ({ id }),
};

const answered = ({ answeredOffers }: SocketState, { data }: { data: OfferAnswer }) => ({
  isLoading: true,
  answeredOffers: [...answeredOffers, data.offerId],
});

export const offersChanges = {
  getConversation: () => ({ isMakeOfferLoading: true }),
  switchMakeOfferLoader: (_, { status }) => ({ isMakeOfferLoading: status }),
  updateDirectOfferSuccess: (_, { status }) => ({ isDirectOfferSuccess: status, isMakeOfferLoading: false }),
  createOffer: () => ({ isCreatingOffer: true, createOfferError: null, isOfferSheetOpen: true }),
  createOfferSuccess: (_, { data }) => ({ isCreatingOffer: false, offerData: data }),
  createOfferError: (_, { message }) => ({
    isCreatingOffer: false,
    createOfferError: message ?? null,
    isOfferSuccess: false,
    isMakeOfferLoading: false,
  }),
  resetOfferError: () => ({ createOfferError: null, isOfferSheetOpen: false }),
  acceptOffer: answered,
  rejectOffer: answered,
  answerOfferFail: ({ answeredOffers }, { offerId }) => ({
    isLoading: false,
    answeredOffers: answeredOffers.filter((id) => id !== offerId),
  }),
  setIsLoading: (_, { status }) => ({ isLoading: status }),
  setIsOfferSuccess: (_, { data }) => ({ isOfferSuccess: data }),
  setIsOfferAccepted: (_, { data, offer }) => ({ isOfferAccepted: data, offerData: offer ?? {} }),
  setIsOfferRejected: (_, { data }) => ({ isOfferRejected: data }),
  setOfferAcceptedPrice: (_, { data }) => ({ offerAcceptedPrice: data }),
  setOffersDetail: ({ offersDetail }, { data }) => ({ offersDetail: { ...offersDetail, ...data } }),
  setConversationOfferId: (_, { id }) => ({ conversationOfferId: id }),
} satisfies Changes<SocketState, typeof offersActions>;
