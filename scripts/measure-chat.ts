import type { Browser, Page } from '@playwright/test';
import type { CountryRecord, ProductRecord, UserProfileRecord } from '#/core/records';
import { usedDevice } from '../journeys/guest';
import { startServer } from '../sandbox/server';
import { lostFrames } from './lost-frames';

/** Measures the chats of a browser build: how fast a message arrives, and how smoothly a long conversation moves. */

const phone = { width: 390, height: 844 };
const longThread = 2000;
const rounds = 21;

interface Login {
  accessToken: string;
  user: UserProfileRecord;
}

/** The marketplace as one of its users calls it. */
async function signIn(url: string, email: string, password: string) {
  const call = async <T>(path: string, body?: object, token = ''): Promise<T> => {
    const headers = { 'content-type': 'application/json', authorization: token };
    const answer = await fetch(`${url}/${path}`, {
      method: body ? 'POST' : 'GET',
      headers,
      body: body && JSON.stringify(body),
    });
    return (answer.status === 204 ? undefined : await answer.json()) as T;
  };
  const { accessToken, user } = await call<Login>('api/Users/login', { email, password });
  const [country] = await call<CountryRecord[]>('api/Settings/countries');
  const stored = {
    ...usedDevice('en', country),
    userId: JSON.stringify(user.id),
    'keychain:accessToken': JSON.stringify(accessToken),
  };
  return { user, stored, call: <T>(path: string, body?: object) => call<T>(path, body, accessToken) };
}
type Member = Awaited<ReturnType<typeof signIn>>;

async function openWindow(browser: Browser, url: string, { stored }: Member): Promise<Page> {
  const page = await (await browser.newContext({ viewport: phone, hasTouch: true })).newPage();
  await page.addInitScript((entries) => Object.assign(localStorage, entries), stored);
  await page.goto(url);
  return page;
}

/** When a message shows in a window, on the clock that all windows share. */
const timeOf = async (page: Page, text: string) => {
  const shown = await page.waitForFunction(
    (words) => document.body.textContent.includes(words) && Date.now(),
    text,
  );
  return (await shown.jsonValue()) as number;
};

async function arrivalTimes(mine: Page, theirs: Page) {
  const times: number[] = [];
  for (let round = 0; round < rounds; round += 1) {
    const text = `message number ${round}.`;
    const shown = timeOf(theirs, text);
    await mine.getByPlaceholder('Type your message here').fill(text);
    await mine.evaluate(() => {
      addEventListener('click', () => Object.assign(window, { pressed: Date.now() }), {
        once: true,
        capture: true,
      });
    });
    await mine.getByRole('button', { name: 'Send', exact: true }).click();
    const pressed = await mine.evaluate(() => (window as unknown as { pressed: number }).pressed);
    times.push((await shown) - pressed);
  }
  return times.sort((a, b) => a - b);
}

/** How often the rows on screen change while a new message comes. Only its own row should. */
async function redrawnRows(mine: Page, theirs: Page) {
  await theirs.evaluate(() => {
    const changed = new Set<Node>();
    const texts = [...document.querySelectorAll('[dir=auto]')].filter(({ textContent }) =>
      textContent?.startsWith('message number'),
    );
    const observer = new MutationObserver((changes) => changes.forEach(({ target }) => changed.add(target)));
    texts.forEach((text) =>
      observer.observe(text, { attributes: true, characterData: true, subtree: true, childList: true }),
    );
    Object.assign(window, { changed });
  });
  await mine.getByPlaceholder('Type your message here').fill('one more');
  const shown = timeOf(theirs, 'one more');
  await mine.getByRole('button', { name: 'Send', exact: true }).click();
  await shown;
  return theirs.evaluate(() => (window as unknown as { changed: Set<Node> }).changed.size);
}

/** Returns the lines of the report. */
export async function measureChat(browser: Browser, webRoot: string): Promise<string[]> {
  const { server, url } = await startServer({ port: 0, webRoot, quiet: true });
  const buyer = await signIn(url, 'buyer@example.com', 'Buyer2026');
  const seller = await signIn(url, 'seller@example.com', 'Seller2026');
  const products = await buyer.call<ProductRecord[]>(
    `api/Products/seller/${seller.user.seller!.id}/products`,
  );
  const { data } = await buyer.call<{ data: { reference_id: string } }>('app/v1/conversations', {
    seller_id: seller.user.id,
    buyer_id: buyer.user.id,
    app_product_id: products.at(-1)!.id,
  });
  const words = 'It still works as on the first day, and the box is there as well. '.repeat(3);
  for (let count = 0; count < longThread; count += 1) {
    const author = count % 3 === 0 ? seller : buyer;
    await author.call('app/v1/conversations/offers/entry', {
      conversationId: data.reference_id,
      messagePayload: {
        type: 'string',
        message: `${count} ${words.slice(0, (count * 37) % 180)}`,
        payload: {},
      },
    });
  }

  const address = `${url}/app/varko/chatDetail/${data.reference_id}`;
  const [mine, theirs] = [
    await openWindow(browser, address, buyer),
    await openWindow(browser, address, seller),
  ];
  for (const page of [mine, theirs]) {
    await page.getByText(new RegExp(`^${longThread - 1} `)).waitFor();
    await page.waitForTimeout(2000);
  }
  const times = await arrivalTimes(mine, theirs);
  const redrawn = await redrawnRows(mine, theirs);
  // Up to the first messages, and down again.
  const flings = [...Array<number>(20).fill(5000), ...Array<number>(20).fill(-5000)];
  const frames = await lostFrames(theirs, 400, flings);
  await Promise.all([mine, theirs].map((page) => page.context().close()));
  await server.close();
  return [
    'A message, until it shows in the other window',
    `  ${times[Math.floor(times.length / 2)]} ms, at most ${times.at(-1)} ms; other messages drawn again: ${redrawn}`,
    `Flinging through a conversation of ${longThread.toLocaleString('en')} messages`,
    `  ${(frames * 100).toFixed(1)} frames in 100 lost`,
  ];
}
