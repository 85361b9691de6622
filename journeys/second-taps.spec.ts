import { expect, test } from '@playwright/test';
import { addAddress, openAccount, signIn } from './new-account';
import { openSellerAccount } from './new-seller';
import { choice, describe, photograph, tellWhatItIs } from './selling-steps';
import { button, heading, middleOf, tapTwice } from './steps';
import { openAsUser } from './user';

for (const [reducedMotion, pause] of [
  ['no-preference', 80],
  ['no-preference', 260],
  ['reduce', 150],
] as const) {
  test(`a second tap after ${pause} ms presses nothing under a closing sheet (motion: ${reducedMotion})`, async ({
    page,
    request,
  }) => {
    await page.emulateMedia({ reducedMotion });
    const t = await openAsUser(page, 'myaccount', await openAccount(request));
    const logout = button(page, t('logout', { ns: 'myaccount' }));
    await logout.click();
    await tapTwice(page, await middleOf(button(page, t('no', { ns: 'sell' }))), pause);

    await expect(page.getByRole('dialog')).toHaveCount(0);
    // Whatever a press had opened would be there by now.
    await page.waitForTimeout(500);
    await expect(logout).toBeVisible();
  });
}

test('a second tap on a pickup address leaves the way of delivery on the step below', async ({ page }) => {
  const account = await openSellerAccount(page.request);
  await addAddress(page.request, await signIn(page.request, account));
  const t = await openAsUser(page, 'sell', account);
  await photograph(page, t);
  await tellWhatItIs(page, t, 'en');
  await choice(page, /./).nth(1).click();
  await button(page, t('next')).click();
  await describe(page, t, 'Vase');
  const [method, other] = [choice(page, /./).first(), choice(page, /./).nth(1)];
  await expect(method).toBeChecked();
  const place = await middleOf(other);
  await page.getByText(t('change_address', { ns: 'address' })).click();
  await expect(heading(page, t('pickup_address'))).toBeVisible();
  await tapTwice(page, place, 20);
  await expect(heading(page, t('shipping_option'))).toBeVisible();
  // Whatever a press had changed would show by now.
  await page.waitForTimeout(500);
  await expect(method).toBeChecked();
  await other.click();
  await expect(other).toBeChecked();
});

test('a second tap on "Submit Updates" presses nothing in the list below', async ({ page }) => {
  const account = await openSellerAccount(page.request);
  const listing = (id: string, status: string) => ({
    id,
    title: `Lamp ${id}`,
    description: 'It stood in our hall for years.',
    images: ['/1.png', '/2.png', '/3.png'],
    category: { id: 'c', name: 'Lamps' },
    itemCondition: { id: 'n', name: 'New' },
    attribute: [],
    price: 5,
    salePrice: 5,
    currency: 'KWD',
    boxSize: { id: 'b' },
    boxSizeId: 'b',
    shippingMethod: { id: 's' },
    pickupAddress: { id: 'p' },
    approved: true,
    published: true,
    currentStock: 1,
    updates: { status },
  });
  const listings = Array.from({ length: 8 }, (_, id) => listing(`${id}`, 'not-submitted'));
  await page.route(/\/listings\?/, (route) => route.fulfill({ json: listings }));
  await page.route('**/submit-updates*', (route) => route.fulfill({ json: listing('0', 'pending') }));
  const t = await openAsUser(page, 'selling/list', account);
  await button(page, /Lamp 0/).click();
  await button(page, t('edit_listing', { ns: 'myitems' })).click();
  await tapTwice(page, await middleOf(button(page, t('submit_updates', { ns: 'myitems' }))), 60);
  await expect(heading(page, t('my_items'))).toBeVisible();
  await page.waitForTimeout(500);
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await button(page, /Lamp 1/).click();
  await expect(page.getByRole('dialog')).toBeVisible();
});
