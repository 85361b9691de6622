import { expect, it } from 'vitest';
import { findArea, searchAreas } from './find-areas';

const area = (name: string) => ({ id: name, name });
/** The marketplace lacks some names in one of its languages. */
const nameless = { id: 'n', name: null as never };
const cities = [
  { id: 'a', name: 'Asimah', area: [nameless, area('Qortuba (North)'), area('Surra')] },
  { id: 'j', name: 'Jahra' },
  { id: 'h', name: 'Hawalli', area: [area('Surra South'), area('Salmiya')] },
];

it.each([
  ['SALMIYA', 'Salmiya'],
  ['surra', 'Surra'],
  ['(North)', 'Qortuba (North)'],
  ['.', undefined],
  ['', undefined],
  [undefined, undefined],
])('finds the area that another service calls "%s"', (name, found) => {
  expect(findArea(cities, name)?.name).toBe(found);
});

it('narrows the cities to the areas that fit', () => {
  const sections = cities.map(({ area: data = [], ...city }) => ({ ...city, data }));
  const shown = (text: string) => searchAreas(sections, text).map(({ name, data }) => [name, data.length]);
  expect(shown('surra')).toEqual([['Asimah', 1], ['Hawalli', 1]]); // prettier-ignore
  expect(shown('')).toEqual([['Asimah', 2], ['Hawalli', 2]]); // prettier-ignore
  expect(shown('[')).toEqual([]);
});
