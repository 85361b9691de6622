import { ConvertNumbers } from '#/core/base/converters';
import { chatPhoneRgx } from '#/core/base/patterns';
import type { Id } from '#/core/records';
import { i18n } from '#/i18n/i18n';
import type { MessagePayload, OutgoingChatMessage } from './chat-records';

/** Offers name this currency in every country. */
const currency = 'KWD';

const messageOf =
  (type: OutgoingChatMessage['messagePayload']['type'], message: string, payload: MessagePayload = {}) =>
  (conversationId: Id, userId: Id): OutgoingChatMessage => ({
    conversationId,
    messagePayload: { message, type, media: null, payload, user_id: userId },
  });

/** An offered price as the marketplace reads it. Users also type Arabic digits, and a comma. */
export const offeredPrice = (typed: string | number) =>
  typeof typed === 'string' ? (ConvertNumbers(typed) ?? '') : typed;

/** The seller's yes, as the buyer reads it. */
export const acceptance = (price: number) =>
  i18n.t('offer_accepted', { ns: 'chats', value: price, value2: currency });

/** What users send over the realtime connection. The others read it in the sender's language. */
export const messages = {
  /** The first phone number is masked. A service that trims texts would give back other words than it got. */
  text: (text: string) => messageOf('string', text.trim().replace(chatPhoneRgx, '*******')),
  offer: (id: Id, price: string | number) =>
    messageOf('offer', i18n.t('i_would_like_to_buy', { ns: 'chats', value: price, value2: currency }), {
      id,
      price,
    }),
  accepted: (id: Id, price: number) => messageOf('offer_accepted', acceptance(price), { id }),
  rejected: () => messageOf('offer_rejected', i18n.t('price_is_low', { ns: 'chats' })),
};
