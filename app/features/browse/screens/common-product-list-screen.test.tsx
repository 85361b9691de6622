import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { afterEach, expect, it, vi } from 'vitest';
import type { AppliedFilter } from '#/core/records';
import { store } from '#/core/store/store';
import { FilterActions, filterReducer } from '#/features/browse/state/filter-slice';
import { settled, startServer } from '#/testing/server';
import CommonProductListScreen from './common-product-list-screen';

const Stack = createNativeStackNavigator();
const filterBy = (filter: Partial<AppliedFilter>) =>
  FilterActions.applyFilter({ categories: [], brands: [], itemConditions: [], ...filter });

afterEach(() => vi.unstubAllGlobals());

it('starts from what its opener asks for, which no filter overrules', async () => {
  const asked: (string | null)[][] = [];
  startServer({
    'GET api/Products/search': ({ query }: { query: URLSearchParams }) => {
      asked.push(['discounted', 'brands', 'order'].map((name) => query.get(name)));
      return [];
    },
  });
  const dispatch = (action: { type: string }) =>
    act(async () => {
      store.dispatch(action);
      await settled();
    });
  store.injectReducer('filter', filterReducer);
  await dispatch(filterBy({ order: 'latest', brands: ['3'] }));

  render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen
            name="CommonProductListWithFilter"
            component={CommonProductListScreen}
            initialParams={{ queryParamsData: { discounted: true, brands: ['7'] } }}
          />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  await act(settled);
  expect(asked).toEqual([['true', '7', null]]);
  await dispatch(filterBy({ order: 'price_LH', brands: ['3'] }));
  expect(asked.slice(1)).toEqual([['true', '7', 'price_LH']]);
  expect(screen.getByText('Sorry, no products found!')).toBeTruthy();
});
