import { useLayoutEffect } from 'react';
import { Provider, useSelector, useStore } from 'react-redux';
import { createRoot } from 'react-dom/client';
import { legacy_createStore } from 'redux';
import { expect, it, vi } from 'vitest';
import { later } from './later';

interface Loading {
  isLoading: boolean;
}

function CouponsPage() {
  const store = useStore<Loading>();
  useLayoutEffect(() => {
    store.dispatch({ type: 'LOAD' });
  }, [store]);
  return useSelector((state: Loading) => state.isLoading) ? 'Loading' : 'No coupons';
}

it('shows a page only once it knows what it has asked for', async () => {
  const Page = later(
    async () => ({ default: CouponsPage }),
    () => null,
  );
  const store = legacy_createStore((_, { type }): Loading => ({ isLoading: type === 'LOAD' }));
  const painted: (string | null)[] = [];
  const place = document.createElement('div');
  // Told after each of React's turns. Between two of them, a browser may paint.
  new MutationObserver(() => painted.push(place.textContent)).observe(place, {
    childList: true,
    characterData: true,
    subtree: true,
  });

  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', false);
  createRoot(place).render(
    <Provider store={store}>
      <Page />
    </Provider>,
  );
  await vi.waitFor(() => expect(place.textContent).toBe('Loading'));
  expect(painted).toEqual(['Loading']);
});
