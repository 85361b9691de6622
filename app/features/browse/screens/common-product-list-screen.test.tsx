import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { afterEach, expect, it, vi } from 'vitest';
import { PreferenceActions } from '#/core/preference/preference-slice';
import type { AppliedFilter, CountryRecord, ProductSearchQuery } from '#/core/records';
import { store } from '#/core/store/store';
import { FilterActions, filterReducer } from '#/features/browse/state/filter-slice';
import { refusal, settled, startServer } from '#/testing/server';
import CommonProductListScreen from './common-product-list-screen';

const Stack = createNativeStackNavigator();
const search = 'GET api/Products/search';
const filterBy = (filter: Partial<AppliedFilter>) =>
  FilterActions.applyFilter({ categories: [], brands: [], itemConditions: [], ...filter });
const dispatch = (action: { type: string }) =>
  act(async () => {
    store.dispatch(action);
    await settled();
  });

async function open(queryParamsData: ProductSearchQuery) {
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
}

afterEach(() => vi.unstubAllGlobals());

it('starts from what its opener asks for, which no filter overrules', async () => {
  const asked: (string | null)[][] = [];
  startServer({
    [search]: ({ query }: { query: URLSearchParams }) => {
      asked.push(['discounted', 'brands', 'order'].map((name) => query.get(name)));
      return [];
    },
  });
  store.injectReducer('filter', filterReducer);
  await dispatch(filterBy({ order: 'latest', brands: ['3'] }));

  await open({ discounted: true, brands: ['7'] });
  expect(asked).toEqual([['true', '7', null]]);
  await dispatch(filterBy({ order: 'price_LH', brands: ['3'] }));
  expect(asked.slice(1)).toEqual([['true', '7', 'price_LH']]);
  expect(screen.getByText('Sorry, no products found!')).toBeTruthy();
});

it('loads anew for another country, and when the user tries again', async () => {
  const asked: (string | null)[] = [];
  startServer({
    [search]: ({ query }: { query: URLSearchParams }) => {
      asked.push(query.get('country'));
      return asked.length === 2 ? refusal(500) : [];
    },
  });
  const retry = () => screen.queryByText('try again');
  await open({ discounted: true });
  expect(retry()).toBeNull();
  await dispatch(PreferenceActions.selectedCountry({ id: 'c2', alpha2Code: 'SA' } as CountryRecord));
  fireEvent.click(retry()!);
  await act(settled);
  expect(asked).toEqual([null, 'SA', 'SA']);
  expect(retry()).toBeNull();
});
