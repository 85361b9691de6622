import { expect, test, type Page } from '@playwright/test';
import type { Language } from '#/core/records';
import { openAsGuest } from './guest';
import { codeFor } from './new-account';
import { beginClosing, button, field, passCaptcha, type Texts } from './steps';

const newNumber = () => `500${10_000 + Math.floor(Math.random() * 90_000)}`;
const press = (page: Page, name: string) => button(page, name).click();

const typeCode = (page: Page, t: Texts, code: string) => page.getByLabel(t('code')).fill(code);
const codeOf = (page: Page, number: string) => codeFor(page.request, `965${number}`);

async function fillIn(page: Page, t: Texts, number: string) {
  await page.getByPlaceholder(t('mobile_number')).fill(number);
  await page.getByPlaceholder(t('create_password')).fill('Secret123');
}

for (const language of ['en', 'ar'] satisfies Language[]) {
  test(`a new user signs up past every refusal (${language})`, async ({ page }) => {
    const t = await openAsGuest(page, 'register', language);
    const number = newNumber();
    const goOn = page.getByRole('button', { name: t('continue'), exact: true });

    await fillIn(page, t, '5000');
    await expect(page.getByText(t('mobile_number_size', { ns: 'validation', value: 8 }))).toBeVisible();
    await fillIn(page, t, '50000003');
    await expect(page.getByRole('alert').filter({ hasText: /already|بالفعل/ })).toBeVisible();
    await expect(goOn).toBeDisabled();
    await fillIn(page, t, number);
    await goOn.click();
    await page.frameLocator('iframe').getByRole('button', { name: 'Cancel' }).click();
    await expect(page.locator('iframe')).toHaveCount(0);
    await expect(page.getByPlaceholder(t('mobile_number'))).toHaveValue(number);
    await goOn.click();
    await passCaptcha(page);

    await expect(page.getByText(t('sms_code', { value: number }))).toBeVisible();
    const code = await codeOf(page, number);
    await typeCode(page, t, code === '111111' ? '222222' : '111111');
    await press(page, t('send'));
    await expect(page.getByText(/This code is not right|هذا الرمز غير صحيح/)).toBeVisible();
    // The last complete code can be sent while a digit is being corrected.
    await typeCode(page, t, code.slice(0, 5));
    await expect(button(page, t('send'))).toBeEnabled();
    await typeCode(page, t, code);
    await press(page, t('send'));

    const sheet = page.getByRole('dialog', { name: t('finish_setting_up') });
    await expect(sheet).toBeVisible();
    await page.keyboard.press('Escape');
    await sheet.getByPlaceholder(t('first_name')).fill('Noura');
    await sheet.getByPlaceholder(t('last_name')).fill('Sabah');
    await sheet.getByPlaceholder(t('register_email')).fill('buyer@example.com');
    await press(page, t('welcome_to_varkoo'));
    await expect(sheet.getByRole('button', { name: t('close') })).toBeVisible();
    await sheet.getByPlaceholder(t('register_email')).fill(`n${number}@example.com`);
    await press(page, t('try_again'));
    await expect(sheet).toHaveCount(0);
    await expect(page).toHaveURL(/home$/);

    // The back button leaves the app, since the sign-up is gone. The user is still signed in after a restart.
    await page.goBack();
    expect(page.url()).toBe('about:blank');
    await page.goForward();
    await expect(page.getByRole('navigation')).toBeVisible();
    expect(await page.evaluate(() => localStorage.getItem('keychain:accessToken'))).toBeTruthy();
  });
}

test('a lost connection stops nobody, at whichever step', async ({ page }) => {
  const t = await openAsGuest(page, 'register');
  const number = newNumber();
  const loseOnce = (call: string) => page.route(`**/${call}*`, (route) => route.abort(), { times: 1 });

  await loseOnce('check-mobile');
  await fillIn(page, t, number);
  await loseOnce('send-otp');
  await press(page, t('continue'));
  await passCaptcha(page);
  await expect(page.getByText('Send OTP API Failed')).toBeVisible();
  await press(page, t('continue'));
  await passCaptcha(page);

  await expect(page.getByText(t('sms_code', { value: number }))).toBeVisible();
  await typeCode(page, t, await codeOf(page, number));
  await loseOnce('verify-otp');
  await press(page, t('send'));
  await expect(page.getByText('Verify OTP API Failed')).toBeVisible();
  await press(page, t('send'));

  await loseOnce('onBoarding');
  await page.getByPlaceholder(t('first_name')).fill('Noura');
  await page.getByPlaceholder(t('last_name')).fill('Sabah');
  await page.getByPlaceholder(t('register_email')).fill(`n${number}@example.com`);
  await press(page, t('welcome_to_varkoo'));
  await expect(page.getByText('Onboarding Profile API Failed')).toBeVisible();
  await press(page, t('try_again'));
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('a code that is used up is replaced by a new one', async ({ page }) => {
  await page.clock.install();
  const t = await openAsGuest(page, 'register');
  const number = newNumber();
  await fillIn(page, t, number);
  await press(page, t('continue'));
  await passCaptcha(page);
  await typeCode(page, t, await codeOf(page, number));
  await page.route('**/register-via-otp-request*', (route) => route.abort(), { times: 1 });
  await press(page, t('send'));
  await expect(page.getByRole('alert').filter({ hasText: 'Register via OTP API Failed' })).toBeVisible();
  await press(page, t('send'));
  await expect(page.getByText('This code has expired. Ask for a new one.')).toBeVisible();

  const again = page.getByRole('link', { name: t('send_again') });
  await expect(again).toHaveCount(0);
  await page.clock.fastForward('02:00');
  await again.click();
  await passCaptcha(page);
  await expect(again).toHaveCount(0);
  await typeCode(page, t, await codeOf(page, number));
  await press(page, t('send'));
  await expect(page.getByRole('dialog', { name: t('finish_setting_up') })).toBeVisible();
});

/** Signs in with a provider as somebody who has no account yet. */
async function signInWith(page: Page, name: string) {
  const opened = page.waitForEvent('popup');
  await press(page, name);
  await (await opened).getByRole('button', { name: /no account yet/ }).click();
}

async function confirmNumber(page: Page, t: Texts) {
  const number = newNumber();
  await expect(field(page, t('create_password'))).toHaveCount(0);
  await field(page, t('mobile_number')).fill(number);
  await press(page, t('continue'));
  await passCaptcha(page);
  await typeCode(page, t, await codeOf(page, number));
  await press(page, t('send'));
}

test('somebody whom only Google knows signs up with a number', async ({ page }) => {
  const t = await openAsGuest(page, 'register');
  const signIn = () => signInWith(page, t('continue_google'));

  const refusal = { error: { message: 'Google is not available today.', statusCode: 503 } };
  await page.route('**/oauth-login*', (route) => route.fulfill({ status: 503, json: refusal }), { times: 1 });
  await signIn();
  await expect(page.getByText(refusal.error.message)).toBeVisible();

  await signIn();
  await confirmNumber(page, t);
  await expect(page).toHaveURL(/home$/);
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('somebody whom only Apple knows types no name, and closes the account without a password', async ({
  page,
}) => {
  const t = await openAsGuest(page, 'register');
  await signInWith(page, t('continue_apple'));
  await confirmNumber(page, t);
  await expect(field(page, t('first_name'))).toHaveValue('Salma');
  await press(page, t('welcome_to_varkoo'));
  await expect(page.getByRole('dialog')).toHaveCount(0);

  await button(page, t('my_account')).click();
  const close = await beginClosing(page, t);
  await close('');
  await expect(page.getByText(t('account_deleted_successfully', { ns: 'myaccount' }))).toBeVisible();
});
