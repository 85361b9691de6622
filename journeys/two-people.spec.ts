import { expect, test } from '@playwright/test';
import { bubble, openSellersTab, say } from './chat-steps';
import { addAddress, openAccount, signIn } from './new-account';
import { openSellerAccount } from './new-seller';
import { acceptAndPack, payment, rateSeller } from './order-steps';
import { choice, chooseBox, describe, photograph, setPrice, tellWhatItIs } from './selling-steps';
import { button, field, openWindow, shown } from './steps';
import { openAsUser } from './user';
import { awaitPayout, beginWithdrawal, enterBankAccount, saveBankAccount, wallet } from './wallet-steps';

test('an item goes from one person to another, and its price to the bank', async ({ browser }) => {
  // Reviewers, courier and bank take their seconds, besides everything that two people do.
  test.slow();
  const [selling, buying] = [await openWindow(browser), await openWindow(browser)];
  const seller = await openSellerAccount(selling.request);
  const buyer = await openAccount(buying.request);
  await addAddress(buying.request, await signIn(buying.request, buyer));

  const en = await openAsUser(selling, 'sell', seller, 'en');
  const title = `Armchair ${seller.mobileNumber}`;
  await photograph(selling, en);
  await tellWhatItIs(selling, en, 'en');
  await choice(selling, /./).nth(1).click();
  await button(selling, en('next')).click();
  await describe(selling, en, title);
  await chooseBox(selling, en);
  await setPrice(selling, en, '40');
  await button(selling, en('submit')).click();
  await expect(selling.getByText(en('success_selling', { ns: 'sell' }))).toBeVisible();

  // The buyer looks for it until the reviewers have let it into the shop.
  const ar = await openAsUser(buying, 'home', buyer, 'ar');
  await button(buying, ar('search')).click();
  const found = buying.getByRole('button', { name: new RegExp(`^${seller.mobileNumber} in `) });
  await expect(async () => {
    await buying.getByRole('searchbox').filter(shown).fill('');
    await buying.getByRole('searchbox').filter(shown).fill(seller.mobileNumber);
    await expect(found).toBeVisible({ timeout: 3000 });
  }).toPass();
  await found.click();
  await button(buying, title).click();

  await button(buying, ar('chat', { ns: 'product' })).click();
  await say(buying, ar, 'هل ما زال الكرسي متوفراً؟');
  await selling
    .getByRole('navigation')
    .getByRole('button', { name: en('chat') })
    .click();
  await openSellersTab(selling, en);
  await selling.getByText('هل ما زال الكرسي متوفراً؟').first().click();
  await say(selling, en, 'Yes, it is.');
  await expect(bubble(buying, 'Yes, it is.')).toBeVisible();

  await button(buying, ar('make_offer', { ns: 'chats' })).click();
  await field(buying, ar('enter_your_price', { ns: 'product' })).fill('35');
  await button(buying, ar('send_offer', { ns: 'product' })).click();
  // Until the offer has come, its card holds invisible zeros.
  await expect(button(selling, en('accept'))).toBeVisible();
  const earnings = selling.getByText(en('you_make', { ns: 'chats' })).locator('..');
  const [earning] = /\d+\.\d{3}/.exec(await earnings.innerText())!;
  await button(selling, en('accept')).click();

  await button(buying, ar('buy_now')).last().click();
  await button(buying, ar('proceed_to_pay')).click();
  await expect(payment(buying).locator('#due')).toContainText('35.000');
  await payment(buying).locator('button[value=pay]').click();
  await button(buying, ar('dismiss')).click();
  await expect(buying).toHaveURL(/\/order\//);

  await selling.goto('/app/varko/selling/sold');
  await selling.getByRole('button').filter({ hasText: title }).filter(shown).click();
  await acceptAndPack(selling, en);
  await expect(selling.getByText(`${earning} KWD`).filter(shown)).toBeVisible();
  await expect(selling.getByText(en('order_live_status', { ns: 'myitems' }))).toBeVisible();

  // While the parcel travels, the seller tells the wallet of a bank account.
  await selling.goto('/app/varko/wallet/balance');
  const iban = await enterBankAccount(selling, en);
  await saveBankAccount(selling, en, iban);

  await expect(async () => {
    await buying.reload();
    await expect(button(buying, ar('rate_seller'))).toBeVisible({ timeout: 5000 });
  }).toPass();
  await rateSeller(buying, ar);

  await expect(async () => {
    await selling.reload();
    await expect(button(selling, en('request_withdrawal', wallet))).toBeEnabled({ timeout: 5000 });
  }).toPass();
  await beginWithdrawal(selling, en, iban);
  await field(selling, en('enter_amount', wallet)).fill(earning);
  await button(selling, en('request_withdrawal', wallet)).click();
  await button(selling, en('dismiss')).click();
  await awaitPayout(selling, en, earning);
});
