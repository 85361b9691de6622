import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react';
import { beforeEach, expect, it } from 'vitest';
import type { AnyAction } from '#/core/base/reducer';
import { flashMessages } from '#/core/flash-messages';
import { navigate, navigationRef } from '#/core/navigation/navigation-service';
import type { RouteName } from '#/core/navigation/route-params';
import { AddAddressActions } from '#/features/account/state/add-address-slice';
import { CloseAccountActions } from '#/features/account/state/close-account-slice';
import { GuestContactUsActions } from '#/features/account/state/guest-contact-us-slice';
import { MyAddressActions } from '#/features/account/state/my-addresses-slice';
import { ContactUsRequestActions } from '#/features/account/state/new-contact-us-ticket-slice';
import { ForgetPasswordActions } from '#/features/auth/state/forget-password-slice';
import { ChangePasswordActions } from '#/features/profile/state/change-password-slice';
import { EditProfileActions } from '#/features/profile/state/edit-profile-slice';
import { ProfileActions } from '#/features/profile/state/profile-slice';
import { ReturnRequestActions } from '#/features/purchases/state/return-request-slice';
import {
  SellerFeedbackActions,
  sellerFeedbackReducer,
} from '#/features/purchases/state/seller-feedback-slice';
import { WalletAddBankAccountActions } from '#/features/wallet/state/add-bank-account-slice';
import { KYCActions } from '#/features/wallet/state/kyc-slice';
import { WalletWithdrawalActions } from '#/features/wallet/state/wallet-withdrawal-slice';
import { startApp } from '#/testing/app';
import { later, refusal, settled } from '#/testing/server';

/**
 * Whoever opens another page while a form is on its way must not come back to a form that is filled and live, as if
 * nothing had been sent.
 */

const Root = createNativeStackNavigator();
const Page = () => null;

const session = { data: { accessToken: 'new', user: { id: 'u1', firstName: 'Dana' } } };
const own = 'api/Users/u1';

interface SentForm {
  /** The open pages, the form last. */
  open: RouteName[];
  send: AnyAction;
  call: string;
  answer: object;
  /** What stays open below the page in front. */
  left: RouteName[];
  /** What the user reads there. */
  news: string;
}

const forms: SentForm[] = [
  {
    open: ['ContactUs', 'NewContactUsRequest'],
    send: ContactUsRequestActions.submitContactUsRequest({
      id: 'u1',
      title: 'Late',
      description: 'Where is it?',
      supportTopicId: 'a',
    }),
    call: `POST ${own}/tickets`,
    answer: { id: 't1' },
    left: ['ContactUs'],
    news: 'ticket_sent',
  },
  {
    open: ['MyAddressScreen', 'AddressMapScreen', 'AddAddressScreen'],
    send: AddAddressActions.addingAddress({ block: '4', fullName: 'Dana', mobileNumber: '50000001' }),
    call: `POST ${own}/address`,
    answer: { id: 'a2' },
    left: ['MyAddressScreen'],
    news: 'address_saved',
  },
  {
    open: ['MyAddressScreen', 'EditAddressScreen'],
    send: MyAddressActions.editAddressRequest('a1', {
      block: '4',
      fullName: 'Dana',
      mobileNumber: '50000001',
    }),
    call: `PUT ${own}/address/a1`,
    answer: {},
    left: ['MyAddressScreen'],
    news: 'address_saved',
  },
  {
    open: ['OrderDetail', 'ReturnRequest'],
    send: ReturnRequestActions.createReturnRequest('o1', []),
    call: 'POST api/Orders/o1/return-request',
    answer: { id: 'r1', orderId: 'o1' },
    left: ['OrderDetail'],
    news: 'request_created_successfully',
  },
  {
    open: ['OrderDetail', 'SellerFeedback'],
    send: SellerFeedbackActions.orderFeedbackRequest('o1'),
    call: `POST ${own}/orders/o1/feedback`,
    answer: {},
    left: ['OrderDetail'],
    news: 'rating_sent',
  },
  {
    open: ['ProfileScreen', 'ReportUser'],
    send: ProfileActions.reportUser({ reason: 'Rude' }, 'u2'),
    call: `POST ${own}/report/u2`,
    answer: {},
    left: ['ProfileScreen'],
    news: 'report_sent',
  },
  {
    open: ['ChangePassword'],
    send: ChangePasswordActions.requestChangePassword({ password: 'Old12345', newPassword: 'New12345' }),
    call: `POST ${own}/change-account-password`,
    answer: session,
    left: [],
    news: 'password_changed',
  },
  {
    open: ['Forgetpassword', 'Newpassword'],
    send: ForgetPasswordActions.changePassword('123456', 'New12345'),
    call: 'POST api/Users/reset-password',
    answer: {},
    left: [],
    news: 'password_changed',
  },
  {
    open: ['EditProfileScreen'],
    send: EditProfileActions.editProfileRequest({ firstName: 'Dana' }),
    call: `PATCH ${own}/`,
    answer: {},
    left: [],
    news: 'profile_saved',
  },
  {
    open: ['EditProfileScreen', 'ChangeEmailScreen', 'OTPProfileScreen'],
    send: EditProfileActions.changeEmailCode('123456'),
    call: `POST ${own}/verify-new-email`,
    answer: session,
    left: ['EditProfileScreen'],
    news: 'profile_saved',
  },
  {
    open: ['WalletPaymentAccountsScreen', 'WalletAddBankAccountScreen'],
    send: WalletAddBankAccountActions.addAccountsRequest({ country: 'KW' }),
    call: `POST ${own}/withdrawalAccounts`,
    answer: {},
    left: ['WalletPaymentAccountsScreen'],
    news: 'account_added_successfully',
  },
  {
    open: ['WalletScreen', 'WalletWithdrawal'],
    send: WalletWithdrawalActions.createWithdrawalRequest({
      amount: 5,
      currency: 'KD',
      userWithdrawalAccountId: 'a1',
    }),
    call: `POST ${own}/withdrawalRequest`,
    answer: {},
    left: ['WalletScreen'],
    news: 'withdrawal_request_created',
  },
  {
    open: ['WalletScreen', 'WalletKYCScreen'],
    send: KYCActions.submitKycRequest(),
    call: `POST ${own}/kyc`,
    answer: { id: 'k1' },
    left: ['WalletScreen'],
    news: 'kyc_sent',
  },
  {
    open: ['SettingsScreen', 'CloseAccountScreen'],
    send: CloseAccountActions.closeAccountRequest({ password: 'Old12345', reason: 'privacy', note: '' }),
    call: `POST ${own}/request-account-deletion`,
    answer: {},
    left: [],
    news: 'account_deleted_successfully',
  },
  {
    open: ['GuestContactUs'],
    send: GuestContactUsActions.guestEnquiryRequest({
      email: 'sara@example.com',
      name: 'Sara',
      message: 'Hello',
      mobileNumber: '51234567',
      supportTopic: 'a',
      attachments: [],
    }),
    call: 'POST api/Users/enquiry',
    answer: {},
    left: [],
    news: 'we will get back to you shortly',
  },
];

const names = ['MainTab', ...new Set(forms.flatMap(({ open }) => open)), 'ProductDetail'];
const openPages = () => navigationRef.getRootState()?.routes.map(({ name }) => name);
const go = (...pages: RouteName[]) =>
  act(async () => pages.forEach((name) => (navigate as (page: RouteName) => void)(name)));

beforeEach(() => {
  flashMessages.all().forEach(({ id }) => flashMessages.remove(id));
  render(
    <NavigationContainer ref={navigationRef}>
      <Root.Navigator>
        {names.map((name) => (
          <Root.Screen key={name} name={name} component={Page} />
        ))}
      </Root.Navigator>
    </NavigationContainer>,
  );
});

async function send({ open, send: action, call }: SentForm) {
  const late = later<object>();
  const { dispatch } = await startApp({
    user: { id: 'u1', firstName: 'Dana' },
    slices: { sellerFeedback: sellerFeedbackReducer },
    answers: {
      [`POST ${own}/kyc/k1/upload`]: {},
      [`POST ${own}/kyc/k1/submit`]: {},
      [call]: late.wait,
    },
  });
  await go(...open);
  await dispatch(action);
  return async (answer: object) => {
    late.answer(answer);
    await act(settled);
    await act(settled);
  };
}

it.each(forms)('closes $open.0 … under another page, and says so there: $news', async (form) => {
  const reply = await send(form);
  await go('ProductDetail');
  await reply(form.answer);
  expect(openPages()).toEqual(['MainTab', ...form.left, 'ProductDetail']);
  expect(flashMessages.all().map(({ type, message }) => [type, message])).toEqual([['success', form.news]]);
});

// A guest's enquiry has one text for every failure.
it.each(forms.slice(0, -1))('keeps $open … when it is refused, and names it', async (form) => {
  const reply = await send(form);
  await go('ProductDetail');
  await reply(refusal(422, 'Not like this'));
  expect(openPages()).toEqual(['MainTab', ...form.open, 'ProductDetail']);
  expect(flashMessages.all()).toMatchObject([{ type: 'danger', description: 'Not like this' }]);
});
