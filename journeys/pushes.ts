import type { Page } from '@playwright/test';

type Pushes = { receivePush: (message: object) => void; press: () => void };

/**
 * Takes the place of the browser's notifications, which a test can't press. What it returns receives a push message,
 * and presses it.
 */
export async function catchNotifications(page: Page) {
  await page.addInitScript(() => {
    const scope = window as unknown as Pushes & { Notification: unknown };
    scope.Notification = class {
      static permission = 'granted';
      static requestPermission = async () => 'granted';
      onclick = () => undefined;
      close() {}
      constructor() {
        scope.press = () => this.onclick();
      }
    };
  });
  return async (link: string) => {
    await page.evaluate((target) => {
      const scope = window as unknown as Pushes;
      scope.press = () => undefined;
      scope.receivePush({ notification: { title: 'News' }, data: { link: target } });
    }, link);
    await page.waitForTimeout(100);
    await page.evaluate(() => (window as unknown as Pushes).press());
  };
}
