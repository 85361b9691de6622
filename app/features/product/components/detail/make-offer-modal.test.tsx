import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { afterEach, expect, it, vi } from 'vitest';
import { SocketActions } from '#/features/chat/state/socket-slice';
import { startApp } from '#/testing/app';
import { MakeOfferModal } from './make-offer-modal';

afterEach(cleanup);

async function open(errorMessage: string | null, makeOffer = vi.fn()) {
  const { store } = await startApp({ user: { id: 'u1' }, country: 'KW' });
  render(
    <Provider store={store}>
      <MakeOfferModal
        visible
        visibleFun={vi.fn()}
        originalPrice={30}
        makeOffer={makeOffer}
        errorMessage={errorMessage}
      />
    </Provider>,
  );
  return {
    store,
    makeOffer,
    send: () => fireEvent.click(screen.getByRole('button', { name: 'Send Offer' })),
  };
}

it('shows why its own offer was refused, and not why an earlier one was', async () => {
  const { send } = await open('Too low');
  expect(screen.queryByText('Too low')).toBeNull();
  send();
  expect(screen.getByText('Too low')).toBeTruthy();
});

it('makes one offer of two quick taps, at the price as it was typed', async () => {
  const { store, makeOffer, send } = await open(null);
  makeOffer.mockImplementation(() =>
    store.dispatch(
      SocketActions.createOffer({
        userId: 'u1',
        data: { price: '12.5', productId: 'p1' },
        conversationId: 'c1',
      }),
    ),
  );
  fireEvent.change(screen.getByRole('textbox'), { target: { value: '12.5' } });
  send();
  send();
  expect(makeOffer.mock.calls).toEqual([['12.5']]);
});
