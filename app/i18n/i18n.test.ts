import { beforeEach, describe, expect, it, vi } from 'vitest';
import { storageRead, storageWrite } from '#/core/base/storage';
import { i18n } from './i18n';

const isRTL = vi.hoisted(() => vi.fn(() => false));
vi.mock('#/platform/direction', () => ({ isRTL }));

describe('i18n', () => {
  beforeEach(async () => {
    localStorage.clear();
    await i18n.start();
  });

  it('starts in English, and in the language of the last run after that', async () => {
    expect([i18n.language, await storageRead('appLang')]).toEqual(['en', 'en']);
    await i18n.changeLanguage('ar');
    expect(await storageRead('appLang')).toBe('ar');
    await storageWrite('appLang', { not: 'a language' });
    await i18n.start();
    expect(i18n.language).toBe('en');
  });

  it('goes by the layout where nothing is stored, as on an iPhone that was set up from a backup', async () => {
    localStorage.clear();
    isRTL.mockReturnValueOnce(true);
    await i18n.start();
    expect([i18n.language, await storageRead('appLang')]).toEqual(['ar', 'ar']);
  });

  it('puts amount and currency in the order of the language', async () => {
    const money = { value: 12.5, value2: 'KWD' };
    expect(i18n.t('money_dynamic', money)).toBe('12.5 KWD');
    await i18n.changeLanguage('ar');
    expect(i18n.t('money_dynamic', money)).toBe('KWD 12.5');
  });

  it.each([
    ['a text that no dictionary holds', 'Ring: 18k. Gold & more', {}, 'Ring: 18k. Gold & more'],
    ['an unknown namespace', 'save', { ns: 'nowhere' }, 'save'],
    ['a name that every object has', 'constructor', {}, 'constructor'],
    ['no key', undefined, {}, ''],
    ['an absent value', 'dynamic', {}, ''],
    ['a value that looks like a pattern', 'dynamic', { value: '$& {{value2}} <b>' }, '$& {{value2}} <b>'],
  ])('shows %s', (_, key, options, text) => expect(i18n.t(key, options)).toBe(text));
});
