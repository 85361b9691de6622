import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { afterEach, expect, it, vi } from 'vitest';
import { PreferenceActions } from '#/core/preference/preference-slice';
import type { ProductRecord } from '#/core/records';
import type { Offer } from '#/features/chat/state/chat-records';
import { SocketActions } from '#/features/chat/state/socket-slice';
import { startApp } from '#/testing/app';
import { countryRecord } from '#/testing/records';
import { settled } from '#/testing/server';
import { AcceptedOfferMessage, OfferMessage } from './chat-offer-message';
import { TalkContext, type Talk } from './talk';

const { navigate } = vi.hoisted(() => ({ navigate: vi.fn() }));
vi.mock('#/core/navigation/navigation-service', () => ({ navigate }));
afterEach(cleanup);

const inHours = (hours: number) => new Date(Date.now() + hours * 3_600_000).toISOString();
const offer: Offer = {
  id: 'o1',
  price: 40,
  commission: 0,
  shippingPrice: 0,
  sellerEarning: 40,
  status: 'active',
  validTill: inHours(25.5),
  productId: 'p1',
};
const talk: Talk = {
  conversationId: 'c1',
  userId: 'u1',
  isSeller: true,
  sellerId: 's1',
  productNotAvailable: false,
  askForOffer: vi.fn(),
  onVideoClick: vi.fn(),
};

async function show(
  View: typeof OfferMessage,
  offers: Record<string, Offer | null>,
  more: Partial<Talk> = {},
) {
  const { store, dispatch } = await startApp({
    user: { id: 'u1' },
    country: 'KW',
    answers: { 'POST api/Sellers/s1/offers/o1/accept': {} },
  });
  await dispatch(
    SocketActions.setOffersDetail(offers),
    SocketActions.setConversationOfferId('o1'),
    SocketActions.chatProductDetailRequestSuccess({ id: 'p1', title: 'Lamp' } as ProductRecord),
  );
  const draw = (offerId: string) => (
    <Provider store={store}>
      <TalkContext value={{ ...talk, ...more }}>
        <View isRightMessage={false} offerId={offerId} message="For 40?" />
      </TalkContext>
    </Provider>
  );
  const { rerender } = render(draw('o1'));
  return { dispatch, recycle: (offerId: string) => rerender(draw(offerId)) };
}
const answers = () => screen.queryAllByRole('button').map((button) => button.getAttribute('aria-label'));

it('lets the seller answer an offer without fee and delivery, while there is time', async () => {
  const { dispatch } = await show(OfferMessage, { o1: offer });
  expect(answers()).toEqual(['Accept', 'Reject']);
  expect(screen.getByText(/1D 1H 29M/)).toBeTruthy();
  await dispatch(SocketActions.setConversationOfferId(null));
  expect(answers()).toEqual([]);
});

it('writes the amounts in the currency of the item, whatever country the seller has chosen', async () => {
  const { dispatch } = await show(OfferMessage, { o1: offer });
  const kuwait = { ...countryRecord('KW'), currency: [{ code: 'KWD', symbol: 'KD', digitsAfterDecimal: 3 }] };
  const saudi = { ...countryRecord('SA'), currency: [{ code: 'SAR', symbol: 'SR', digitsAfterDecimal: 2 }] };
  await dispatch(
    PreferenceActions.countriesSuccess([kuwait, saudi], { country_code: 'SA' }),
    PreferenceActions.selectedCountry(saudi),
    SocketActions.chatProductDetailRequestSuccess({ id: 'p1', currency: 'KWD' } as ProductRecord),
  );
  expect(screen.getByText('40.000 KD')).toBeTruthy();
});

it.each<[string, Offer | null, Partial<Talk>]>([
  ['it was rejected', { ...offer, status: 'rejected' }, {}],
  ['it can not be read', null, {}],
  ['its product is gone', offer, { productNotAvailable: true }],
])('takes no answer to an offer when %s', async (_, known, more) => {
  await show(OfferMessage, { o1: known }, more);
  expect(answers()).toEqual([]);
});

it('never shows the time of one offer beside another that takes over its row', async () => {
  const late = { ...offer, id: 'o2', validTill: inHours(-1) };
  const { recycle } = await show(OfferMessage, { o1: offer, o2: late });
  recycle('o2');
  expect(screen.queryByText(/1D 1H/)).toBeNull();
  expect(screen.getByText('Offer expired')).toBeTruthy();
});

it.each([
  ['active', OfferMessage, true],
  ['accepted', OfferMessage, false],
  ['accepted', AcceptedOfferMessage, true],
  ['paid', AcceptedOfferMessage, false],
])(
  'says of an offer that is %s when its time is over whether it has expired',
  async (status, View, hasExpired) => {
    const late = { ...offer, status, validTill: inHours(-1), checkoutValidTill: inHours(-1) };
    await show(View, { o1: late });
    expect(screen.queryAllByText('Offer expired')).toHaveLength(hasExpired ? 1 : 0);
  },
);

it('takes one answer only, though the buyer may hear of it much later', async () => {
  await show(OfferMessage, { o1: offer });
  fireEvent.click(screen.getByRole('button', { name: 'Accept' }));
  await act(settled);
  expect(answers()).toEqual([]);
});

it('leaves the buyer no way to pay once more', async () => {
  await show(AcceptedOfferMessage, { o1: { ...offer, status: 'paid', checkoutValidTill: inHours(2) } });
  expect(answers()).toEqual([]);
});

it('leads the buyer to the checkout of this very offer', async () => {
  const accepted = {
    ...offer,
    price: 36,
    status: 'accepted',
    checkoutValidTill: inHours(2),
    productId: 'p7',
  };
  await show(AcceptedOfferMessage, { o1: accepted });
  fireEvent.click(screen.getByRole('button', { name: 'Buy Now' }));
  expect(navigate).toHaveBeenCalledExactlyOnceWith('Checkout', {
    productId: 'p7',
    offerId: 'o1',
    offerPrice: 36,
  });
});
