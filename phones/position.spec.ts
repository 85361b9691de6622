import { openAccount } from '../journeys/new-account';
import { logIn, skipFirstRun, t, test } from './steps';

test('the approximate position is enough for a new address', async ({ phone, request }) => {
  phone.disk.refused.add('android.permission.ACCESS_FINE_LOCATION');
  await skipFirstRun(phone);
  await logIn(phone, await openAccount(request));
  await phone.press(t('saved_address', 'myaccount'));
  await phone.press(t('add_address'));
  await phone.see('Salmiya, Street 14, 1, Hawalli');
  await phone.press(t('continue'));
  await phone.type(t('building', 'address'), '12');
  await phone.type(t('address_name', 'address'), 'Grandmother');
  await phone.press(t('save'));
  await phone.see('Grandmother');
});
