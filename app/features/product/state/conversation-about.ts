import type { Id, ProductRecord } from '#/core/records';
import type { ConversationRequest } from '#/features/chat/state/socket-slice';

/** Asks for the conversation of this buyer with the product's seller about the product. */
export const conversationAbout = ({ id, userId = '' }: ProductRecord, buyerId: Id): ConversationRequest => ({
  seller_id: userId,
  buyer_id: buyerId,
  app_product_id: id,
  payload: {},
});
