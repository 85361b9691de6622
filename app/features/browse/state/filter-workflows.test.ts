import { afterEach, expect, it, vi } from 'vitest';
import { PreferenceActions } from '#/core/preference/preference-slice';
import type { CountryRecord } from '#/core/records';
import { createStore } from '#/core/store/store';
import { refusal, settled, startServer, type Answer } from '#/testing/server';
import { appliedFilter, countChoices } from './applied-filter';
import { filterStateSelector } from './filter-selectors';
import { FilterActions as Actions, filterReducer } from './filter-slice';

afterEach(() => vi.unstubAllGlobals());

const one = [{ id: '1', name: 'One' }];
const two = [...one, { id: '2', name: 'Two' }];

function start(answers: Record<string, Answer>) {
  const server = startServer(answers);
  const { store } = createStore();
  store.injectReducer('filter', filterReducer);
  store.dispatch(PreferenceActions.selectedCountry({ id: 'c1', alpha2Code: 'KW' } as CountryRecord));
  return {
    ...server,
    filter: () => filterStateSelector(store.getState() as never),
    async dispatch(...actions: { type: string }[]) {
      for (const action of actions) store.dispatch(action);
      await settled();
    },
  };
}

it.each([
  ['categories', Actions.filterCategoryRequest(), 'categoryData', 'country=KW&lang=en'],
  ['brands', Actions.brandRequest(), 'brandData', 'country=KW'],
  ['item-conditions', Actions.itemConditionRequest(), 'itemConditionData', 'lang=en'],
] as const)('offers the %s, and keeps them when a later request fails', async (path, ask, field, query) => {
  const call = `GET api/Products/${path}`;
  const asked: string[] = [];
  const { dispatch, filter, answers } = start({
    [call]: ({ query: given }: { query: URLSearchParams }) => {
      asked.push(String(given));
      return one;
    },
  });
  await dispatch(ask);
  expect(asked).toEqual([query]);
  answers[call] = refusal(500, 'Busy');
  await dispatch(ask);
  expect(filter()).toMatchObject({ [field]: one, isLoading: false, errorMessage: 'Busy' });
  answers[call] = () => Promise.reject(new Error('offline'));
  await dispatch(ask);
  expect(filter()).toMatchObject({ [field]: one, isLoading: false });
});

it('sends what is chosen and nothing else, until all is reset', async () => {
  const { dispatch, filter } = start({ 'GET api/Products/brands': two });
  expect(appliedFilter(filter())).toEqual({ categories: [], brands: [], itemConditions: [] });
  await dispatch(
    Actions.brandRequest(),
    Actions.setSortBy('price_LH'),
    Actions.toggleHideSoldOut(true),
    Actions.toggleAuthenticItem(true),
    Actions.toggleAuthenticItem(false),
    Actions.setPriceRange([1, 200]),
    Actions.selectBrands(two),
  );
  const body = appliedFilter(filter());
  expect(body).toEqual({
    order: 'price_LH',
    inStock: true,
    minPrice: 1,
    maxPrice: 200,
    categories: [],
    brands: ['1', '2'],
    itemConditions: [],
  });
  expect(countChoices(filter())).toBe(5);
  await dispatch(Actions.applyFilter(body), Actions.resetAll());
  expect(countChoices(filter())).toBe(0);
  expect(filter()).toMatchObject({ selectedFilterData: null, brandData: two });

  // Another country has other brands, and other money.
  await dispatch(Actions.applyFilter(body), PreferenceActions.selectedCountry({ id: 'c2' } as CountryRecord));
  expect(filter()).toMatchObject({ selectedFilterData: null, brandData: [] });
});
