import { describe, expect, it } from 'vitest';
import { availableLanguages, type Namespace } from './dictionaries';

const { en, ar } = availableLanguages;
const namespaces = Object.keys(en) as Namespace[];

/** Keys that only one language has: no screen shows them, or the key itself reads well in the other language. */
const onlyEnglish: Partial<Record<Namespace, string[]>> = {
  sell: ['product_new_price'],
  settings: ['terms_of_selling_item_description'],
  wallet: [
    'current_available_balance',
    'current_withdrawal_balance',
    'pending_earning',
    'pending_withdrawal_proccessing',
  ],
};
const onlyArabic: Partial<Record<Namespace, string[]>> = {
  address: ['building_name'],
  common: ['Favourite', 'account', 'favorites', 'other', 'purchases'],
  follow: ['buying'],
  myaccount: [
    'account',
    'confirm_new_password',
    'edit',
    'edit_profile',
    'favorites',
    'listing',
    'my_account',
    'sold',
    'wallet',
  ],
  myitems: ['shipping_pricing'],
  settings: ['privacy_policy_terms_use'],
};

const missingIn = (other: object, dictionary: object) =>
  Object.keys(dictionary)
    .filter((key) => !Object.hasOwn(other, key))
    .sort();
const placeholders = (text: string) => [...new Set(text.match(/{{.*?}}/g))].sort();

describe.each(namespaces)('the texts of %s', (namespace) => {
  const [english, arabic] = [en[namespace], ar[namespace]];

  it('have the same keys in both languages', () => {
    expect(Object.keys(english)).not.toHaveLength(0);
    expect(missingIn(arabic, english)).toEqual(onlyEnglish[namespace] ?? []);
    expect(missingIn(english, arabic)).toEqual(onlyArabic[namespace] ?? []);
  });

  it('have the same placeholders in both languages', () => {
    const shared = Object.keys(english).filter((key) => Object.hasOwn(arabic, key));
    const differing = shared.filter(
      (key) => `${placeholders(english[key])}` !== `${placeholders(arabic[key])}`,
    );
    expect(differing).toEqual([]);
  });

  it('know no placeholder but the three that callers fill', () => {
    const texts = [...Object.values(english), ...Object.values(arabic)];
    expect(texts.filter((text) => /[{}]/.test(text.replace(/{{value[23]?}}/g, '')))).toEqual([]);
  });
});
