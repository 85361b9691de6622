import { afterEach, expect, it, vi } from 'vitest';
import { storageRead } from '#/core/base/storage';
import { flashMessages } from '#/core/flash-messages';
import { navigate, navigateBack, navigateBackTo } from '#/core/navigation/navigation-service';
import { rootStateSelector } from '#/core/session/root-selectors';
import { RootScreenActions } from '#/core/session/root-slice';
import { startApp } from '#/testing/app';
import { look } from '#/testing/look';
import { later, refusal, type Answer } from '#/testing/server';
import { changePasswordStateSelector } from './change-password-selectors';
import { ChangePasswordActions, changePasswordReducer } from './change-password-slice';
import { editProfileStateSelector } from './edit-profile-selectors';
import { EditProfileActions as Actions, editProfileReducer } from './edit-profile-slice';

const front = vi.hoisted(() => ({ name: 'EditProfileScreen', key: 'edit' }));
vi.mock('#/core/navigation/navigation-service', () => ({
  navigate: vi.fn(),
  navigateBack: vi.fn(),
  navigateBackTo: vi.fn(),
  navigationRef: { isReady: () => true, getCurrentRoute: () => ({ ...front }) },
}));

const user = {
  id: 'u1',
  firstName: 'Dana',
  lastName: 'Haidar',
  email: 'old@example.com',
  onboarded: true,
  mobileNumberCountryCode: '965',
};
const renewed = { data: { accessToken: 'new token', user: { ...user, email: 'new@example.com' } } };

async function start(answers: Record<string, Answer> = {}) {
  const own = Object.entries(answers).map(([call, answer]) => [call.replace(' ', ' api/Users/u1/'), answer]);
  const app = await startApp({
    user,
    slices: { editProfile: editProfileReducer, changePassword: changePasswordReducer },
    answers: Object.fromEntries(own) as Record<string, Answer>,
  });
  return {
    ...app,
    sent: (call: string) => app.bodies[call.replace(' ', ' api/Users/u1/')],
    state: () => app.read(editProfileStateSelector),
    root: () => app.read(rootStateSelector),
  };
}

afterEach(() => {
  front.key = 'edit';
  vi.clearAllMocks();
  flashMessages.all().forEach(({ id }) => flashMessages.remove(id));
});

it('says that a name is taken, until the next name is checked', async () => {
  const { dispatch, state } = await start({
    'GET search-display-name': ({ query }) => ({ status: query.get('displayName') === 'a&b ?' }),
  });
  await dispatch(Actions.checkUserName('a&b ?'));
  expect(state().dublicateUserName).toEqual({ text: 'username_isnt_available', value: 'a&b ?' });
  await dispatch(Actions.checkUserName('free_name'));
  expect(state().dublicateUserName).toBeNull();
});

it.each([
  ['the new profile', { ...user, firstName: 'Dina' }],
  ['what was saved, if the profile does not come', refusal(500)],
])('goes back after saving and shows %s', async (_, profile) => {
  const { dispatch, root, state } = await start({ 'PATCH ': {}, 'GET profile': profile });
  await dispatch(Actions.editProfileRequest({ firstName: 'Dina' }));
  expect(root().userProfile).toMatchObject({ firstName: 'Dina', lastName: 'Haidar' });
  expect(state().isLoading).toBe(false);
  expect(navigateBack).toHaveBeenCalledOnce();
});

it('keeps the form open with the reason of a refusal', async () => {
  const { dispatch, state } = await start({ 'PATCH ': refusal(422, 'Too long') });
  await dispatch(Actions.editProfileRequest({ firstName: 'Dina' }));
  expect(state()).toMatchObject({ isLoading: false, errorMessage: 'Too long' });
  expect(navigateBack).not.toHaveBeenCalled();
});

const number = { countryCode: '965', mobileNumber: '50000009' };
it.each([
  {
    what: 'e-mail address',
    ask: 'POST request-change-email',
    verify: 'POST verify-new-email',
    request: Actions.changeEmailRequest({ email: 'new@example.com' }),
    resend: Actions.resendEmailOtp(),
    confirm: Actions.changeEmailCode('123456'),
    first: { email: 'new@example.com' },
    second: { email: 'new@example.com' },
  },
  {
    what: 'mobile number',
    ask: 'POST request-change-mobile-number',
    verify: 'POST verify-new-mobile-number',
    request: Actions.changeMobileRequest('50000009', 'human'),
    resend: Actions.resendMobileOtp('still human'),
    confirm: Actions.changeMobileCode('123456'),
    first: { ...number, reCaptchaToken: 'human' },
    second: { ...number, reCaptchaToken: 'still human' },
  },
])('changes the $what with the code that was sent last', async (change) => {
  let requests = 0;
  const { dispatch, sent, root, state } = await start({
    [change.ask]: () => ({ data: { requestId: `r${++requests}` } }),
    [change.verify]: renewed,
  });
  await dispatch(change.request);
  expect(sent(change.ask)).toEqual(change.first);
  expect(navigate).toHaveBeenCalledWith('OTPProfileScreen', expect.anything());
  await dispatch(change.resend);
  expect(sent(change.ask)).toEqual(change.second);
  await dispatch(change.confirm);
  expect(sent(change.verify)).toEqual({ requestId: 'r2', otp: '123456' });
  expect(root()).toMatchObject({ accessToken: 'new token', userProfile: { email: 'new@example.com' } });
  expect(await storageRead('accessToken')).toBe('new token');
  expect(navigateBackTo).toHaveBeenCalledWith('EditProfileScreen');
  expect(JSON.stringify(state())).not.toContain('123456');
});

it.each([
  ['wrong', refusal(422, 'Wrong code'), 'Wrong code'],
  ['right, but nobody is signed in by it', { data: {} }, null],
])('leaves the page of a code usable that is %s', async (_, answer, errorMessage) => {
  const { dispatch, state, root } = await start({ 'POST verify-new-email': answer });
  await dispatch(Actions.changeEmailCode('123456'));
  expect(state()).toMatchObject({ isLoading: false, errorMessage });
  expect(flashMessages.all()).toHaveLength(1);
  expect(root().accessToken).toBe('token of u1');
  expect(navigateBackTo).not.toHaveBeenCalled();
});

it('no longer says that a code is wrong once the right one is there', async () => {
  const { dispatch, answers } = await start({ 'POST verify-new-email': refusal(422, 'Wrong code') });
  await dispatch(Actions.changeEmailCode('111111'));
  answers['POST api/Users/u1/verify-new-email'] = renewed;
  await dispatch(Actions.changeEmailCode('123456'));
  expect(flashMessages.all()).toEqual([]);
});

const passwords = { password: 'Old12345', newPassword: 'New12345' };
it.each([
  ['e-mail address', 'POST verify-new-email', Actions.changeEmailCode('123456')],
  ['number', 'POST verify-new-mobile-number', Actions.changeMobileCode('123456')],
  ['password', 'POST change-account-password', ChangePasswordActions.requestChangePassword(passwords)],
])('signs nobody in again by a late answer to a new %s', async (_, call, action) => {
  const slow = later<unknown>();
  const { dispatch, root } = await start({ [call]: slow.wait });
  await dispatch(action);
  await dispatch(RootScreenActions.deactivateSignout());
  slow.answer(renewed);
  await dispatch();
  expect(root()).toMatchObject({ accessToken: null, userProfile: null });
  expect(await storageRead('accessToken')).toBeNull();
});

it.each([
  ['opens My Account', 'edit', [['MyAccount']]],
  ['moves nobody who has left the page', 'elsewhere', []],
])('%s after a new password', async (_, key, opened) => {
  const slow = later<unknown>();
  const { dispatch, sent, root } = await start({ 'POST change-account-password': slow.wait });
  await dispatch(ChangePasswordActions.requestChangePassword(passwords));
  front.key = key;
  slow.answer(renewed);
  await dispatch();
  expect(sent('POST change-account-password')).toEqual(passwords);
  expect(root().accessToken).toBe('new token');
  expect(vi.mocked(navigate).mock.calls).toEqual(opened);
});

it('shows why a password was refused, until the page closes', async () => {
  const { dispatch, read } = await start({ 'POST change-account-password': refusal(422, 'Not right') });
  await dispatch(ChangePasswordActions.requestChangePassword(passwords));
  expect(read(changePasswordStateSelector)).toEqual({ isLoading: false, apiErrorMessage: 'Not right' });
  await dispatch(ChangePasswordActions.changePasswordRest());
  expect(read(changePasswordStateSelector).apiErrorMessage).toBeNull();
});

it('shows a new picture at once', async () => {
  const { dispatch, root } = await start({ 'POST upload-profile-image': { data: { url: 'me.jpg' } } });
  await dispatch(Actions.changeProfilePicture({ uri: 'data:,', type: 'image/jpeg', name: 'me.jpg' }));
  expect(root().userProfile).toEqual({ ...user, profileImage: 'me.jpg' });
});

it('ends with the picture that was picked last, though the one before broke off during the pick', async () => {
  const arrived: string[] = [];
  const { dispatch, answers } = await start();
  const upload = 'POST api/Users/u1/upload-profile-image';
  answers[upload] = () => {
    answers[upload] = ({ body }) => {
      arrived.push(((body as FormData).get('file') as File).name);
      return { data: { url: 'me.jpg' } };
    };
    look('hidden');
    throw new TypeError('The network connection was lost.');
  };
  const pick = (name: string) => Actions.changeProfilePicture({ uri: 'data:,', type: 'image/jpeg', name });
  await dispatch(pick('first.jpg'));
  look('visible');
  await dispatch(pick('last.jpg'));
  await vi.waitFor(() => expect(arrived).toHaveLength(2), 3000);
  expect(arrived).toEqual(['first.jpg', 'last.jpg']);
});

it('tells of a refused picture both at the top of the page and in the form', async () => {
  const { dispatch, state, root } = await start({ 'POST upload-profile-image': refusal(413, 'Too large') });
  await dispatch(Actions.changeProfilePicture({ uri: 'data:,', type: 'image/jpeg', name: 'me.jpg' }));
  expect(state()).toMatchObject({ isLoading: false, errorMessage: 'Too large' });
  expect(flashMessages.all()).toMatchObject([{ message: 'Too large' }]);
  expect(root().userProfile).toEqual(user);
});
