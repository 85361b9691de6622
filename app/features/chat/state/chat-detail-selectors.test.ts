import { expect, it } from 'vitest';
import { startApp } from '#/testing/app';
import { selectNamedOffer } from './chat-detail-selectors';
import { ChatDetailActions, chatDetailReducer } from './chat-detail-slice';
import type { Offer } from './chat-records';
import { SocketActions } from './socket-slice';

const offer = (status: string) => ({ id: 'o1', status }) as Offer;
const { getOfferDetailSuccess, getOfferDetailFail } = ChatDetailActions;

it.each([
  ['waits for the terms of an offer that was accepted', 'offer_accepted', [], undefined],
  ['waits for them though it has the offer as it was before', 'offer_accepted', [offer('active')], undefined],
  ['has them', 'offer_accepted', [offer('accepted')], offer('accepted')],
  ['waits no longer for an offer that does not exist', 'offer_accepted', [null], null],
  ['waits for no other offer, which may never be readable', 'offer', [], null],
])('%s', async (_, type, answers, expected) => {
  const { dispatch, read } = await startApp({
    user: { id: 'u1' },
    slices: { chatDetail: chatDetailReducer },
  });
  const message = { type, message: '', user_id: 'u2', createdAt: '', payload: { id: 'o1' } };
  await dispatch(
    SocketActions.setConversationDetail({ messages: [message] }),
    ...answers.map((answer) => (answer ? getOfferDetailSuccess(answer) : getOfferDetailFail('o1'))),
  );
  expect(read((state) => selectNamedOffer(state, 'o1'))).toEqual(expected);
});
