import { render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, it } from 'vitest';
import type { ProductRecord } from '#/core/records';
import type { Offer } from '#/features/chat/state/chat-records';
import { SocketActions } from '#/features/chat/state/socket-slice';
import { startApp } from '#/testing/app';
import { ChatDetailProductCard } from './chat-detail-product-card';

const accepted = (hours: number) =>
  ({
    status: 'accepted',
    checkoutValidTill: new Date(Date.now() + hours * 3_600_000).toISOString(),
  }) as Offer;
const rejected = { status: 'rejected' } as Offer;

it.each<[string, number, Offer | null | undefined, Record<string, Offer>, number]>([
  ['offers the item at its price', 1, null, {}, 1],
  ['asks for no price while an offer has yet to come', 1, undefined, {}, 0],
  ['leaves an accepted offer to its own card', 1, accepted(1), {}, 0],
  ['does so though a later offer was turned down', 1, rejected, { o1: accepted(1), o2: rejected }, 0],
  ['offers the item again when an accepted offer was not paid in time', 1, accepted(-1), {}, 1],
  ['does not offer what is sold out', 0, null, {}, 0],
])('%s', async (_, currentStock, offer, offers, buttons) => {
  const { store, dispatch } = await startApp({ user: { id: 'u1' } });
  const item = { id: 'p1', title: 'Lamp', salePrice: 40 } as ProductRecord;
  await dispatch(SocketActions.chatProductDetailRequestSuccess(item), SocketActions.setOffersDetail(offers));
  render(
    <Provider store={store}>
      <ChatDetailProductCard isSeller={false} product={{ _id: 'p1', currentStock }} offerDetailData={offer} />
    </Provider>,
  );
  expect(screen.queryAllByRole('button', { name: 'Buy Now' })).toHaveLength(buttons);
});
