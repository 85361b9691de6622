import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, it } from 'vitest';
import type { SellerItemRecord } from '#/core/records';
import { MyItemsActions, myItemsReducer } from '#/features/my-items/state/my-items-slice';
import {
  CategorySelectActions,
  sellSelectCategoryReducer,
} from '#/features/sell/state/sell-select-category-slice';
import { translate } from '#/i18n/translate';
import { startApp } from '#/testing/app';
import { later } from '#/testing/server';
import MainEditScreen from './main-edit-screen';

const Stack = createNativeStackNavigator();
const one = { id: '1', name: 'One' };
const draft = {
  id: 'd1',
  draft: true,
  title: 'Lamp',
  description: 'Red',
  images: ['a.jpg'],
  attribute: [],
  category: one,
  itemCondition: one,
  pickupAddress: one,
  boxSize: one,
  salePrice: 5,
} as unknown as SellerItemRecord;

async function open(item: SellerItemRecord) {
  const { store, dispatch } = await startApp({
    user: { id: 'u1', seller: { id: 's1' } },
    slices: { myItems: myItemsReducer, sellSelectCategory: sellSelectCategoryReducer },
    answers: { 'PATCH api/Sellers/s1/draft/d1': later().wait },
  });
  await dispatch(MyItemsActions.selectItem(item, true));
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="EditItem" component={MainEditScreen} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  return { dispatch };
}

it.each([
  ['a video', 'clip.mp4', 2],
  ['no video any more', undefined, 1],
])('shows the picture of a video only where there is one: %s', async (_, video, count) => {
  await open({ ...draft, video, videoThumbnail: 'clip_0.jpeg' });
  await waitFor(() => expect(document.querySelectorAll('img')).toHaveLength(count));
});

it('submits no draft that is on its way to another category', async () => {
  const { dispatch } = await open(draft);
  const name = translate('en', 'submit_draft', { ns: 'myitems' });
  const isOff = () => screen.getByRole<HTMLButtonElement>('button', { name }).ariaDisabled === 'true';
  await waitFor(() => expect(isOff()).toBe(false));
  await act(() => dispatch(CategorySelectActions.editingDraftCategory(one, 'd1')));
  expect(isOff()).toBe(true);
  await act(() => dispatch(CategorySelectActions.editingCategoryEnd('d1')));
  expect(isOff()).toBe(false);
});
