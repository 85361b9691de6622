import { act, renderHook } from '@testing-library/react';
import { Provider } from 'react-redux';
import { beforeEach, expect, it, vi } from 'vitest';
import { addressMapStateSelector } from '#/features/account/state/address-map-selectors';
import { AddressMapActions, addressMapReducer } from '#/features/account/state/address-map-slice';
import { startApp } from '#/testing/app';
import { usePin } from './use-pin';

/** The screen of the map: whether it is in front, and who hears of its events. */
const screen = vi.hoisted(() => ({ isFocused: true, listeners: {} as Record<string, () => void> }));
vi.mock('@react-navigation/native', async (original) => ({
  ...(await original<object>()),
  useNavigation: () => ({
    isFocused: () => screen.isFocused,
    addListener: (name: string, listener: () => void) => {
      screen.listeners[name] = listener;
      return () => undefined;
    },
  }),
}));

const home = { lat: 29.3, lng: 48 };
const shop = { lat: 29.4, lng: 48.1 };
const stopAt = ({ lat, lng }: typeof home) => ({ latitude: lat, longitude: lng });

async function openMap() {
  const asked: (string | null)[] = [];
  const { store, read, dispatch } = await startApp({
    slices: { addressMap: addressMapReducer },
    answers: {
      'GET maps/api/geocode/json': ({ query }) => {
        asked.push(query.get('latlng'));
        return { status: 'OK', results: [] };
      },
    },
  });
  await dispatch(AddressMapActions.locationSelected(shop), AddressMapActions.currentPosition(home));
  const { result } = renderHook(usePin, {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  const run = (step: () => void) => act(async () => (step(), dispatch()));
  return {
    asked,
    chosen: () => read(addressMapStateSelector).selectedLocation,
    stop: (point: typeof home) => run(() => result.current.handleOnRegionChangeComplete(stopAt(point))),
    pick: (point: typeof home) => run(() => result.current.handleGoogleAutoCompleteOnPress(point)),
    tell: (event: string) => run(() => screen.listeners[event]()),
  };
}

beforeEach(() => {
  screen.isFocused = true;
});

it('asks once for the place where the map opens, and once for a place that was picked', async () => {
  const { asked, chosen, stop, pick } = await openMap();
  expect(chosen()).toEqual(home);
  await stop({ lat: home.lat + 0.00001, lng: home.lng });
  await pick(shop);
  await stop(shop);
  expect(asked).toEqual(['29.3,48', '29.4,48.1']);
  expect(chosen()).toEqual(shop);
});

it('counts the stop after a pick that did not move the map', async () => {
  const { chosen, stop, pick } = await openMap();
  await pick(home);
  await stop(shop);
  expect(chosen()).toEqual(shop);
});

it('counts no stop under another screen until it is in front again, and nothing once it has closed', async () => {
  const { chosen, stop, tell } = await openMap();
  screen.isFocused = false;
  await stop({ lat: 1, lng: 1 });
  expect(chosen()).toEqual(home);
  screen.isFocused = true;
  await tell('focus');
  expect(chosen()).toEqual({ lat: 1, lng: 1 });
  await tell('beforeRemove');
  expect(chosen()).toEqual(shop);
});
