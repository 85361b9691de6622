import { expect, test } from '@playwright/test';
import { openAccount } from './new-account';
import { button } from './steps';
import { openAsUser } from './user';

for (const [reducedMotion, pause] of [
  ['no-preference', 80],
  ['no-preference', 260],
  ['reduce', 150],
] as const) {
  test(`a second tap after ${pause} ms presses nothing under a closing sheet (motion: ${reducedMotion})`, async ({
    page,
    request,
  }) => {
    await page.emulateMedia({ reducedMotion });
    const t = await openAsUser(page, 'myaccount', await openAccount(request));
    const logout = button(page, t('logout', { ns: 'myaccount' }));
    await logout.click();
    const no = button(page, t('no', { ns: 'sell' }));
    await no.click({ trial: true });
    const { x, y } = (await no.boundingBox())!;
    await page.mouse.click(x + 20, y + 20);
    await page.waitForTimeout(pause);
    await page.mouse.click(x + 20, y + 20);

    await expect(page.getByRole('dialog')).toHaveCount(0);
    // Whatever a press had opened would be there by now.
    await page.waitForTimeout(500);
    await expect(logout).toBeVisible();
  });
}
