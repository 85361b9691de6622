import { createContext, use, useSyncExternalStore, type ReactNode } from 'react';
import type { Language } from '#/core/records';
import { i18n } from './i18n';
import { translate, type LookupOptions, type TextValues } from './translate';

const LanguageContext = createContext<Language>('en');

/**
 * Tells all texts inside of the language. With one subscription for the whole app, the hundreds of texts on a screen
 * only read the context.
 */
export function LanguageProvider({ children }: { children: ReactNode }) {
  const language = useSyncExternalStore(i18n.subscribe, () => i18n.language);
  return <LanguageContext value={language}>{children}</LanguageContext>;
}

export const useLanguage = () => use(LanguageContext);

/** Gives the function that looks a key up in a namespace. */
export function useTranslation(ns: LookupOptions['ns'] = 'common') {
  const language = useLanguage();
  return (key: string | number | undefined, values?: TextValues) =>
    translate(language, key, { ns, ...values });
}
