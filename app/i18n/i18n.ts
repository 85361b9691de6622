import { storageRead, storageWrite } from '#/core/base/storage';
import type { Language } from '#/core/records';
import { isRTL } from '#/platform/direction';
import { createListeners } from '#/platform/listeners';
import { translate, type LookupOptions } from './translate';

const storageKey = 'appLang';

let language: Language = 'en';
let lastWrite: Promise<void> = Promise.resolve();
const listeners = createListeners();

/** Uses a language from now on, and stores it for the next start without waiting. */
function settle(code: Language) {
  language = code;
  lastWrite = storageWrite(storageKey, code);
  listeners.tell();
}

/** The language of this run. Components read it through `useTranslation`, which draws them anew when it changes. */
export const i18n = {
  get language() {
    return language;
  },

  /**
   * Reads the language of the last run; English where there was none. An iPhone that is set up from a backup keeps the
   * layout's direction alone, which tells the language, too.
   */
  async start() {
    const stored = (await storageRead<unknown>(storageKey)) ?? (isRTL() ? 'ar' : 'en');
    settle(stored === 'ar' ? 'ar' : 'en');
  },

  /** Completes once the choice is stored, so that a restart behind it finds the new language. */
  async changeLanguage(code: Language) {
    settle(code);
    await lastWrite;
  },

  t: (key: string | number | undefined, options?: LookupOptions) => translate(language, key, options),

  subscribe: listeners.add,
};
