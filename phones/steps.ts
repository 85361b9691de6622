import { test as base, type APIRequestContext } from '@playwright/test';
import type { ProductRecord } from '#/core/records';
import { translate } from '#/i18n/translate';
import { readPackages, type Platform } from './packages';
import { Phone } from './phone';

let packages: string[] | undefined;

/** Gives each journey a new phone. */
export const test = base.extend<{ phone: Phone }>({
  async phone({ baseURL }, lend, { project }) {
    const platform = project.name as Platform;
    packages ??= await readPackages(platform);
    const phone = new Phone(platform, packages, baseURL!);
    await lend(phone);
    phone.switchOff();
  },
});

export const t = (key: string, ns?: string) => translate('en', key, { ns });

/** The first run, as a guest. */
export async function skipFirstRun(phone: Phone) {
  await phone.press(t('continue'));
  await phone.press(t('skip'));
}

export interface Account {
  email: string;
  password: string;
}
/** Logs in from any page that shows the tabs. */
export async function logIn(phone: Phone, { email, password }: Account) {
  await phone.press(t('my_account'));
  await phone.press(t('login'));
  await phone.type(t('mobile_number_email'), email);
  await phone.type(t('password'), password);
  await phone.press(t('login'));
  await phone.see('Hessa Nasser');
}

/** What is for sale by somebody who answers by herself. */
export async function findItems(request: APIRequestContext) {
  const answer = await request.get('/api/Products/search?country=KW&inStock=true&limit=100');
  const items = (await answer.json()) as ProductRecord[];
  return items.filter(({ user }) => user?.displayName === 'second.bloom');
}

/** Opens the chat with the seller of an item. */
export async function openChat(phone: Phone, { id }: ProductRecord) {
  phone.open(`product/${id}`);
  await phone.press(t('chat', 'product'));
}
