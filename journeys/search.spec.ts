import { expect, test, type Page } from '@playwright/test';
import type { Language, ProductRecord } from '#/core/records';
import { openAsGuest } from './guest';
import { button, shown } from './steps';

const field = (page: Page) => page.getByRole('searchbox').filter(shown);
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });

async function openSearch(page: Page, language?: Language) {
  const t = await openAsGuest(page, 'home', language);
  await button(page, t('search')).click();
  await expect(field(page)).toBeFocused();
  return t;
}

for (const [language, keyword] of [
  ['en', 'phone'],
  ['ar', 'هاتف'],
] satisfies [Language, string][]) {
  test(`a guest types a word and finds it in a category (${language})`, async ({ page }) => {
    const asked: string[] = [];
    page.on('request', (request) => {
      const { pathname, searchParams } = new URL(request.url());
      if (searchParams.has('keywords')) asked.push(`${pathname} ${searchParams.get('keywords')}`);
    });
    await openSearch(page, language);
    await field(page).pressSequentially(keyword, { delay: 50 });
    const row = page.getByRole('button', { name: new RegExp(`^${keyword} in `) });
    await expect(row.first()).toBeVisible();
    expect(asked.sort()).toEqual([`/api/Products/search ${keyword}`, `/api/Users/search ${keyword}`]);

    const name = (await row.first().innerText()).replace(`${keyword} in `, '');
    const answer = page.waitForResponse((response) => response.url().includes('limit=20'));
    await row.first().click();
    const found = (await (await answer).json()) as ProductRecord[];
    expect(new Set(found.map(({ category }) => category?.name))).toEqual(new Set([name]));
    await expect(button(page, found[0].title).first()).toBeVisible();
  });
}

test('a guest looks for a seller', async ({ page }) => {
  const t = await openSearch(page);
  await field(page).fill('circuit');
  await tab(page, t('users')).click();
  await expect(page.getByRole('button', { name: /circuit\.corner.*\d+ Listed \| \d+ Sold/s })).toBeVisible();
  await field(page).fill('nobody at all');
  await expect(
    page.getByText(t('we_cant_find_seller', { ns: 'product', value: 'nobody at all' })),
  ).toBeVisible();
});

test('the keyboard keeps what was searched for', async ({ page }) => {
  await openSearch(page);
  await field(page).press('Enter');
  for (const word of ['lamp', 'lamp', 'radio']) {
    await field(page).fill(word);
    await field(page).press('Enter');
  }
  await expect
    .poll(() => page.evaluate(() => localStorage.getItem('SearchKeywords')))
    .toBe(JSON.stringify(['lamp', 'lamp', 'radio']));
});

test('a word spoken in the language of the app is searched like a typed one', async ({ page }) => {
  // A recogniser that hears what the test says.
  await page.addInitScript(() => {
    const scope = window as unknown as Record<string, unknown>;
    scope.SpeechRecognition = scope.webkitSpeechRecognition = class extends EventTarget {
      lang = '';
      start() {
        scope.say = (transcript: string) => {
          const result = Object.assign([{ transcript }], { isFinal: true });
          this.dispatchEvent(Object.assign(new Event('result'), { results: [result] }));
        };
        scope.spokenLanguage = this.lang;
      }
      stop() {
        this.dispatchEvent(new Event('end'));
      }
      abort() {}
    };
  });
  const t = await openSearch(page, 'ar');
  const microphone = button(page, t('search_by_voice'));
  const sheet = page.getByRole('dialog', { name: t('what_are_you_looking_for', { ns: 'product' }) });
  await microphone.click();
  await expect(sheet).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(sheet).toHaveCount(0);

  await microphone.click();
  await expect(sheet).toBeVisible();
  const found = page.waitForRequest(/Products\/search\?.*keywords=camera/);
  await page.evaluate(() => (window as unknown as { say: (text: string) => void }).say('camera'));
  await found;
  await expect(sheet).toHaveCount(0);
  await expect(field(page)).toHaveValue('camera');
  expect(await page.evaluate(() => (window as unknown as { spokenLanguage: string }).spokenLanguage)).toBe(
    'ar-SA',
  );
  expect(await page.evaluate(() => localStorage.getItem('SearchKeywords'))).toBeNull();
});
