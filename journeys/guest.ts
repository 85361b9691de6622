import type { Page } from '@playwright/test';
import type { CountryRecord, Language } from '#/core/records';
import { translate, type LookupOptions } from '#/i18n/translate';

/** What a device holds once its first run is over. */
export const usedDevice = (language: Language, country: CountryRecord) => ({
  boardingFinished: 'true',
  skippedWalkthrough: 'true',
  country: JSON.stringify(country),
  'persist:root': JSON.stringify({
    root: { onBoardingFinished: true },
    preference: { selectedCountry: country },
  }),
  appLang: JSON.stringify(language),
  'layout-direction': language === 'ar' ? 'rtl' : 'ltr',
});

/**
 * Opens a page of the app as a guest who has used it before, and gives the texts of the guest's language. The device is
 * only prepared once: what the app stores stays there, over reloads too. `more` is stored as well.
 */
export async function openAsGuest(
  page: Page,
  path: string,
  language: Language = 'en',
  more: Record<string, string> = {},
) {
  const countries = (await (await page.request.get('/api/Settings/countries')).json()) as CountryRecord[];
  await page.addInitScript(
    (entries) => {
      if (localStorage.length > 0) return;
      for (const [key, text] of Object.entries(entries)) localStorage.setItem(key, text);
    },
    { ...usedDevice(language, countries[0]), ...more },
  );
  await page.goto(`/app/varko/${path}`);
  return (key: string, options?: LookupOptions) => translate(language, key, options);
}
