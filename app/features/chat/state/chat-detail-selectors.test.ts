import { expect, it, onTestFinished } from 'vitest';
import { userLeft } from '#/core/base/slices';
import { startApp } from '#/testing/app';
import { refusal } from '#/testing/server';
import { selectNamedOffer } from './chat-detail-selectors';
import { ChatDetailActions, chatDetailReducer } from './chat-detail-slice';
import type { Offer } from './chat-records';
import { SocketActions } from './socket-slice';

const offer = (status: string) => ({ id: 'o1', status }) as Offer;
const { getOfferDetail, getOfferDetailSuccess, getOfferDetailFail } = ChatDetailActions;
const message = (type: string) => ({
  type,
  message: '',
  user_id: 'u2',
  createdAt: '',
  payload: { id: 'o1' },
});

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
  await dispatch(
    SocketActions.setConversationDetail({ messages: [message(type)] }),
    ...answers.map((answer) => (answer ? getOfferDetailSuccess(answer) : getOfferDetailFail('o1'))),
  );
  expect(read((state) => selectNamedOffer(state, 'o1'))).toEqual(expected);
});

it.each([
  ['a refusal for good', refusal(422, 'This offer cannot be read'), null],
  ['too many questions at a time', refusal(429, 'Too many requests'), undefined],
  ['a breakdown', refusal(500, 'Internal Server Error'), undefined],
  ["a gateway's own page", new Response('<html>', { status: 403 }), undefined],
])(
  'after %s, the buyer waits for an accepted offer only if it may still come',
  async (_, answer, expected) => {
    const { store, dispatch, read } = await startApp({
      user: { id: 'u1' },
      slices: { chatDetail: chatDetailReducer },
      answers: { 'GET api/Users/u1/offers/o1': answer },
    });
    onTestFinished(() => void store.dispatch(userLeft));
    await dispatch(
      SocketActions.setConversationDetail({ messages: [message('offer_accepted')] }),
      getOfferDetail(false, 'u1', 'o1'),
    );
    expect(read((state) => selectNamedOffer(state, 'o1'))).toBe(expected);
  },
);
