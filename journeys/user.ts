import type { Page } from '@playwright/test';
import type { AuthResponse, Language } from '#/core/records';
import { openAsGuest } from './guest';

/** Opens a page of the app as one of the sample users, who has logged in before. */
export async function openAsUser(
  page: Page,
  path: string,
  account: { email: string; password: string },
  language?: Language,
) {
  const answer = await page.request.post('/api/Users/login', { data: account });
  const { accessToken, user } = (await answer.json()) as AuthResponse;
  return openAsGuest(page, path, language, {
    userId: JSON.stringify(user.id),
    'keychain:accessToken': JSON.stringify(accessToken),
  });
}
