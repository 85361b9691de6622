import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, it } from 'vitest';
import { PreferenceActions } from '#/core/preference/preference-slice';
import type { AppliedFilter, ProductSearchQuery } from '#/core/records';
import { FilterActions, filterReducer } from '#/features/browse/state/filter-slice';
import { startApp } from '#/testing/app';
import { countryRecord } from '#/testing/records';
import { refusal, settled, type Answer } from '#/testing/server';
import CommonProductListScreen from './common-product-list-screen';

const Stack = createNativeStackNavigator();
const search = 'GET api/Products/search';
const filterBy = (filter: Partial<AppliedFilter>) =>
  FilterActions.applyFilter({ categories: [], brands: [], itemConditions: [], ...filter });
/** The list as its opener asks for it, after what was done before. */
async function open(queryParamsData: ProductSearchQuery, answer: Answer, ...before: { type: string }[]) {
  const { store, dispatch } = await startApp({
    answers: { [search]: answer },
    slices: { filter: filterReducer },
  });
  await dispatch(...before);
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen
            name="CommonProductListWithFilter"
            component={CommonProductListScreen}
            initialParams={{ queryParamsData }}
          />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  await act(settled);
  return (action: { type: string }) => act(() => dispatch(action));
}

it('starts from what its opener asks for, which no filter overrules', async () => {
  const asked: (string | null)[][] = [];
  const dispatch = await open(
    { discounted: true, brands: ['7'] },
    ({ query }) => {
      asked.push(['discounted', 'brands', 'order'].map((name) => query.get(name)));
      return [];
    },
    filterBy({ order: 'latest', brands: ['3'] }),
  );
  expect(asked).toEqual([['true', '7', null]]);
  await dispatch(filterBy({ order: 'price_LH', brands: ['3'] }));
  expect(asked.slice(1)).toEqual([['true', '7', 'price_LH']]);
  expect(screen.getByText('Sorry, no products found!')).toBeTruthy();
});

it('loads anew for another country, and when the user tries again', async () => {
  const asked: (string | null)[] = [];
  const retry = () => screen.queryByText('try again');
  const dispatch = await open({ discounted: true }, ({ query }) => {
    asked.push(query.get('country'));
    return asked.length === 2 ? refusal(500) : [];
  });
  expect(retry()).toBeNull();
  await dispatch(PreferenceActions.selectedCountry(countryRecord('SA')));
  fireEvent.click(retry()!);
  await act(settled);
  expect(asked).toEqual([null, 'SA', 'SA']);
  expect(retry()).toBeNull();
});
