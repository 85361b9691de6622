import { expect, it, vi } from 'vitest';
import { addresses } from './addresses';
import { openOutside, outsideAddresses } from './outside-apps';

const shop = 'https://play.example/bank';
const intent = (details: string) => `intent://pay?id=1#Intent;${details};end`;

it.each([
  ['bank://pay?id=1', ['bank://pay?id=1']],
  [intent('scheme=bank;package=com.bank'), ['bank://pay?id=1']],
  [
    intent(`scheme=bank;component=app/.Inner;S.browser_fallback_url=${encodeURIComponent(shop)}`),
    ['bank://pay?id=1', shop],
  ],
  [intent('package=com.bank;S.browser_fallback_url=http%3A%2F%2Fplay.example'), []],
  [intent('scheme=content;S.browser_fallback_url=javascript%3Aalert(1)'), []],
  [intent('scheme=intent;S.browser_fallback_url=%'), []],
  ['javascript:alert(1)', []],
  ['file:///data/app/secrets', []],
  ['content://app.provider/files', []],
])('finds where %s may lead', (link, found) => expect(outsideAddresses(link)).toEqual(found));

it('opens the web page for those who do not have the app', async () => {
  const open = vi
    .spyOn(addresses, 'open')
    .mockRejectedValueOnce(new Error('No app'))
    .mockResolvedValue(undefined);
  await openOutside(intent(`scheme=bank;S.browser_fallback_url=${encodeURIComponent(shop)}`));
  expect(open.mock.calls).toEqual([['bank://pay?id=1'], [shop]]);
  open.mockReset().mockRejectedValue(new Error('No app'));
  await expect(openOutside('bank://pay')).resolves.toBeUndefined();
});
