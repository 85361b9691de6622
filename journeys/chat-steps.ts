import { expect, type Page } from '@playwright/test';
import { button, field, shown, type Texts } from './steps';

/** What buyers and sellers do in a conversation. */

export const bubble = (page: Page, text: string) => page.getByText(text, { exact: true }).filter(shown);

export async function say(page: Page, t: Texts, text: string) {
  await field(page, t('type_your_message_here')).fill(text);
  await button(page, t('send')).click();
  await expect(field(page, t('type_your_message_here'))).toHaveValue('');
}

export const openSellersTab = async (page: Page, t: Texts) =>
  page
    .getByRole('tab', { name: t('selling', { ns: 'chats' }) })
    .filter(shown)
    .click();
