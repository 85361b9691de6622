import { translate } from '#/i18n/translate';
import { skipFirstRun, t, test } from './steps';

test('a guest leaves the search, and reads the version of the app', async ({ phone }, { project }) => {
  await skipFirstRun(phone);
  await phone.press(t('search'));
  await phone.see(t('by_category'));
  // The phone stops listening then, though nobody has spoken.
  await phone.press(t('close'));
  await phone.press(t('my_account'));
  await phone.press(t('about_the_app'));
  // iPhones name the build, too.
  const version = project.name === 'ios' ? '2.0.1 (1)' : '2.0.1';
  await phone.see(translate('en', 'varko_version', { value: version }));
});
