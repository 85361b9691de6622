import { expect, test, type Page } from '@playwright/test';
import type { Language, ProductRecord } from '#/core/records';
import type { Conversation } from '#/features/chat/state/chat-records';
import { bubble, openSellersTab, say } from './chat-steps';
import { openAsGuest } from './guest';
import { openAccount, signIn } from './new-account';
import { catchNotifications } from './pushes';
import { button, buttonWith, field, heading, hold, openWindow, read, shown } from './steps';
import { openAsUser } from './user';

const buyer = { email: 'buyer@example.com', password: 'Buyer2026' };
const seller = { email: 'seller@example.com', password: 'Seller2026' };
const sellersName = 'yousef_resells';

/** The items for sale that take offers: those of the sample seller, or those of the people who answer by themselves. */
async function findItems(page: Page, isSamples = true) {
  const pages = [0, 100, 200].map((offset) =>
    read<ProductRecord[]>(page, `Products/search?limit=100&offset=${offset}&country=KW&lang=en`),
  );
  return (await Promise.all(pages)).flat().filter(
    ({ user, acceptOffers, currentStock = 0, salePrice, discountedPrice }) =>
      (user?.displayName === sellersName) === isSamples &&
      // Nobody answers for the accounts of other journeys.
      !user?.displayName?.startsWith('user_') &&
      acceptOffers &&
      currentStock > 0 &&
      salePrice > 20 &&
      salePrice === discountedPrice,
  );
}

/** Lets a test cut every connection of a page, realtime ones included, and bring them back. */
async function breakable(page: Page) {
  const open = new Set<() => Promise<unknown>>();
  let isCut = false;
  await page.routeWebSocket(/socket\.io/, (socket) => {
    if (isCut) {
      void socket.close();
      return;
    }
    const server = socket.connectToServer();
    open.add(() => Promise.all([socket.close(), server.close()]));
  });
  return async (cut: boolean) => {
    isCut = cut;
    await page.context().setOffline(cut);
    if (cut) await Promise.all([...open].map((close) => close()));
    open.clear();
  };
}

/** Opens a new account's conversation with the sample seller, by way of an item. */
async function openChat(page: Page) {
  const account = await openAccount(page.request);
  const [item] = await findItems(page);
  const t = await openAsUser(page, `product/${item.id}`, account);
  await button(page, t('chat', { ns: 'product' })).click();
  await expect(heading(page, sellersName)).toBeVisible();
  return t;
}

for (const language of ['en', 'ar'] satisfies Language[]) {
  test(`a buyer and a seller agree on a price, each in a window (${language})`, async ({ browser }) => {
    // Two windows and a whole deal take their time on a busy machine.
    test.slow();
    const [mine, theirs] = [await openWindow(browser), await openWindow(browser)];
    const account = await openAccount(mine.request);
    const [item] = await findItems(mine);
    const t = await openAsUser(mine, `product/${item.id}`, account, language);
    const chats = (key: string, options = {}) => t(key, { ns: 'chats', ...options });

    await button(mine, t('chat', { ns: 'product' })).click();
    await expect(heading(mine, sellersName)).toBeVisible();
    const greeting = `Hello <b>{{value}}</b> ${language} مرحباً`;
    await say(mine, t, greeting);
    await expect(bubble(mine, greeting)).toHaveCount(1);

    await openAsUser(theirs, 'chat', seller, language);
    await openSellersTab(theirs, t);
    await theirs.getByText(greeting).first().click();
    await expect(bubble(theirs, greeting)).toBeVisible();
    await say(theirs, t, 'Call 222-333-4444 or 555-666-7777');
    await expect(bubble(mine, 'Call ******* or 555-666-7777')).toHaveCount(1);

    // The first offer is below what the marketplace allows, the second a fair one.
    await button(mine, chats('make_offer')).click();
    const price = field(mine, t('enter_your_price', { ns: 'product' }));
    await price.fill('0');
    await button(mine, t('send_offer', { ns: 'product' })).click();
    await expect(mine.getByText(/KWD/).filter({ visible: true }).last()).toBeVisible();
    const offered = Math.ceil(item.discountedPrice * 0.9);
    await price.fill(String(offered));
    await button(mine, t('send_offer', { ns: 'product' })).dblclick();
    const offer = chats('i_would_like_to_buy', { value: offered, value2: 'KWD' });
    await expect(bubble(mine, offer)).toHaveCount(1);
    await expect(price).toHaveCount(0);

    await expect(theirs.getByText(chats('offer_from_buyer'))).toHaveCount(1);
    // On a small phone and a slow line, the way to the checkout comes in below what can be seen.
    await mine.setViewportSize({ width: 390, height: 600 });
    await mine.route(/offers\/\w+$/, async (route) => {
      await new Promise((wait) => setTimeout(wait, 600));
      await route.continue();
    });
    await button(theirs, t('accept')).click();
    await expect(button(theirs, t('accept'))).toHaveCount(0);

    const deadline = chats('offer_will_expire', { value: '0D 23H 59M' }).trim();
    await expect(mine.getByText(deadline)).toBeInViewport();
    // The one at the full price is gone.
    await expect(button(mine, t('buy_now'))).toHaveCount(1);
    await button(mine, t('buy_now')).click();
    await expect(mine).toHaveURL(new RegExp(`checkout/${item.id}/\\w+/${offered}$`));

    // The list of chats names the product of a conversation that has been opened.
    await button(theirs, t('back')).click();
    const named = new RegExp(`^${t('view_item', { ns: 'product' })}: .`);
    await expect(button(theirs, named).first()).toBeVisible();
  });
}

/** The way to the sample buyer's conversation in which an offer was accepted. */
async function findAcceptedOffer(page: Page) {
  const { user, headers } = await signIn(page.request, buyer);
  const answer = await page.request.get(`/app/v1/buyers/${user.id}/conversations`, { headers });
  const { conversations } = (await answer.json()).data as { conversations: Conversation[] };
  return `chatDetail/${conversations.find((conversation) => conversation.offer_accepted)!.reference_id}`;
}

test('the end of a conversation stays in view when the keyboard opens, also while texts wait', async ({
  page,
}) => {
  const cutConnection = await breakable(page);
  const t = await openAsUser(page, await findAcceptedOffer(page), buyer);
  const newest = button(page, t('buy_now'));
  await expect(newest).toBeInViewport();

  await cutConnection(true);
  for (const text of ['one', 'two']) await say(page, t, text);
  await expect(page.getByRole('status').filter({ hasText: 'two' })).toBeVisible();
  await page.setViewportSize({ width: 390, height: 500 });
  await expect(newest).toBeInViewport();
});

test('a thread that loads again shows what is new at its end, and moves nobody who reads further up', async ({
  page,
}) => {
  const account = await openAccount(page.request);
  const { user, headers } = await signIn(page.request, account);
  const [item] = await findItems(page);
  const post = (path: string, data: object) =>
    page.request.post(`/app/v1/conversations${path}`, { headers, data });
  const parties = { app_product_id: item.id, seller_id: item.userId, buyer_id: user.id };
  const { data } = await (await post('', parties)).json();
  const conversationId = data.reference_id as string;
  const write = (message: string) =>
    post('/offers/entry', { conversationId, messagePayload: { type: 'string', message, payload: {} } });
  for (let number = 1; number <= 40; number += 1) await write(`Line ${number}`);

  const cutConnection = await breakable(page);
  await openAsUser(page, `chatDetail/${conversationId}`, account);
  await expect(bubble(page, 'Line 40')).toBeInViewport();
  // Who comes back to the app on an iPhone has lost the connection, too.
  const loseConnection = async (meanwhile?: string) => {
    await cutConnection(true);
    if (meanwhile) await write(meanwhile);
    const isLoaded = page.waitForResponse(new RegExp(`conversations/${conversationId}$`));
    await cutConnection(false);
    await isLoaded;
    // Long enough to scroll.
    await page.waitForTimeout(2000);
  };
  await loseConnection('Line 41');
  await expect(bubble(page, 'Line 41')).toBeInViewport();

  await page.mouse.move(195, 500);
  await page.mouse.wheel(0, -1000);
  await expect(bubble(page, 'Line 41')).not.toBeInViewport();
  await loseConnection('Line 42');
  await expect(bubble(page, 'Line 41')).not.toBeInViewport();
});

test('what is written without a connection arrives once, in order, as soon as it is back', async ({
  browser,
}) => {
  const page = await openWindow(browser);
  const cutConnection = await breakable(page);
  const t = await openChat(page);
  await say(page, t, 'one');
  await expect(bubble(page, 'one')).toHaveCount(1);

  await cutConnection(true);
  for (const text of ['two', 'three', 'two']) await say(page, t, text);
  await expect(page.getByText(t('waiting_for_connection', { ns: 'chats' }))).toBeVisible();
  // They show beside it, so that nobody writes them again.
  const waiting = page.getByRole('status').filter({ hasText: 'three' });
  await expect(waiting).toBeVisible();
  await cutConnection(false);
  await expect(waiting).toHaveCount(0, { timeout: 20_000 });
  await expect(bubble(page, 'three')).toHaveCount(1);
  await expect(bubble(page, 'two')).toHaveCount(2);
  const shown = await page.getByText(/^(one|two|three)$/).all();
  const texts = await Promise.all(
    shown.map(async (text) => ({ text: await text.textContent(), y: (await text.boundingBox())!.y })),
  );
  expect(texts.sort((a, b) => a.y - b.y).map(({ text }) => text)).toEqual(['one', 'two', 'three', 'two']);
});

test('an accepted offer can be paid, though the seller closes the app before the buyer is told', async ({
  browser,
}) => {
  const [mine, theirs] = [await openWindow(browser), await openWindow(browser)];
  const t = await openChat(mine);
  await button(mine, t('make_offer', { ns: 'chats' })).click();
  const { discountedPrice } = (await findItems(mine))[0];
  await field(mine, t('enter_your_price', { ns: 'product' })).fill(String(discountedPrice));
  await button(mine, t('send_offer', { ns: 'product' })).click();

  let isDead = false;
  await theirs.routeWebSocket(/socket\.io/, (socket) => {
    const server = socket.connectToServer();
    socket.onMessage((data) => isDead || server.send(data));
  });
  const link = new URL(mine.url()).pathname;
  await openAsUser(theirs, link.replace('/app/varko/', ''), seller);
  await expect(button(theirs, t('accept'))).toBeVisible();
  isDead = true;
  await Promise.all([theirs.waitForResponse(/accept$/), button(theirs, t('accept')).click()]);
  await expect(theirs.getByRole('status')).toBeVisible();
  await expect(button(theirs, t('accept'))).toHaveCount(0);
  await theirs.goto('about:blank');

  const yes = /ready to sell/;
  await mine.reload();
  await expect(mine.getByText(yes)).toBeVisible();
  await expect(button(mine, t('buy_now'))).toHaveCount(1);
  // The message itself goes out with the next start of the seller's app.
  isDead = false;
  await theirs.goto(link);
  await expect(theirs.getByText(yes)).toBeVisible();
  await expect(mine.getByText(yes)).toHaveCount(1);
  await button(mine, t('buy_now')).click();
  await expect(mine).toHaveURL(new RegExp(`checkout/\\w+/\\w+/${discountedPrice}$`));
});

test('a conversation with an accepted offer stands still when the offer comes', async ({ page }) => {
  const path = await findAcceptedOffer(page);
  const release = await hold(page, /offers\/\w+$/);
  const t = await openAsUser(page, path, buyer);
  const yes = page.getByText(/ready to sell/);
  await expect(yes).toBeInViewport();
  // The thread has come to rest by then.
  await page.waitForTimeout(1500);
  const before = await yes.boundingBox();
  release();
  await expect(button(page, t('buy_now'))).toBeInViewport();
  await page.waitForTimeout(500);
  expect(await yes.boundingBox()).toEqual(before);
});

test('a push message to the checkout of an offer that is open changes nothing there', async ({ page }) => {
  const pressPush = await catchNotifications(page);
  const t = await openAsUser(page, await findAcceptedOffer(page), buyer);
  await button(page, t('buy_now')).click();
  const lastWay = page.getByRole('radio').filter(shown).last();
  await lastWay.click();
  await pressPush(page.url().replace(/.*\/app\/varko\//, 'varko://'));
  // Long enough to have loaded again.
  await page.waitForTimeout(1000);
  await expect(lastWay).toBeChecked();
});

test('a seller who answers by himself takes a fair offer and turns down a low one', async ({ page }) => {
  const [low, fair] = await findItems(page, false);
  const account = await openAccount(page.request);
  const t = await openAsUser(page, `product/${low.id}`, account);
  const makeOffer = async (product: ProductRecord, share: number) => {
    await button(page, t('make_an_Offer')).click();
    const price = Math.ceil(product.discountedPrice * share);
    await field(page, t('enter_your_price', { ns: 'product' })).fill(String(price));
    await button(page, t('send_offer', { ns: 'product' })).click();
    await expect(bubble(page, `I would like to buy it for ${price}`)).toHaveCount(1);
  };
  await makeOffer(low, 0.78);
  await expect(bubble(page, t('price_is_low', { ns: 'chats' }))).toBeVisible();
  await page.goto(`/app/varko/product/${fair.id}`);
  await makeOffer(fair, 0.95);
  await expect(button(page, t('buy_now')).last()).toBeVisible();
});

test('a user blocks the other party, and lifts the block again', async ({ page }) => {
  const t = await openChat(page);
  const chats = (key: string) => t(key, { ns: 'chats' });
  await say(page, t, 'Hello');
  const choose = async (name: string) => {
    await button(page, chats('more_options')).click();
    await button(page, chats(name)).click();
  };
  await choose('block');
  await expect(page.getByText(chats('conversation_block_message'))).toBeVisible();
  await choose('unblock');
  await expect(field(page, t('type_your_message_here'))).toBeVisible();
  await expect(bubble(page, 'Hello')).toHaveCount(1);
});

test('photos and videos are sent, and open on the whole screen', async ({ page }) => {
  const t = await openChat(page);
  const send = async (...files: string[]) => {
    await button(page, t('add_media', { ns: 'chats' })).click();
    const chooser = page.waitForEvent('filechooser');
    await button(page, t('open_gallery', { ns: 'sell' })).click();
    await (await chooser).setFiles(files);
  };
  await send('package.json');
  await expect(page.getByText(t('file_not_added'))).toBeVisible();
  await page.keyboard.press('Escape');

  await send('app/assets/images/product/deliveryTruck.png');
  await button(page, t('view')).click();
  await expect(page).toHaveURL(/chatDetail/);
  await button(page, t('close')).click();

  await send('sandbox/data/parcel.mp4');
  await button(page, t('play_video')).click();
  await button(page, t('show_controls', { ns: 'chats' })).click();
  await expect(page.getByRole('slider')).toHaveAttribute('aria-valuemax', /^[1-9]/);
  await button(page, t('back')).last().click();
  await expect(page.getByRole('slider')).toHaveCount(0);
});

test('whoever comes from one conversation to another writes to the right seller', async ({ page }) => {
  const account = await openAccount(page.request);
  const [first, second] = await findItems(page, false);
  const t = await openAsUser(page, `product/${first.id}`, account);
  const chat = button(page, t('chat', { ns: 'product' }));
  await chat.click();
  await say(page, t, 'About the first');
  await expect(bubble(page, 'About the first')).toHaveCount(1);
  // The conversation stays open below the second product.
  await buttonWith(page, first.title).click();
  await page.evaluate((path) => {
    history.pushState(null, '', path);
    dispatchEvent(new PopStateEvent('popstate'));
  }, `/app/varko/product/${second.id}`);
  await expect(heading(page, second.title)).toBeVisible();
  await chat.click();
  await expect(buttonWith(page, second.title)).toBeVisible();
  await expect(bubble(page, 'About the first')).toHaveCount(0);
  await say(page, t, 'About the second');
  await expect(bubble(page, 'About the second')).toHaveCount(1);
});

test('a session that has ended elsewhere ends in an open conversation, too', async ({ page }) => {
  const t = await openChat(page);
  await say(page, t, 'Hello');
  await expect(bubble(page, 'Hello')).toHaveCount(1);
  const token = await page.evaluate(() => JSON.parse(localStorage.getItem('keychain:accessToken')!));
  await page.request.post('/api/Users/logout', { headers: { Authorization: token } });
  await field(page, t('type_your_message_here')).fill('Still there?');
  await button(page, t('send')).click();
  // The message shows for a few seconds only.
  await expect(page.getByText(t('session_ended'))).toBeVisible();
  await expect(page).toHaveURL(/myaccount$/);
});

test('the link of a conversation leads a guest to the login, and lets nobody else listen', async ({
  page,
  browser,
}) => {
  const t = await openChat(page);
  await say(page, t, 'Hello');
  await expect(bubble(page, 'Hello')).toHaveCount(1);
  const path = new URL(page.url()).pathname.replace('/app/varko/', '');
  const [stranger, guest] = [await openWindow(browser), await openWindow(browser)];
  await openAsUser(stranger, path, buyer);
  await expect(stranger.getByText(t('conversation_not_found', { ns: 'chats' }))).toBeVisible();
  await expect(button(stranger, t('more_options', { ns: 'chats' }))).toHaveCount(0);
  await say(page, t, 'Between us');
  await expect(bubble(page, 'Between us')).toHaveCount(1);
  await expect(stranger.getByText('Between us')).toHaveCount(0);
  await button(stranger, t('chats')).click();
  await expect(stranger).toHaveURL(/chat$/);

  await openAsGuest(guest, path);
  await expect(guest).toHaveURL(/myaccount$/);
});
