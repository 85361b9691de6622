import { expect, type Browser, type Locator, type Page } from '@playwright/test';
import type { openAsGuest } from './guest';

/** What most journeys do. Pages below the one in front stay in the document, so only what is visible counts. */

export const shown = { visible: true };

export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter(shown);
export const link = (page: Page, name: string) => page.getByRole('link', { name, exact: true }).filter(shown);
export const heading = (page: Page, name: string) =>
  page.getByRole('heading', { name, exact: true }).filter(shown);
/** A button that says more than this. */
export const buttonWith = (page: Page, text: string) =>
  page.getByRole('button', { name: text }).filter(shown);
/** A field of a form, by the text that it shows while it is empty. */
export const field = (page: Page, name: string) => page.getByPlaceholder(name, { exact: true }).filter(shown);

/** A phone of its own, for a journey of several people. */
export const openWindow = async (browser: Browser) =>
  (await browser.newContext({ viewport: { width: 390, height: 844 }, hasTouch: true })).newPage();

/** The texts of the language in which a page was opened. */
export type Texts = Awaited<ReturnType<typeof openAsGuest>>;

/** What the foot of a product's page says once it is sold. So do the cards above it, as others buy meanwhile. */
export const soldOut = (page: Page, t: Texts) =>
  page
    .getByText(t('sold_out', { ns: 'product' }), { exact: true })
    .and(page.locator(':not([role="button"] *)'))
    .filter(shown);

/** The hearts of the product cards, one for each. */
export const hearts = (page: Page, t: Texts) =>
  page.getByRole('switch', { name: t('favourite') }).filter(shown);

export async function logIn(page: Page, t: Texts, name: string, password: string) {
  await field(page, t('mobile_number_email')).fill(name);
  await field(page, t('password')).fill(password);
  await button(page, t('login')).click();
}

export async function passCaptcha(page: Page) {
  await page.frameLocator('iframe').getByRole('checkbox').check();
  await expect(page.locator('iframe')).toHaveCount(0);
}

/**
 * Fills in, from My Account on, what closing an account asks for but the password. The returned step does that and confirms.
 */
export async function beginClosing(page: Page, t: Texts) {
  const close = button(page, t('close_my_account'));
  await button(page, t('settings', { ns: 'myaccount' })).click();
  await button(page, t('close_your_varko_account', { ns: 'settings' })).click();
  await button(page, t('choose_reason', { ns: 'myaccount' })).click();
  await page.getByRole('radio', { name: t('privacy_concerns', { ns: 'myaccount' }) }).click();
  await expect(close).toBeDisabled();
  await page.getByRole('checkbox').click();
  return async (password: string) => {
    await field(page, t('enter_your_current_password', { ns: 'myaccount' })).fill(password);
    await close.click();
    await button(page, t('yes', { ns: 'sell' })).click();
  };
}

/** What the marketplace answers, to know what a page should show. */
export const read = async <T>(page: Page, path: string) =>
  (await (await page.request.get(`/api/${path}`)).json()) as T;

/** What the app has told a service outside of the marketplace by this call, one after the other. */
export async function toldOutside(page: Page, service: string, call: string) {
  type Outside = { outsideCalls: { service: string; call: string; values: unknown[] }[] };
  const calls = await page.evaluate(() => (window as unknown as Outside).outsideCalls);
  return calls.filter((one) => one.service === service && one.call === call).flatMap((one) => one.values);
}

/** Opens the first card below the heading of a product's similar items, and gives its name. */
export async function openSimilarItem(page: Page, title: string) {
  const strip = heading(page, title);
  const card = strip.locator('xpath=../..').getByRole('button').first();
  const [name] = (await card.innerText()).split('\n');
  // A double tap opens one page, and presses nothing on it.
  await tapTwice(page, await middleOf(card), 0);
  return name;
}

/** The middle of something, once it can be pressed. */
export async function middleOf(target: Locator): Promise<[number, number]> {
  await target.click({ trial: true });
  const { x, y, width, height } = (await target.boundingBox())!;
  return [x + width / 2, y + height / 2];
}

/**
 * Taps twice, `pause` milliseconds apart, as somebody who means one tap. Playwright's own double click waits for the page
 * after each of its events. On a busy machine that takes so long that the app rightly sees two taps. Here each event says
 * when the finger was there, as on a phone, however late it arrives.
 */
export async function tapTwice(page: Page, [x, y]: [number, number], pause: number) {
  const phone = await page.context().newCDPSession(page);
  const start = Date.now();
  const tap = (after: number) =>
    (['mousePressed', 'mouseReleased'] as const).map((type) =>
      phone.send('Input.dispatchMouseEvent', {
        type,
        x,
        y,
        button: 'left',
        clickCount: 1,
        timestamp: (start + after) / 1000,
      }),
    );
  const first = tap(0);
  await page.waitForTimeout(pause);
  await Promise.all([...first, ...tap(pause)]);
  await phone.detach();
}

/** Presses on one point, moves to another and lets go there. */
export async function drag(page: Page, from: [number, number], to: [number, number]) {
  await page.mouse.move(...from);
  await page.mouse.down();
  await page.mouse.move(...to, { steps: 5 });
  await page.mouse.up();
}

/** Moves a finger from the first of these heights to the last, and lifts it. */
export async function swipe(page: Page, first: number, ...heights: number[]) {
  const phone = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    phone.send('Input.dispatchTouchEvent', { type, touchPoints: y === undefined ? [] : [{ x: 195, y }] });
  await touch('touchStart', first);
  for (const y of heights) await touch('touchMove', y);
  await touch('touchEnd');
  await phone.detach();
}

/** Scrolls down, page after page loading, until this can be seen. */
export async function scrollTo(page: Page, target: Locator, timeout?: number) {
  await page.mouse.move(195, 600);
  await expect(async () => {
    await page.mouse.wheel(0, 4000);
    await expect(target).toBeVisible({ timeout: 500 });
  }).toPass({ timeout });
}

/** Lets a call leave only once the function that this returns is called, as a slow network would. */
export async function hold(page: Page, call: Parameters<Page['route']>[0]) {
  let release = () => {};
  const released = new Promise<void>((done) => (release = done));
  await page.route(call, (route) => released.then(() => route.continue()));
  return () => release();
}
