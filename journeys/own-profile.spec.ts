import { expect, test, type Page } from '@playwright/test';
import type { Language } from '#/core/records';
import { codeFor, openAccount, signIn } from './new-account';
import { button, field, heading, hold, link, logIn, passCaptcha, shown, type Texts } from './steps';
import { openAsUser } from './user';

/** Somebody who sells, has every badge, and whose name, address and number nobody else can have. */
const seller = { email: 'seller@example.com', mobileNumber: '50000002', password: 'Seller2026' };

const badges = { ns: 'badges' } as const;
const menu = { ns: 'myaccount' } as const;
const save = (page: Page, t: Texts) => button(page, t('save'));

/** Picks a file in the sheet of the profile picture. */
async function pickPicture(page: Page, t: Texts, file: string) {
  await button(page, t('edit')).click();
  const chooser = page.waitForEvent('filechooser');
  await button(page, t('open_gallery', { ns: 'profile' })).click();
  await (await chooser).setFiles(file);
}

for (const language of ['en', 'ar'] satisfies Language[]) {
  test(`a user changes picture, names and birth date (${language})`, async ({ page, request }) => {
    const account = await openAccount(request);
    const t = await openAsUser(page, 'myaccount', account, language);
    await link(page, t('edit')).click();

    await pickPicture(page, t, 'package.json');
    await expect(page.getByText(t('file_not_added'))).toBeVisible();
    // No sheet lies over the message, nor over that of a failed upload.
    await expect(page.getByRole('dialog')).toHaveCount(0);
    const upload = /upload-profile-image/;
    await page.route(upload, (route) => route.fulfill({ status: 500, json: {} }), { times: 1 });
    for (const isKept of [false, true]) {
      await pickPicture(page, t, 'app/assets/images/product/deliveryTruck.png');
      const uploaded = page.waitForResponse(upload);
      await page
        .getByRole('dialog', { name: t('crop_photo') })
        .getByRole('button', { name: t('save') })
        .click();
      expect((await uploaded).ok()).toBe(isKept);
      await expect(page.getByRole('dialog')).toHaveCount(0);
    }

    // Somebody else's name can't be saved. The user's own can, and so can a new one.
    const name = field(page, t('username'));
    const own = await name.inputValue();
    const isTaken = page.getByText(
      t('username_isnt_available', { ns: 'validation', value: 'Yousef_Resells' }),
    );
    await name.fill('Yousef_Resells');
    await name.blur();
    await expect(isTaken).toBeVisible();
    await expect(save(page, t)).toBeDisabled();
    await name.fill(own);
    await expect(isTaken).toBeHidden();
    await expect(save(page, t)).toBeEnabled();
    await name.fill(`hessa_${account.mobileNumber}`);
    await name.blur();
    await field(page, t('first_name')).fill('حصة');

    await page.getByRole('combobox').filter(shown).click();
    await page.getByRole('radio', { name: t('female'), exact: true }).click();
    await button(page, t('date_of_birth')).click();
    await page.getByRole('dialog').getByLabel(t('date_of_birth')).last().fill('1995-03-09');
    await button(page, t('select')).click();

    await save(page, t).dblclick();
    await expect(page.getByRole('heading', { name: 'حصة Nasser' })).toBeVisible();
    await page.reload();
    await link(page, t('edit')).click();
    await expect(name).toHaveValue(`hessa_${account.mobileNumber}`);
    await expect(page.getByRole('combobox').filter(shown)).toContainText(t('female'));
    await expect(page.getByText('09/03/1995')).toBeVisible();
    const { user } = await signIn(request, account);
    expect(user).toMatchObject({ dob: '1995-03-09T00:00:00.000Z', profileImage: expect.any(String) });
  });

  test(`a new e-mail address and number count once their codes are entered (${language})`, async ({
    page,
    request,
  }) => {
    const account = await openAccount(request);
    const t = await openAsUser(page, 'myaccount', account, language);
    const code = page.getByLabel(t('code'));
    const submit = () => button(page, t('submit')).click();
    await link(page, t('edit')).click();
    await field(page, t('last_name')).fill('Salem');

    const email = `new.${account.email}`;
    await link(page, t('change')).first().click();
    await field(page, t('enter_new_email')).fill(seller.email);
    await submit();
    await expect(
      page.getByRole('alert').filter({ hasText: /already has an account|مسجل بالفعل/ }),
    ).toBeVisible();
    await field(page, t('enter_new_email')).fill(email);
    await submit();
    await expect(page.getByText(t('change_email_otp', { value: email }))).toBeVisible();
    const right = await codeFor(request, email);
    await code.fill(right === '000000' ? '111111' : '000000');
    await expect(page.getByText(/This code is not right|هذا الرمز غير صحيح/).filter(shown)).toBeVisible();
    await code.fill(right);
    await expect(page.getByLabel(t('email'), { exact: true }).filter(shown)).toHaveValue(email);

    const mobileNumber = `511${account.mobileNumber.slice(3)}`;
    await link(page, t('change')).last().click();
    await field(page, t('enter_new_mobile_number')).fill(seller.mobileNumber);
    await submit();
    await passCaptcha(page);
    await expect(
      page.getByRole('alert').filter({ hasText: /already has an account|مسجل بالفعل/ }),
    ).toBeVisible();
    await field(page, t('enter_new_mobile_number')).fill(mobileNumber);
    await submit();
    await passCaptcha(page);
    await expect(page.getByText(t('change_mobile_otp', { value: mobileNumber }))).toBeVisible();
    await code.fill(await codeFor(request, `965${mobileNumber}`));
    await expect(page.getByLabel(t('mobile_number'), { exact: true }).filter(shown)).toHaveValue(
      mobileNumber,
    );

    // What was typed before is still there.
    await expect(field(page, t('last_name'))).toHaveValue('Salem');
    expect((await signIn(request, { ...account, email })).user).toMatchObject({ email, mobileNumber });
  });
}

test('no page that comes back to the profile form opens while the form is being sent', async ({
  page,
  request,
}) => {
  const t = await openAsUser(page, 'myaccount', await openAccount(request));
  await link(page, t('edit')).click();
  await field(page, t('last_name')).fill('Salem');
  const letProfilePass = await hold(page, ({ pathname }) => /\/Users\/[^/]+\/?$/.test(pathname));
  await save(page, t).click();
  await link(page, t('change')).first().click({ force: true });
  await expect(field(page, t('enter_new_email'))).toHaveCount(0);
  letProfilePass();
  await expect(heading(page, 'Hessa Salem')).toBeVisible();
});

test('a user changes the password, and logs in with the new one', async ({ page, request }) => {
  const account = await openAccount(request);
  const t = await openAsUser(page, 'myaccount', account);
  await button(page, t('change_password', menu)).click();
  await field(page, t('current_password')).fill('Mistaken1');
  await field(page, t('new_password')).fill('Remember1');
  await field(page, t('confirm_new_password')).fill('Remember2');
  await expect(save(page, t)).toBeDisabled();
  await field(page, t('confirm_new_password')).fill('Remember1');
  await save(page, t).click();
  await expect(page.getByText('Your current password is not right.')).toBeVisible();
  await field(page, t('current_password')).fill(account.password);
  await save(page, t).dblclick();

  await button(page, t('logout', menu)).click();
  await button(page, t('yes', { ns: 'sell' })).click();
  await button(page, t('login')).click();
  await logIn(page, t, account.email, 'Remember1');
  await expect(page.getByRole('heading', { name: 'Hessa Nasser' })).toBeVisible();
});

for (const language of ['en', 'ar'] satisfies Language[]) {
  test(`a new password that may count is in nobody's way at the login (${language})`, async ({
    page,
    request,
  }) => {
    const account = await openAccount(request);
    const t = await openAsUser(page, 'myaccount', account, language);
    await button(page, t('change_password', menu)).click();
    await field(page, t('current_password')).fill(account.password);
    await field(page, t('new_password')).fill('Remember1');
    await field(page, t('confirm_new_password')).fill('Remember1');
    await page.route(/password/i, async (route) => {
      await route.fetch();
      await route.abort();
    });
    await save(page, t).click();
    const warning = page.getByText(t('password_unconfirmed')).filter(shown);
    await expect(warning).toBeVisible();
    await button(page, t('back')).click();
    await page.route(/follow/i, (route) => route.fulfill({ status: 401, json: {} }), { times: 1 });
    await button(page, t('followed_sellers', menu)).click();
    await expect(page.getByText(t('session_ended'))).toBeVisible();
    // Neither button nor field lies below the warning, which says what to type.
    await button(page, t('login')).click();
    await expect(warning).toBeVisible();
    await field(page, t('mobile_number_email')).click();
    await logIn(page, t, account.email, 'Remember1');
    await expect(page.getByRole('heading', { name: 'Hessa Nasser' })).toBeVisible();
    await warning.click();
    await expect(warning).toHaveCount(0);
  });
}

for (const language of ['en', 'ar'] satisfies Language[]) {
  test(`a new seller reads how badges are earned (${language})`, async ({ page, request }) => {
    // A seller with all badges is visited first: none of them is the user's own.
    const { user } = await signIn(request, seller);
    const path = `profile/${user.id}/${user.seller!.id}`;
    const t = await openAsUser(page, path, await openAccount(request), language);
    await page.getByText(t('quick_shipper', badges)).filter(shown).waitFor();
    await button(page, t('back')).click();
    await button(page, t('my_account')).click();

    await page.route(/Sellers\/\w+\/badges/, (route) => route.fulfill({ status: 500, json: {} }), {
      times: 1,
    });
    await button(page, t('my_badges', menu)).click();
    await button(page, t('listing_first_item', { ns: 'sell' })).click();
    // Nobody knows yet whether the others are earned.
    await button(page, t('try_again')).click();
    await expect(page.getByText(t('badge_earned', badges))).toHaveCount(1);
    await expect(page.getByText(t('unlock_badge', badges))).toHaveCount(4);
    await page.getByText(t('reliable', badges), { exact: true }).filter(shown).click();
    await expect(page.getByText(t('reliable_description', badges))).toBeVisible();
    await button(page, t('back')).click();
    await page.getByText(t('verified_seller', badges)).filter(shown).click();
    await link(page, t('verified_seller_description2', badges)).click();
    await expect(page.getByText(t('select_id_type', { ns: 'wallet' }))).toBeVisible();
  });
}
