import { setTimeout } from 'node:timers/promises';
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

test('who may not tell the position finds the place of an address by its name', async ({
  phone,
  request,
}) => {
  for (const name of [
    'android.permission.ACCESS_FINE_LOCATION',
    'android.permission.ACCESS_COARSE_LOCATION',
    'ios.permission.LOCATION_WHEN_IN_USE',
  ])
    phone.disk.refused.add(name);
  await skipFirstRun(phone);
  await logIn(phone, await openAccount(request));
  await phone.press(t('saved_address', 'myaccount'));
  await phone.press(t('add_address'));
  // The user reads the system's message, which leads to the settings.
  await setTimeout(2000);
  await phone.press(t('add_address'));
  await phone.see(t('no_map_hint', 'address'));
});
