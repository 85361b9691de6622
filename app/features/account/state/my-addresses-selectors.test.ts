import { expect, it } from 'vitest';
import type { AddressRecord } from '#/core/records';
import { myAddressesStateSelector, myAddressSelector } from './my-addresses-selectors';
import { MyAddressActions, myAddressesReducer } from './my-addresses-slice';

it('gives a form its own copy of a loaded address, empty where there is none', () => {
  const saved = { id: 'a', block: '4' } as AddressRecord;
  const state = {
    myAddresses: myAddressesReducer(undefined, MyAddressActions.addressRequestSuccess([saved])),
  };
  const selector = myAddressSelector();
  expect(selector(state, 'a')).toEqual(saved);
  expect(selector(state, 'a')).not.toBe(saved);
  expect(selector(state, 'b')).toEqual({});
  expect(selector({}, 'a')).toEqual({});
});

it('gives every city as a section, also one without areas', () => {
  const area = { id: '1', name: 'Salmiya' };
  const cities = [
    { id: 'h', name: 'Hawalli', code: 'HA', area: [area] },
    { id: 'j', name: 'Jahra' },
    { id: 'a', name: 'Ahmadi', area: null as never },
  ];
  const state = { myAddresses: myAddressesReducer(undefined, MyAddressActions.addressCitiesSuccess(cities)) };
  expect(myAddressesStateSelector(state).sectionAreas).toEqual([
    { id: 'h', name: 'Hawalli', code: 'HA', data: [area] },
    { id: 'j', name: 'Jahra', code: undefined, data: [] },
    { id: 'a', name: 'Ahmadi', code: undefined, data: [] },
  ]);
});
