/*
 * Drives the filter slice and its workflows together in a started app with a scripted server. Each
 * test dispatches actions, lets the work end and reads the outcome through filterStateSelector.
 * The tests cover loading and failing lists, a change of country during a request, and the way
 * from single choices to the body that is sent.
 */
import { expect, it } from 'vitest';
import { PreferenceActions } from '#/core/preference/preference-slice';
import type { CountryRecord } from '#/core/records';
import { startApp } from '#/testing/app';
import { later, refusal, settled, type Answer } from '#/testing/server';
import { appliedFilter, countChoices } from './applied-filter';
import { filterStateSelector } from './filter-selectors';
import { FilterActions as Actions, filterReducer } from './filter-slice';

const one = [{ id: '1', name: 'One' }];
const two = [...one, { id: '2', name: 'Two' }];

/**
 * Registers the slice by hand and fixes the country, because the expected queries contain
 * country=KW.
 */
async function start(answers: Record<string, Answer>) {
  const app = await startApp({ answers, slices: { filter: filterReducer }, country: 'KW' });
  return { ...app, filter: () => app.read(filterStateSelector) };
}

it.each([
  ['categories', Actions.filterCategoryRequest(), 'categoryData', 'country=KW&lang=en', 'categories'],
  ['brands', Actions.brandRequest(), 'brandData', 'country=KW', 'brands'],
  ['item-conditions', Actions.itemConditionRequest(), 'itemConditionData', 'lang=en', 'conditions'],
] as const)('offers the %s, and keeps them when a later request fails', async (...row) => {
  // A row holds the path, the action, the state field, the expected query and the key in requests.
  const [path, ask, field, query, list] = row;
  const call = `GET api/Products/${path}`;
  const asked: string[] = [];
  const { dispatch, filter, answers } = await start({
    [call]: ({ query: given }) => {
      asked.push(String(given));
      return one;
    },
  });
  await dispatch(ask);
  expect(asked).toEqual([query]);
  // The server looks its answers up at each call, so replacing one here changes the reply to the
  // next request.
  answers[call] = refusal(500, 'Busy');
  await dispatch(ask);
  expect(filter()).toMatchObject({ [field]: one, isLoading: false, errorMessage: 'Busy' });
  expect(filter().requests).toEqual({ [list]: 'failed' });
  answers[call] = () => Promise.reject(new Error('offline'));
  await dispatch(ask);
  expect(filter()).toMatchObject({ [field]: one, isLoading: false });
});

// The change of country empties the slice while the brands are still on their way. Were the late
// answer let through, brandData would hold both brands of the old country.
it('drops the brands of the old country that come after a change of it', async () => {
  const late = later<object>();
  const { dispatch, filter } = await start({ 'GET api/Products/brands': late.wait });
  await dispatch(Actions.brandRequest());
  await dispatch(PreferenceActions.selectedCountry({ id: 'c2' } as CountryRecord));
  late.answer(two);
  // Gives an answer that was wrongly let through the time to reach the reducer before the check.
  await settled();
  expect(filter()).toMatchObject({ brandData: [], requests: {} });
});

it('sends what is chosen and nothing else, until all is reset', async () => {
  const { dispatch, filter } = await start({ 'GET api/Products/brands': two });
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
  // The authentic switch went on and off again, so it adds nothing to the body. toEqual would also
  // accept a key that holds undefined.
  expect(body).toEqual({
    order: 'price_LH',
    inStock: true,
    minPrice: 1,
    maxPrice: 200,
    categories: [],
    brands: ['1', '2'],
    itemConditions: [],
  });
  expect(countChoices(appliedFilter(filter()))).toBe(5);
  // Applying first fills selectedFilterData, so the null below shows that the reset emptied it.
  await dispatch(Actions.applyFilter(body), Actions.resetAll());
  expect(countChoices(appliedFilter(filter()))).toBe(0);
  // A reset clears the choices but keeps the loaded brands, which the user can choose from again
  // without a new request.
  expect(filter()).toMatchObject({ selectedFilterData: null, brandData: two });

  // Another country has other brands, and other money.
  await dispatch(Actions.applyFilter(body), PreferenceActions.selectedCountry({ id: 'c2' } as CountryRecord));
  expect(filter()).toMatchObject({ selectedFilterData: null, brandData: [] });
});
