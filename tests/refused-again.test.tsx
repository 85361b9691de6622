import type { ComponentType } from 'react';
import { AccessibilityInfo } from 'react-native';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, it, vi } from 'vitest';
import type { AnyAction } from '#/core/base/reducer';
import { navigationRef } from '#/core/navigation/navigation-service';
import type { RouteName } from '#/core/navigation/route-params';
import type { SellerItemRecord, UserProfileRecord } from '#/core/records';
import OAuthRegisterScreen from '#/features/auth/screens/oauth-register-screen';
import OTPScreen from '#/features/auth/screens/otp-screen';
import { OAuthRegisterActions } from '#/features/auth/state/oauth-slice';
import { signupReducer } from '#/features/auth/state/signup-slice';
import EditImagesScreen from '#/features/my-items/screens/edit/edit-images-screen';
import MainEditScreen from '#/features/my-items/screens/edit/main-edit-screen';
import { MyItemsActions, myItemsReducer } from '#/features/my-items/state/my-items-slice';
import FirstTimeSellScreen from '#/features/sell/screens/first-time-sell-screen';
import { FirstSellActions } from '#/features/sell/state/first-time-sell-slice';
import { UploadAssetActions, uploadSellItemsReducer } from '#/features/sell/state/upload-sell-items-slice';
import WalletAddBankAccount from '#/features/wallet/screens/add-bank-account-screen';
import { WalletAddBankAccountActions } from '#/features/wallet/state/add-bank-account-slice';
import { startApp } from '#/testing/app';
import { later, refusal, type Answer } from '#/testing/server';

/** Who can't see must hear each refusal, also of a form that shows the last one until the next answer comes. */

// @ts-expect-error -- only the ending names the phone's module here, where the browser's comes first
vi.mock('#/platform/use-told', () => import('#/platform/use-told.ts'));

const Stack = createNativeStackNavigator();
const buyer = { id: 'u1' };
const seller = { ...buyer, seller: { id: 's1' } };
const item = { id: 'i1', title: 'Lamp', images: ['a.jpg'], attribute: [] } as unknown as SellerItemRecord;

interface SentForm {
  name: RouteName;
  Page: ComponentType;
  user?: UserProfileRecord;
  send: AnyAction;
  call: string;
}

it.each<SentForm>([
  {
    name: 'WalletAddBankAccountScreen',
    Page: WalletAddBankAccount,
    user: seller,
    send: WalletAddBankAccountActions.addAccountsRequest({ country: 'KW' }),
    call: 'POST api/Users/u1/withdrawalAccounts',
  },
  {
    name: 'EditCameraSellScreen',
    Page: EditImagesScreen,
    user: seller,
    send: UploadAssetActions.removeListedAsset(),
    call: 'DELETE api/Sellers/s1/listings/i1/remove-photo',
  },
  {
    name: 'EditItem',
    Page: MainEditScreen,
    user: seller,
    send: MyItemsActions.submitNewEditValues(),
    call: 'POST api/Sellers/s1/listings/i1/submit-updates',
  },
  {
    name: 'EditItem',
    Page: MainEditScreen,
    user: seller,
    send: MyItemsActions.editSubmitDraft(),
    call: 'POST api/Sellers/s1/draft/i1/submit',
  },
  {
    name: 'OAuth',
    Page: OAuthRegisterScreen,
    send: OAuthRegisterActions.oauthMobile('50000001', 'human'),
    call: 'POST api/Users/send-otp',
  },
  {
    name: 'OTP',
    Page: OTPScreen,
    send: OAuthRegisterActions.oauthSendOtp('123456'),
    call: 'POST api/Users/verify-otp',
  },
  {
    name: 'FirstTimeSell',
    Page: FirstTimeSellScreen,
    user: buyer,
    send: FirstSellActions.registerSeller(),
    call: 'POST api/Users/u1/activate-seller-account',
  },
])('says each time that $name was refused: $call', async ({ name, Page, user, send, call }) => {
  const announce = vi.fn();
  Object.assign(AccessibilityInfo, { announceForAccessibilityWithOptions: announce });
  const answers: Record<string, Answer> = { 'GET api/Users/u1/profile': user };
  const { store, dispatch } = await startApp({
    user,
    slices: { myItems: myItemsReducer, uploadSellItems: uploadSellItemsReducer, signup: signupReducer },
    answers,
  });
  await dispatch(MyItemsActions.selectItem(item, false));
  await dispatch(UploadAssetActions.trashBinImages('a.jpg'));
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator>
          <Stack.Screen name={name} component={Page} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  for (const times of [1, 2]) {
    const late = later<object>();
    answers[call] = late.wait;
    await act(() => dispatch(send));
    expect(screen.queryAllByText('Not like this')).toHaveLength(times - 1);
    late.answer(refusal(422, 'Not like this'));
    await waitFor(() => expect(announce).toHaveBeenCalledTimes(times), { timeout: 3000 });
    expect(announce).toHaveBeenLastCalledWith('Not like this', { queue: true });
  }
});
