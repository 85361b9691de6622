import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, it } from 'vitest';
import { brandProductsReducer } from '#/features/browse/state/brand-products-slice';
import { FilterActions, filterReducer } from '#/features/browse/state/filter-slice';
import { startApp } from '#/testing/app';
import { settled } from '#/testing/server';
import BrandProducts from './brand-products-screen';

const Stack = createNativeStackNavigator();
const navigation = createNavigationContainerRef<Record<string, undefined>>();
const filter = { order: 'latest', categories: [], brands: [], itemConditions: [] };

it('stays filtered when the user comes back to a filter that found nothing', async () => {
  const orders: (string | null)[] = [];
  const { store, dispatch } = await startApp({
    answers: {
      'GET api/Products/brands/7/products': ({ query }) => {
        orders.push(query.get('order'));
        return [];
      },
    },
    slices: { brandProducts: brandProductsReducer, filter: filterReducer },
  });
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator>
          <Stack.Screen
            name="BrandProducts"
            component={BrandProducts}
            initialParams={{ brandId: '7', filter: true }}
          />
          <Stack.Screen name="Filter">{() => null}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  await act(settled);
  await act(() => dispatch(FilterActions.applyFilter(filter)));
  for (const go of [() => navigation.navigate('Filter'), () => navigation.goBack()]) {
    act(go);
    await act(settled);
  }
  expect(orders).toEqual([null, 'latest', 'latest']);
  await act(() => dispatch(FilterActions.resetAll()));
  expect(orders.at(-1)).toBeNull();
});
