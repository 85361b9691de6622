import { randomInt } from 'node:crypto';
import type { Call, Routes } from './call';
import { checkCode, codeRequest, issueCaptcha, sendCode, spendCaptcha } from './codes';
import { countries } from './data/countries';
import { newId, newSecret, type Account } from './marketplace';
import { profileRecord } from './records';
import { notFound, Refusal, unprocessable } from './refusals';
import { welcome } from './seed-history';

function signIn(call: Call, account: Account) {
  const accessToken = newSecret();
  call.market.sessions.set(accessToken, account);
  account.isClosing = false;
  account.language = call.language;
  return { accessToken, user: profileRecord(call, account) };
}

/** An e-mail address, or a mobile number after its dial code. */
const accountBy = (call: Call, identity: string) =>
  call.market.accounts.find(
    ({ email, mobileNumber, mobileNumberCountryCode }) =>
      email?.toLowerCase() === identity.toLowerCase() ||
      (mobileNumber && `${mobileNumberCountryCode}${mobileNumber}` === identity),
  );

function login(call: Call) {
  const account = accountBy(call, call.optionalText('username') || call.text('email'));
  const password = call.text('password');
  if (!account || account.password !== password) {
    throw new Refusal(401, 'LOGIN_FAILED', { en: 'login failed' });
  }
  return signIn(call, account);
}

function newPassword(call: Call, field: string) {
  const password = call.text(field);
  if (/[a-z]/.test(password) && /[A-Z]/.test(password) && /\d/.test(password) && password.length >= 8)
    return password;
  throw unprocessable(
    'A password needs 8 characters, with upper and lower case letters and a digit.',
    'تحتاج كلمة المرور إلى 8 أحرف تشمل حروفاً كبيرة وصغيرة ورقماً.',
  );
}

const takenNumber = { en: 'This mobile number already has an account.', ar: 'رقم الهاتف هذا مسجل بالفعل.' };

/** The mobile number that the body gives, after its dial code. */
function mobileNumber(call: Call) {
  const countryCode = call.text('countryCode').replace('+', '');
  const number = call.text('mobileNumber');
  if (!countries.some(({ mncc }) => mncc === `+${countryCode}`) || !/^\d{7,12}$/.test(number)) {
    throw unprocessable('This mobile number is not valid.', 'رقم الهاتف هذا غير صالح.');
  }
  return countryCode + number;
}
function freeMobileNumber(call: Call) {
  const number = mobileNumber(call);
  if (accountBy(call, number)) throw unprocessable(takenNumber.en, takenNumber.ar);
  return number;
}

function freeEmail(call: Call, account: Account) {
  const email = call.text('email');
  if (!/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email)) {
    throw unprocessable('This e-mail address is not valid.', 'عنوان البريد الإلكتروني هذا غير صالح.');
  }
  const owner = accountBy(call, email);
  if (owner && owner !== account) {
    throw unprocessable(
      'This e-mail address already has an account.',
      'عنوان البريد الإلكتروني هذا مسجل بالفعل.',
    );
  }
  return email;
}

const splitNumber = (number: string) => {
  const country = countries.find(({ mncc }) => number.startsWith(mncc.slice(1))) ?? countries[0];
  const mobileNumberCountryCode = country.mncc.slice(1);
  return { country, mobileNumberCountryCode, mobileNumber: number.slice(mobileNumberCountryCode.length) };
};

/** Opens an account for the number whose code has been confirmed. */
function register(call: Call, details: Partial<Account>) {
  const request = codeRequest(call, 'otpRequestId');
  if (!request.verified) throw unprocessable('Confirm the code first.', 'أكّد الرمز أولاً.');
  if (accountBy(call, request.to)) throw unprocessable(takenNumber.en, takenNumber.ar);
  call.market.codeRequests.delete(call.text('otpRequestId'));
  const { country, ...number } = splitNumber(request.to);
  const account: Account = {
    id: newId(),
    displayName: `user_${randomInt(1e9)}`,
    identities: [],
    country: country.alpha2Code,
    language: call.language,
    registeredOn: new Date().toISOString(),
    onboarded: false,
    address: [],
    favourites: [],
    follows: new Set(),
    blocked: new Set(),
    ...number,
    ...details,
  };
  call.market.accounts.push(account);
  call.market.notifications.push(welcome(account));
  return signIn(call, account);
}

/** Who the user is at the sign-in provider, by the token that the provider gave. */
function provenIdentity(call: Call) {
  const identity = call.market.providerTokens.get(call.text('token'));
  if (identity?.split(':')[0] === call.text('provider')) return identity;
  throw new Refusal(401, 'INVALID_TOKEN', {
    en: 'The sign-in could not be confirmed.',
    ar: 'تعذر تأكيد تسجيل الدخول.',
  });
}

/** What a sign-in provider knows of a new user. Google also gives the name. */
function socialDetails(call: Call): Partial<Account> {
  const identities = [provenIdentity(call)];
  const { givenName, familyName, email } = (call.body.userInfo ?? {}) as Record<string, unknown>;
  if (typeof givenName !== 'string' || typeof familyName !== 'string' || typeof email !== 'string') {
    return { identities };
  }
  if (accountBy(call, email)) return { identities, firstName: givenName, lastName: familyName };
  return { identities, firstName: givenName, lastName: familyName, email, onboarded: true };
}

/** Confirms a change of the account's e-mail address or mobile number with the code sent to the new one. */
function confirmChange(call: Call, change: (to: string) => Partial<Account>) {
  const account = call.owner();
  const request = codeRequest(call, 'requestId');
  if (request.account !== account) throw notFound();
  checkCode(call, request.to, call.text('otp'));
  Object.assign(account, change(request.to));
  return { data: signIn(call, account) };
}

export const authRoutes: Routes = {
  'POST api/Users/login': login,
  'POST api/Users/logout': (call) => {
    call.signedIn();
    call.market.sessions.delete(call.request.headers.authorization ?? '');
  },
  'POST api/Users/oauth-login': (call) => {
    const identity = provenIdentity(call);
    const account = call.market.accounts.find(({ identities }) => identities.includes(identity));
    if (!account) throw notFound('This identity has no account yet.', 'لا يوجد حساب لهذه الهوية بعد.');
    return signIn(call, account);
  },

  'POST api/Users/check-mobile': (call) => {
    const status = Boolean(accountBy(call, mobileNumber(call)));
    return { status, message: status ? call.say(takenNumber) : '' };
  },
  'POST api/Users/send-otp': (call) => {
    const number = freeMobileNumber(call);
    spendCaptcha(call);
    return { data: { otpRequestId: sendCode(call, number) } };
  },
  'POST api/Users/verify-otp': (call) => {
    const request = codeRequest(call, 'otpRequestId');
    checkCode(call, request.to, call.text('otp'));
    request.verified = true;
    return { message: 'ok' };
  },
  'POST api/Users/register-via-otp-request': (call) =>
    register(call, { password: newPassword(call, 'password') }),
  'POST api/Users/oauth-register': (call) => register(call, socialDetails(call)),
  'PATCH api/Users/:userId/onBoarding': (call) => {
    const account = call.owner();
    const email = freeEmail(call, account);
    const names = { firstName: call.text('firstName'), lastName: call.text('lastName') };
    Object.assign(account, { ...names, email, onboarded: true });
    return signIn(call, account);
  },

  'POST api/Users/request-reset-password': (call) => {
    const account = accountBy(call, call.text('identity'));
    if (!account) throw notFound('We know no account of this name.', 'لا نعرف حساباً بهذا الاسم.');
    spendCaptcha(call);
    sendCode(call, call.text('identity').toLowerCase(), account);
    return { message: 'ok' };
  },
  'POST api/Users/reset-password': (call) => {
    const identity = call.text('identity');
    const account = accountBy(call, identity);
    const password = newPassword(call, 'password');
    checkCode(call, identity.toLowerCase(), call.optionalText('otp') ?? '');
    if (account) account.password = password;
    return { message: 'ok' };
  },
  'POST api/Users/:userId/change-account-password': (call) => {
    const account = call.owner();
    if (account.password !== call.text('password')) {
      throw unprocessable('Your current password is not right.', 'كلمة المرور الحالية غير صحيحة.');
    }
    account.password = newPassword(call, 'newPassword');
    return { data: signIn(call, account) };
  },

  'POST api/Users/:userId/request-change-email': (call) => {
    const account = call.owner();
    return { data: { requestId: sendCode(call, freeEmail(call, account), account) } };
  },
  'POST api/Users/:userId/verify-new-email': (call) => confirmChange(call, (email) => ({ email })),
  'POST api/Users/:userId/request-change-mobile-number': (call) => {
    const account = call.owner();
    const number = freeMobileNumber(call);
    spendCaptcha(call);
    return { data: { requestId: sendCode(call, number, account) } };
  },
  'POST api/Users/:userId/verify-new-mobile-number': (call) =>
    confirmChange(call, (number) => {
      const { country, ...parts } = splitNumber(number);
      return parts;
    }),

  'POST captcha/token': issueCaptcha,
  /** Called by the stand-in for a provider's sign-in page, once somebody has been chosen there. */
  'POST signin/:provider/token': (call) => {
    const token = newSecret();
    const identity = `${call.path.provider}:${call.text('person')}`;
    call.market.providerTokens.set(token, identity);
    return { token };
  },
};
