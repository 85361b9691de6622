import type { Page } from '@playwright/test';
import type { Language } from '#/core/records';
import { translate, type LookupOptions } from '#/i18n/translate';

/** What a device holds once its first run is over. */
const stored = (language: Language) => ({
  boardingFinished: 'true',
  skippedWalkthrough: 'true',
  'persist:root': JSON.stringify({ root: { onBoardingFinished: true } }),
  appLang: JSON.stringify(language),
  'layout-direction': language === 'ar' ? 'rtl' : 'ltr',
});

/**
 * Opens a page of the app as a guest who has used it before, and returns the texts of the guest's language. What the
 * app stores from then on stays, over reloads too. `more` is what the device holds beside that.
 */
export async function openAsGuest(
  page: Page,
  path: string,
  language: Language = 'en',
  more: Record<string, string> = {},
) {
  await page.addInitScript(
    (entries) => {
      if (localStorage.length > 0) return;
      for (const [key, text] of Object.entries(entries)) localStorage.setItem(key, text);
    },
    { ...stored(language), ...more },
  );
  await page.goto(`/app/varko/${path}`);
  return (key: string, options?: LookupOptions) => translate(language, key, options);
}
