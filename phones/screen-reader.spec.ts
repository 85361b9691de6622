import { skipFirstRun, t, test } from './steps';

test("who can't see hears that a login was refused, each time", async ({ phone }) => {
  await skipFirstRun(phone);
  await phone.press(t('my_account'));
  await phone.press(t('login'));
  await phone.type(t('mobile_number_email'), 'nobody@varko.test');
  await phone.type(t('password'), 'Wrong-1234');
  for (let tries = 0; tries < 2; tries += 1) {
    await phone.press(t('login'));
    await phone.hear(t('login_failed', 'validation'));
  }
});
