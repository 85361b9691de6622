import { render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, it } from 'vitest';
import type { WalletTransaction } from '#/core/records';
import { startApp } from '#/testing/app';
import { WalletTransactionDetailModal } from './wallet-transaction-detail-modal';

it('shows a withdrawal of which the marketplace tells nothing yet', async () => {
  const { store } = await startApp({ user: { id: 'u1' } });
  const data = { amount: 5, withdrawalRequestId: 'w1', withdrawalRequest: null, date: null } as unknown;
  render(
    <Provider store={store}>
      <WalletTransactionDetailModal visible visibleFun={() => undefined} data={data as WalletTransaction} />
    </Provider>,
  );
  expect(screen.getByText('Pending')).toBeTruthy();
  // No date isn't today's.
  expect(screen.queryByText(/\d\/\d/)).toBeNull();
});
