import { expect, it } from 'vitest';
import { mapAddressInfo } from './map-address-info';

const result = (...names: string[]) => ({ address_components: names.map((short_name) => ({ short_name })) });
const around = result('5', 'Salmiya', 'Hawalli');

it.each([
  ['one result', [around], { block: '5', area: 'Salmiya', city: 'Hawalli' }],
  [
    'a street and its block',
    [result('37', 'Street 14', 'x'), around],
    { block: '5', route: 'Street 14', area: 'Salmiya', city: 'Hawalli' },
  ],
  ['a result without a city', [result('5', 'Salmiya')], { block: '5', area: 'Salmiya' }],
  ['none', [], {}],
  ['no search', null, {}],
])('reads the address of %s', (_, results, info) => {
  expect(mapAddressInfo(results)).toEqual(info);
});
