/*
 * Runs a seller's work with listings, orders and drafts in the app, and compares it with what the
 * marketplace holds. The sample seller is shared by both languages, so deskOf reads the current
 * state first and each test picks a listing or an order that the other language leaves alone.
 * Tests that need exact counts open a new seller account instead. The last two tests answer
 * requests themselves, to see how the lists and links behave when a page fails.
 */
import { readFile } from 'node:fs/promises';
import { expect, test, type APIRequestContext, type Page } from '@playwright/test';
import type { AuthResponse, Language, OrderRecord, SellerItemRecord } from '#/core/records';
import type { LookupOptions } from '#/i18n/translate';
import { openAsGuest } from './guest';
import { openSellerAccount } from './new-seller';
import { acceptAndPack } from './order-steps';
import { button, heading, link, scrollTo, shown, type Texts } from './steps';
import { openAsUser } from './user';

const seller = { email: 'seller@example.com', password: 'Seller2026' };
/**
 * The order matters: a language's index chooses its listing and the remainder of its order
 * numbers.
 */
const languages: Language[] = ['en', 'ar'];
const mine: LookupOptions = { ns: 'myitems' };
const sell: LookupOptions = { ns: 'sell' };

/** What the marketplace holds for the sample seller. */
async function deskOf(request: APIRequestContext) {
  // Logs in apart from the browser. The functions it returns ask the marketplace anew on each
  // call, so they can be polled for a change.
  const login = await request.post('/api/Users/login', { data: seller });
  const { accessToken, user } = (await login.json()) as AuthResponse;
  const read = async <T>(path: string, language: Language = 'en') => {
    const address = `/api/Sellers/${user.seller?.id}/${path}?lang=${language}`;
    return (await (await request.get(address, { headers: { Authorization: accessToken } })).json()) as T;
  };
  return {
    listings: (language?: Language) => read<SellerItemRecord[]>('listings', language),
    orders: () => read<OrderRecord[]>('orders'),
  };
}

const option = (page: Page, t: Texts, title: string) => button(page, t(title, mine)).click();
/** The paid orders that only this language answers: it takes the even numbers, and Arabic the odd ones. */
function paidOrders(orders: OrderRecord[], language: Language) {
  // The index is the remainder to look for, 0 for English and 1 for Arabic: a paid order 100243
  // leaves 1 and goes to Arabic.
  const own = orders.filter(
    ({ status, orderNumber }) => status === 'paid' && Number(orderNumber) % 2 === languages.indexOf(language),
  );
  // Answering uses an order up, as it is no longer paid afterwards. The message explains the
  // failure when none is left.
  expect(own, 'A marketplace that has just been started has such an order').not.toHaveLength(0);
  // A fixed order lets the accepting test take the first and the rejecting test the last, so they
  // don't meet while there are at least two.
  return own.sort((a, b) => a.orderNumber.localeCompare(b.orderNumber));
}

/** An item in the seller's lists, whatever its status and price are by now. */
const card = (page: Page, text: string) => page.getByRole('button').filter({ hasText: text }).filter(shown);

for (const language of languages) {
  const turn = languages.indexOf(language);

  test.describe(`a seller (${language})`, () => {
    test('promotes a listing, takes it off sale and deletes it', async ({ page, request }) => {
      const { listings, orders } = await deskOf(request);
      // Listings that appear in an order are left out below, whatever the order's status.
      const ordered = (await orders()).map(({ productDetails }) => productDetails?.id);
      const all = await listings();
      // The card is found by its title, so a title that two listings share would be ambiguous.
      const isAlone = ({ title }: SellerItemRecord) => all.filter((one) => one.title === title).length === 1;
      // Sorted by id, so both languages see the same order and their turns, 0 and 1, point to
      // different listings.
      const free = all
        .filter(({ id, published, updates, promotedTill, currentStock }) => {
          const isPlain = published && updates?.status === 'up-to-date' && !promotedTill;
          return isPlain && currentStock && !ordered.includes(id);
        })
        .filter(isAlone)
        .sort((a, b) => a.id.localeCompare(b.id));
      // Each language has a listing of its own.
      const { id } = free[turn];
      // It stays in this language after each change, though the same account uses the other one at the same time.
      const { title } = (await listings(language)).find((one) => one.id === id)!;

      const t = await openAsUser(page, 'selling/list', seller, language);
      const listing = card(page, title);
      // Shows that the page has loaded before the first reload cuts in.
      await expect(heading(page, t('drafts', mine))).toBeVisible();
      await expect(async () => {
        // The next page begins one listing too late if the other language has deleted one meanwhile.
        await page.reload();
        await scrollTo(page, listing, 15_000);
      }).toPass();
      await listing.click();
      await option(page, t, 'promote');
      await page.getByRole('radio', { name: '-20%' }).click();
      await button(page, t('promote')).click();
      await expect(page.getByText(t('promotion_done'))).toBeVisible();

      // The page closes by itself, and the listing has moved to the top.
      await expect(heading(page, t('my_items'))).toBeVisible();
      // The wheel needs the mouse over the list. The turn is far larger than needed, so that it
      // reaches the top from any place.
      await page.mouse.move(195, 600);
      await page.mouse.wheel(0, -20_000);
      await listing.click();
      await option(page, t, 'cancel_promotion');
      await button(page, t('yes', sell)).click();
      await listing.click();
      await option(page, t, 'unpublish');
      // The new status has to be on the card before the menu is opened again, or the menu could
      // still be that of a published listing.
      await expect(listing).toContainText(t('waiting_to_published', mine));
      await listing.click();
      await expect(button(page, t('share', mine))).toHaveCount(0);
      await option(page, t, 'delete_listing');
      await button(page, t('yes', sell)).click();
      await expect(listing).toHaveCount(0);
      // The card's absence only shows what the page believes. This waits until the marketplace has
      // dropped the listing too.
      await expect.poll(async () => (await listings()).map((one) => one.id)).not.toContain(id);
    });

    test('is only asked by a link to accept an order, and sends the item', async ({ page, request }) => {
      const { orders } = await deskOf(request);
      const [order] = paidOrders(await orders(), language);
      const statusOf = async () => (await orders()).find(({ id }) => id === order.id)?.status;

      const t = await openAsUser(page, `selling/orders/${order.orderNumber}/acceptOrder`, seller, language);
      await button(page, t('no', sell)).click();
      // Neither opening the link nor answering no may change the order.
      expect(await statusOf()).toBe('paid');
      await acceptAndPack(page, t);

      // The wait for the download comes before the click that starts it.
      const label = page.waitForEvent('download');
      await link(page, t('print_shipping_label', mine)).click();
      const file = await label;
      expect(file.suggestedFilename()).toMatch(/^label_.+\.pdf$/);
      // A PDF file begins with these five bytes, so an error page saved under the right name would
      // fail.
      expect((await readFile(await file.path())).subarray(0, 5).toString()).toBe('%PDF-');

      // The courier is on the way by now. An answered order asks nothing any more.
      await expect.poll(statusOf).toBe('out-for-pickup');
      // The address still asks to accept the order, so the reload tries the link on an order that
      // has been answered.
      await page.reload();
      await expect(page.getByText(t('order_live_status', mine))).toBeVisible();
      await expect(button(page, t('yes', sell))).toHaveCount(0);
      await button(page, t('back')).click();
      await expect(heading(page, t('my_items'))).toBeVisible();
    });

    test('rejects an order with a reason', async ({ page, request }) => {
      const { orders } = await deskOf(request);
      const order = paidOrders(await orders(), language).at(-1)!;
      const t = await openAsUser(page, 'selling/sold', seller, language);
      await page.getByText(t('order_id', { ...mine, value: order.orderNumber })).click();
      await button(page, t('reject_order')).click();
      // A rejection can't be sent until a reason is chosen.
      await expect(button(page, t('submit'))).toBeDisabled();
      await page.getByRole('radio', { name: t('reason_1', mine) }).click();
      await button(page, t('submit')).click();
      await expect(button(page, t('reject_order'))).toHaveCount(0);
      await button(page, t('back')).click();
      await expect(
        card(page, t('order_id', { ...mine, value: order.orderNumber })).getByText(/rejected/i),
      ).toBeVisible();
    });

    test('deletes a draft, and only the one that was meant', async ({ page, request }) => {
      // A new account holds nothing but the two drafts made here, which allows the exact counts
      // below.
      const account = await openSellerAccount(request);
      const first = await account.beginDraft();
      const second = await account.beginDraft();
      const t = await openAsUser(page, 'selling/list', account, language);
      await expect(page.getByText(t('empty_items', mine))).toBeVisible();
      // Both drafts are unnamed, so only the code tells them apart.
      await page.getByText(t('draft_dynamic', { value: second.draftCode })).click();
      await option(page, t, 'delete_draft');
      await button(page, t('yes', sell)).click();
      await expect(page.getByText(t('draft_dynamic', { value: second.draftCode }))).toHaveCount(0);
      await link(page, t('view_all')).click();
      await expect(page.getByText(t('unnamed', mine)).filter(shown)).toHaveCount(1);
      // Compares the whole list of ids, which proves both that the second draft is gone and that
      // the first is still there.
      await expect.poll(async () => (await account.drafts()).map(({ id }) => id)).toEqual([first.id]);

      // Whoever leaves without an answer isn't asked again.
      await page.getByText(t('unnamed', mine)).filter(shown).click();
      await option(page, t, 'delete_draft');
      await expect(button(page, t('yes', sell))).toBeVisible();
      // Leaves while the question is open. It must not be waiting on the page that follows.
      await page.goBack();
      await expect(heading(page, t('my_items'))).toBeVisible();
      await expect(button(page, t('yes', sell))).toHaveCount(0);
    });
  });

  test(`a link to an order leads a guest to the login (${language})`, async ({ page }) => {
    const t = await openAsGuest(page, 'selling/orders/100243/acceptOrder', language);
    await expect(button(page, t('login'))).toBeVisible();
    // The guest ends at the list of the selling pages, with the order's number gone from the
    // address.
    await expect(page).toHaveURL(/selling\/list$/);
  });
}

test('what is for sale stays in sight, though the latest ten are sold out and a page fails', async ({
  page,
}) => {
  const account = await openSellerAccount(page.request);
  // Only the stock differs in kind: with 0 a lamp counts as sold out, with 1 as for sale.
  const record = (id: number, currentStock: number) => ({ id: `l${id}`, title: `Lamp ${id}`, currentStock });
  // The keys are the numbers of listings to skip: ten sold out lamps come first, and the only one
  // for sale is on the page behind them.
  const pages: Record<number, object[]> = {
    0: Array.from({ length: 10 }, (_, id) => record(id, 0)),
    10: [record(10, 1)],
  };
  const asked: number[] = [];
  // Read anew at each request, so changing it switches the failure on and off without another
  // route.
  let isDown = true;
  await page.route(/\/listings\?/, async (route) => {
    // The listings request carries its filter as JSON in one parameter, and `skip` says where the
    // page begins.
    const { skip } = JSON.parse(new URL(route.request().url()).searchParams.get('filter')!);
    asked.push(skip);
    // Only pages after the first can fail, with status 500. A skip without an entry gets an empty
    // list, which ends the paging.
    await route.fulfill(isDown && skip > 0 ? { status: 500, json: {} } : { json: pages[skip] ?? [] });
  });
  const t = await openAsUser(page, 'selling/list', account);
  const again = button(page, t('try_again'));
  // The first page has nothing to show, so the app goes on to skip 10 by itself, fails there and
  // offers the retry.
  await expect(again).toBeVisible();
  isDown = false;
  await again.click();
  await expect(card(page, 'Lamp 10')).toBeVisible();

  // Back from the sold items, where the page that fails is the one behind the last that shows.
  isDown = true;
  // Lamp 11 takes the place of Lamp 0, so the first page now has something for sale while the one
  // behind it fails.
  pages[0] = [record(11, 1), ...pages[0].slice(1)];
  await page.getByRole('tab', { name: t('sold', mine) }).click();
  // Emptied in place, as the route handler keeps adding to this same array.
  asked.length = 0;
  await page.getByRole('tab', { name: t('list', mine) }).click();
  await expect(card(page, 'Lamp 11')).toBeVisible();
  // There is no event to await for a request that must not come, so a fixed time has to pass.
  await page.waitForTimeout(1000);
  // One request for each page. A list that kept asking for the failing page would show further
  // tens here.
  expect(asked).toEqual([0, 10]);
});

test('a link to an order waits for it, and says if it does not come', async ({ page, request }) => {
  const { orders } = await deskOf(request);
  const { orderNumber } = (await orders())[0];
  // Only the first request for orders fails. The retry goes through to the marketplace.
  await page.route(/\/orders\?/, (route) => route.fulfill({ status: 500, json: {} }), { times: 1 });
  const t = await openAsUser(page, `selling/orders/${orderNumber}`, seller);
  await button(page, t('try_again')).click();
  await expect(page.getByText(t('order_id', { ...mine, value: orderNumber }))).toBeVisible();
  // No order has this number, so the page has to say so instead of waiting on. The draft below is
  // tried in the same way.
  await page.goto('/app/varko/selling/orders/1');
  await expect(page.getByText(t('unknown_order', mine))).toBeVisible();
  await page.goto('/app/varko/editItem/draft/1');
  await expect(page.getByText(t('unknown_item', mine))).toBeVisible();
});
