import { path } from '#/core/http/client';
import { api, chatApi } from '#/core/http/clients';
import type { Wrapped } from '#/core/http/response';
import type { Id, PickedMedia } from '#/core/records';
import { formFromDisk } from '#/platform/form-from-disk';
import type {
  Conversation,
  ConversationCounts,
  ConversationDetail,
  ConversationSide,
  Offer,
  OutgoingChatMessage,
} from './chat-records';
import type {
  ConversationPhoto,
  ConversationRequest,
  ConversationTab,
  NewOffer,
  OfferAnswer,
} from './socket-slice';

/** Conversations and their messages lie with the chat service, offers with the marketplace. */

// Conversations

export const getConversationService = (body: ConversationRequest) =>
  chatApi.post<Wrapped<{ reference_id: Id }>>('app/v1/conversations', body);

export const getConversationDetailService = (conversationId: Id) =>
  chatApi.get<Wrapped<ConversationDetail>>(path`app/v1/conversations/${conversationId}`);

type ConversationList = Wrapped<{ conversations: Conversation[] }>;

export const getConversationListBuyerService = (userId: Id) =>
  chatApi.get<ConversationList>(path`app/v1/buyers/${userId}/conversations`);

export const getConversationListSellerService = (userId: Id) =>
  chatApi.get<ConversationList>(path`app/v1/sellers/${userId}/conversations`);

export const getConversationCountService = (userId: Id) =>
  chatApi.get<Wrapped<ConversationCounts>>(path`app/v1/conversations/${userId}/unread-messages`);

export const readConversationService = (body: { reference_id: Id; userType: ConversationTab }) =>
  chatApi.put('app/v1/read/conversations', body);

/** Hides a conversation from one of its sides. */
export const deleteCoversationService = (id: Id, userScope: ConversationSide) =>
  chatApi.put(path`app/v1/conversations/${id}`, { userScope });

export const updateBlockStatusService = ({ id, status }: { id: Id; status: ConversationSide }) =>
  chatApi.put(path`app/v1/conversations/${id}/block/status`, { blocked_by: status });

// What is sent by a call and not over the realtime connection

export const sendConversationMediaService = (photo: ConversationPhoto) =>
  chatApi.post('app/v1/conversations/medias', photo);

/** A minute of video can have 130 MB, for which a slow line needs half an hour. */
const videoWithin = 60 * 60_000;
export const sendVideoConversationMediaService = (video: PickedMedia, userId: Id, conversationId: Id) =>
  chatApi.post('app/v1/conversations/medias-video', undefined, {
    timeLimit: videoWithin,
    transport: formFromDisk(video, { userId, conversationId }),
  });

export const createOfferChatEntryService = (message: OutgoingChatMessage) =>
  chatApi.post('app/v1/conversations/offers/entry', message);

// Offers

export const createBuyerOfferService = ({ userId, data }: NewOffer) =>
  api.post<Offer>(path`api/Users/${userId}/offers`, data);

/** Names the people and the product of each offer in a list. */
const offerRelations = JSON.stringify({
  include: [
    {
      relation: 'seller',
      scope: {
        fields: [
          'id',
          'code',
          'name',
          'followersCount',
          'rating',
          'ratingsCount',
          'feedbacksCount',
          'countryId',
          'userId',
        ],
        include: [
          {
            relation: 'user',
            scope: { fields: ['id', 'publicName', 'lastName', 'profileImage', 'coverImage'] },
          },
        ],
      },
    },
    { relation: 'product', scope: { fields: ['id', 'title', 'description', 'sellerId'] } },
    {
      relation: 'buyer',
      scope: { fields: ['id', 'publicName', 'firstName', 'lastName', 'profileImage', 'coverImage'] },
    },
  ],
});

export const getBuyerOfferService = (userId: Id) =>
  api.get<Offer[]>(path`api/Users/${userId}/offers`, { filter: offerRelations });

/** Nobody can take an offer back: the list is only loaded again. */
export const removeOfferOfferService = getBuyerOfferService;

export const getOfferDetailService = (userId: Id, offerId: Id) =>
  api.get<Offer>(path`api/Users/${userId}/offers/${offerId}`);

export const getSellerOfferDetailService = (sellerId: Id, offerId: Id) =>
  api.get<Offer>(path`api/Sellers/${sellerId}/offers/${offerId}`);

export const acceptOfferRequestService = ({ sellerId, offerId }: OfferAnswer) =>
  api.post(path`api/Sellers/${sellerId}/offers/${offerId}/accept`);

export const rejectOfferRequestService = ({
  sellerId,
  offerId,
  body,
}: OfferAnswer & { body: { reason: string } }) =>
  api.post(path`api/Sellers/${sellerId}/offers/${offerId}/reject`, body);
