import { Text } from 'react-native';
import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react';
import { Provider } from 'react-redux';
import { legacy_createStore } from 'redux';
import { expect, it, vi } from 'vitest';
import { createActions } from '#/core/base/actions';
import { nothingLoaded, pagedList, type PagedState } from '#/core/base/paged-list';
import { createReducer } from '#/core/base/reducer';
import { useOpenList } from './use-open-list';

const { comeBack } = vi.hoisted(() => ({ comeBack: { current: () => {} } }));
vi.mock('#/platform/app-activity', () => ({
  onReturn(_: number, renew: () => void) {
    comeBack.current = renew;
    return () => undefined;
  },
}));

interface Row {
  id: string;
}
interface State extends PagedState {
  rows: Row[];
  owner: string | null;
  isPaging?: boolean;
}
const { Creators: Actions } = createActions({
  load: (owner: string) => ({ owner }),
  loaded: (data: Row[]) => ({ data }),
  failed: (errorMessage?: string) => ({ errorMessage }),
  changed: (rows: Row[]) => ({ rows }),
  reset: () => ({}),
});
const empty: State = { ...nothingLoaded, rows: [], owner: null };
const paging = pagedList<State, Row>({ items: 'rows', owner: 'owner' });
const reducer = createReducer(empty, Actions, {
  load: (state, { owner }) => paging.first(state, owner),
  loaded: paging.loaded,
  reset: () => empty,
});

const Stack = createNativeStackNavigator();
const navigation = createNavigationContainerRef();

it.each(['brand 7', 'brand 8'])('has its list again after one of %s was open above it', async (other) => {
  const store = legacy_createStore((state: { list: State } | undefined, action) => ({
    list: reducer(state?.list, action),
  }));
  const asked: string[] = [];
  function List({ route }: { route: { params?: object } }) {
    const { owner = 'brand 7' } = (route.params ?? {}) as { owner?: string };
    useOpenList({
      slice: (state) => (state as ReturnType<typeof store.getState>).list,
      paging,
      owner,
      load: () => {
        asked.push(owner);
        store.dispatch(Actions.load(owner));
        store.dispatch(Actions.loaded([{ id: owner }]));
      },
      reset: () => store.dispatch(Actions.reset()),
    });
    return <Text>{owner}</Text>;
  }
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator>
          <Stack.Screen name="List" component={List} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  await act(async () => navigation.dispatch(StackActions.push('List', { owner: other })));
  await act(async () => navigation.goBack());
  expect(asked.at(-1)).toBe('brand 7');
  expect(store.getState().list.rows).toEqual([{ id: 'brand 7' }]);
});

it('keeps its rows while it is loaded again for a user who comes back to the app', async () => {
  // Such a list shows no rows while its first page is loading.
  const sellers = pagedList<State, Row>({ items: 'rows', paging: 'isPaging' });
  const reducerOf = createReducer(empty, Actions, {
    load: (state) => sellers.first(state),
    loaded: sellers.loaded,
    failed: sellers.firstFailed,
    changed: (_, { rows }) => ({ rows }),
  });
  // The slice still holds what showed when the list was open before.
  const before = { ...empty, rows: [{ id: 'old' }] };
  const store = legacy_createStore((state: { list: State } | undefined, action) => ({
    list: reducerOf(state?.list ?? before, action),
  }));
  const drawn: string[] = [];
  let asked = 0;
  function List() {
    const { items, isLoading } = useOpenList({
      slice: (state) => (state as ReturnType<typeof store.getState>).list,
      paging: sellers,
      isLive: true,
      load: () => {
        asked += 1;
        store.dispatch(Actions.load(''));
      },
    });
    drawn.push(isLoading ? 'skeleton' : items.map(({ id }) => id).join());
    return <Text>{drawn.at(-1)}</Text>;
  }
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator>
          <Stack.Screen name="List" component={List} />
          <Stack.Screen name="Other" component={Text} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  // What was sent before it opened can change a row that doesn't show yet.
  await act(async () => store.dispatch(Actions.changed([{ id: 'older' }])));
  expect(drawn.at(-1)).toBe('skeleton');
  // Without an answer, the old rows are all that there is to read.
  await act(async () => store.dispatch(Actions.failed()));
  drawn.length = 0;
  await act(async () => comeBack.current());
  expect(asked).toBe(2);
  await act(async () => store.dispatch(Actions.loaded([{ id: 'vase' }])));
  await act(async () => comeBack.current());
  expect(asked).toBe(3);
  await act(async () => store.dispatch(Actions.loaded([{ id: 'lamp' }])));
  await act(async () => navigation.dispatch(StackActions.push('Other')));
  await act(async () => comeBack.current());
  expect(asked).toBe(3);
  await act(async () => navigation.goBack());
  expect(asked).toBe(4);
  expect([...new Set(drawn)]).toEqual(['older', 'vase', 'lamp']);
});
