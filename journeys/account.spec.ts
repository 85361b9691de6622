import { expect, test } from '@playwright/test';
import type { Language } from '#/core/records';
import { openAsGuest } from './guest';
import { codeFor, openAccount } from './new-account';
import { button, field, logIn, passCaptcha } from './steps';

for (const [how, language] of [
  ['mobileNumber', 'en'],
  ['email', 'ar'],
] as const satisfies (readonly [string, Language])[]) {
  test(`a forgotten password is reset by ${how} (${language})`, async ({ page, request }) => {
    const account = await openAccount(request);
    const receiver = how === 'email' ? account.email : `965${account.mobileNumber}`;
    const t = await openAsGuest(page, 'myaccount', language);

    // The number finds its account, whatever country the user has chosen to shop in.
    await button(page, t('country', { ns: 'settings' })).click();
    await page.getByRole('radio').nth(1).click();
    await button(page, t('login')).click();
    await page.getByRole('link', { name: t('forgot_password') }).click();
    const submit = button(page, t('submit'));
    await field(page, t('mobile_number_email')).fill('nobody@example.com');
    await submit.click();
    await passCaptcha(page);
    await expect(page.getByRole('alert').filter({ hasText: /no account|لا نعرف/ })).toBeVisible();
    await field(page, t('mobile_number_email')).fill(account[how]);
    await submit.click();
    await passCaptcha(page);

    await field(page, t('create_password')).fill('Remember1');
    await field(page, t('confirm_password')).fill('Remember1');
    await submit.click();
    await expect(page.getByRole('alert').filter({ hasText: /not right|غير صحيح/ })).toBeVisible();
    await page.getByLabel(t('code')).fill(await codeFor(request, receiver));
    await submit.click();

    await logIn(page, t, account[how], 'Remember1');
    await expect(page.getByRole('heading', { name: 'Hessa Nasser' })).toBeVisible();
    await button(page, t('logout', { ns: 'myaccount' })).click();
    await button(page, t('yes', { ns: 'sell' })).click();
    await expect(button(page, t('signup'))).toBeVisible();
    expect(await page.evaluate(() => localStorage.getItem('keychain:accessToken'))).toBeNull();
  });
}

for (const [path, title] of [
  ['chat', 'chats'],
  ['sell', 'sell'],
]) {
  test(`guests who want to ${path} log in right there`, async ({ page, request }) => {
    const { email, password } = await openAccount(request);
    const t = await openAsGuest(page, path);
    await logIn(page, t, email, password);
    await expect(page.getByRole('heading', { name: t(title) }).first()).toBeVisible();
    await expect(page).toHaveURL(new RegExp(`${path}$`));
  });
}

test('a user reads the pages and switches the language', async ({ page, request }) => {
  const { email, password } = await openAccount(request);
  const t = await openAsGuest(page, 'myaccount');
  await button(page, t('login')).click();
  await logIn(page, t, email, password);
  await button(page, t('settings', { ns: 'myaccount' })).click();

  const open = (row: string) => button(page, t(row, { ns: 'settings' })).click();
  const back = () => button(page, t('back')).click();
  await open('terms_and_condition');
  await expect(page.getByText('be kind to each other')).toBeVisible();
  await back();
  await open('faq');
  const topic = page.getByRole('button', { name: 'Selling' });
  await topic.click();
  await expect(topic).toHaveAttribute('aria-expanded', 'true');
  await expect(page.getByText('the amount is in your wallet')).toBeVisible();
  await back();
  await open('help_center');
  await page.getByRole('button', { name: 'How large may a parcel be?' }).click();
  await expect(page.getByText('up to 25 kg')).toBeVisible();
  await back();
  await back();

  await open('language');
  await page.getByRole('radio', { name: 'العربية' }).click();
  await expect(page.locator('html[dir=rtl]')).toBeVisible();
  await page.goto('/app/varko/myaccount');
  await expect(page.getByRole('heading', { name: 'Hessa Nasser' })).toBeVisible();
  await expect(page.getByText('تسجيل الخروج')).toBeVisible();
});
