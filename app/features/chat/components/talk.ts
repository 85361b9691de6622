import { createContext, use } from 'react';
import type { Id } from '#/core/records';

/** What every message of the open conversation may need to know of it. It stays the same while messages come and go. */
export interface Talk {
  conversationId: Id;
  userId: Id;
  /** Of the other party. */
  partyName?: string;
  /** The signed-in user sells the item. */
  isSeller: boolean;
  /** The seller's record, which the seller's calls take. */
  sellerId: Id;
  /** The conversation was opened when its product was no longer available. */
  productNotAvailable: boolean;
  /** Asks for an offer, once for each opening of the conversation. */
  askForOffer: (offerId: Id) => void;
  onVideoClick: (address: string) => void;
}

export const TalkContext = createContext<Talk | null>(null);

/** Only its side and colour show whose a message is. For screen readers, the other party's name stands before theirs. */
export function useSpeaker(isOwn: boolean) {
  const { partyName } = useTalk();
  return (text: string) => (isOwn || !partyName ? text : `${partyName}: ${text}`);
}

export function useTalk(): Talk {
  const talk = use(TalkContext);
  if (!talk) throw new Error('A message is drawn outside its conversation');
  return talk;
}
