import { expect, test } from '@playwright/test';
import type { Language } from '#/core/records';
import { openAsGuest } from './guest';
import { openAccount } from './new-account';
import { catchNotifications } from './pushes';
import { beginClosing, button, field, heading, hold, shown } from './steps';
import { openAsUser } from './user';

const languages: Language[] = ['en', 'ar'];

for (const language of languages) {
  test(`a user asks the support staff and talks with them (${language})`, async ({ page, request }) => {
    const t = await openAsUser(page, 'myaccount', await openAccount(request), language);
    await button(page, t('contact_us', { ns: 'myaccount' })).click();
    await expect(page.getByText(t('empty_tickets', { ns: 'settings' }))).toBeVisible();

    // The new ticket shows, whatever the list showed before.
    await page.getByRole('tab', { name: t('resolved', { ns: 'settings' }) }).click();
    await button(page, t('new_request')).click();
    const submit = button(page, t('submit'));
    await field(page, t('subject')).fill('free & new?');
    await field(page, t('description')).fill('x'.repeat(120));
    await expect(field(page, t('description'))).toHaveValue('x'.repeat(100));
    await expect(submit).toBeDisabled();
    await page.getByRole('combobox').click();
    await page.getByRole('radio').last().click();
    await button(page, t('add_file_here', { ns: 'settings' })).click();
    const chooser = page.waitForEvent('filechooser');
    await button(page, t('open_gallery')).click();
    const pictures = ['deliveryTruck', 'deliveryTruckAr'].map(
      (name) => `app/assets/images/product/${name}.png`,
    );
    await (await chooser).setFiles(pictures);
    await page.keyboard.press('Escape');
    await button(page, t('delete')).first().click();
    await submit.click();

    // The list is back in front, and holds the ticket under the words that the user wrote.
    await page.getByText('free & new?').click();
    await expect(page.getByRole('heading', { name: 'free & new?' })).toBeVisible();
    await expect(page.getByText(t('supporter', { ns: 'settings' }))).toBeVisible();

    const sent = page.getByRole('img', { name: t('sent', { ns: 'settings' }), exact: true });
    const reply = field(page, t('contact_us_input_placeholder'));
    await page.route(/\/reply\?/, (route) => route.abort(), { times: 1 });
    for (const text of ['One.', 'Two.']) {
      await reply.fill(text);
      await button(page, t('send')).click();
    }
    await expect(sent).toHaveCount(1);
    await page.getByText(t('not_sent', { ns: 'settings' })).click();
    await expect(sent).toHaveCount(2);

    // The desk has answered by the next visit, and has closed the ticket.
    await button(page, t('back')).click();
    await page.getByText('free & new?').click();
    await expect(page.getByText(t('supporter', { ns: 'settings' }))).toHaveCount(2);
    await expect(sent).toHaveCount(2);
    await expect(reply).toHaveCount(0);
  });

  test(`a guest asks the support staff (${language})`, async ({ page }) => {
    const t = await openAsGuest(page, 'myaccount', language);
    await button(page, t('contact_us', { ns: 'settings' })).click();
    await field(page, t('name')).fill('Sara');
    await field(page, t('email')).fill('sara@example.com');
    await field(page, t('message_placeholder')).fill('Do you deliver to Jahra?');
    await page.getByRole('combobox').click();
    await page.getByRole('radio').first().click();
    const submit = button(page, t('submit'));
    await field(page, t('mobile_number')).fill('5123456');
    await field(page, t('name')).click();
    await expect(page.getByText(t('mobile_number_size', { ns: 'validation', value: 8 }))).toBeVisible();
    await expect(submit).toBeDisabled();
    await field(page, t('mobile_number')).fill('51234567');

    await page.route(/\/enquiry\?/, (route) => route.abort(), { times: 1 });
    await submit.click();
    await expect(page.getByText('an error has occured please try again later')).toBeVisible();
    await submit.click();
    await expect(page.getByText('we will get back to you shortly')).toBeVisible();
    await expect(submit).toHaveCount(0);
  });

  test(`a user closes the account (${language})`, async ({ page, request }) => {
    const account = await openAccount(request);
    const t = await openAsUser(page, 'myaccount', account, language);
    const confirmWith = await beginClosing(page, t);
    for (const wrong of ['Wrong1234', '']) {
      await confirmWith(wrong);
      await expect(page.getByText(/not your current password|كلمة المرور الحالية غير صحيحة/)).toBeVisible();
      await button(page, t('dismiss')).click();
    }
    await confirmWith(account.password);
    await expect(page.getByText(t('account_deleted_successfully', { ns: 'myaccount' }))).toBeVisible();
    // My Account again, as guests see it.
    await expect(button(page, t('signup'))).toBeVisible();
  });
}

for (const moment of ['while', 'just after']) {
  test(`whoever taps a push message ${moment} the account is closed has read of it`, async ({ page }) => {
    const pressPush = await catchNotifications(page);
    const account = await openAccount(page.request);
    const t = await openAsUser(page, 'myaccount', account);
    const confirmWith = await beginClosing(page, t);
    const letRequestPass = await hold(page, /request-account-deletion/);
    const news = page.getByText(t('account_deleted_successfully', { ns: 'myaccount' }));
    await confirmWith(account.password);
    const isRead = async () => {
      letRequestPass();
      await expect(news).toBeVisible();
    };
    if (moment === 'just after') await isRead();
    await pressPush('varko://viewAllCategory/authentic');
    await expect(page).toHaveURL(/authentic$/);
    if (moment === 'while') await isRead();
    await expect(news).toHaveCount(0);
    // My Account again, as guests see it.
    await button(page, t('back')).click();
    await expect(button(page, t('signup'))).toBeVisible();
  });
}

test('an account whose session has ended is not closed: its user is led to the login', async ({ page }) => {
  const t = await openAsUser(page, 'myaccount', await openAccount(page.request));
  const confirmWith = await beginClosing(page, t);
  await page.route(/request-account-deletion/, (route) => route.fulfill({ status: 401, json: {} }));
  await confirmWith('Forgotten1');
  await expect(page.getByText(t('session_ended'))).toBeVisible();
  await expect(button(page, t('login'))).toBeVisible();
});

test('whoever taps a push message while a ticket is on its way has no need to send it again', async ({
  page,
}) => {
  const pressPush = await catchNotifications(page);
  const t = await openAsUser(page, 'myaccount', await openAccount(page.request));
  await button(page, t('contact_us', { ns: 'myaccount' })).click();
  await button(page, t('new_request')).click();
  await field(page, t('subject')).fill('The lamp is late');
  await field(page, t('description')).fill('Where is it?');
  await page.getByRole('combobox').click();
  await page.getByRole('radio').last().click();
  const letTicketPass = await hold(page, /\/tickets\?/);
  await button(page, t('submit')).click();

  await pressPush('varko://wallet/balance');
  await expect(heading(page, t('your_balance'))).toBeVisible();
  letTicketPass();
  await expect(page.getByText(t('ticket_sent'))).toBeVisible();
  await button(page, t('back')).click();
  await expect(page.getByText('The lamp is late').filter(shown)).toHaveCount(1);
  await expect(button(page, t('submit'))).toHaveCount(0);
});
