import { expect, it } from 'vitest';
import { translate } from '#/i18n/translate';
import { infoTexts } from './info-texts';

// Two keys hold a sign that looks like an underscore, so a slip there shows the key itself to users.
it.each(Object.entries(infoTexts))(
  'has every text of "%s" in both languages',
  (_, { title, ns = 'infoModal', rows }) => {
    for (const language of ['en', 'ar'] as const) {
      for (const key of [title, ...rows.map(({ text }) => text)]) {
        expect(translate(language, key, { ns }), language).not.toBe(key);
      }
    }
  },
);
