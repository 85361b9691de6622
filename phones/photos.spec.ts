import type { ProductRecord } from '#/core/records';
import { openSellerAccount } from '../journeys/new-seller';
import { logIn, skipFirstRun, t, test } from './steps';

const aMoment = () => new Promise<void>((wake) => setTimeout(wake, 1000));

test('links lead a seller away from a sheet of photos, and back to it', async ({ phone, request }) => {
  const found = await request.get('/api/Products/search?country=KW&limit=1');
  const [item] = (await found.json()) as ProductRecord[];
  // An Android phone refuses what the app doesn't declare. Its own camera asks for nothing.
  phone.disk.refused.add('android.permission.CAMERA');
  await skipFirstRun(phone);
  await logIn(phone, await openSellerAccount(request));
  await phone.press(t('sell'));
  await phone.press(t('tap_to_upload', 'sell'));
  const follow = () => phone.open(`product/${item.id}`);
  const goBack = async () => {
    await phone.see(item.title);
    await aMoment();
    await phone.press(t('back'));
  };

  // The crop of the new photo is given up, and the sheet stays open for another way.
  phone.user.givesUpCrops = true;
  await phone.pick(t('take_a_picture', 'sell'));
  follow();
  await goBack();
  // A link that comes while the gallery is open waits for its end.
  await phone.pick(t('open_gallery', 'sell'), () => {
    follow();
    return aMoment();
  });
  await goBack();
  await phone.press(t('next'));
  await phone.see('Home & kitchen');
});

test('who has refused the camera sells with photos from the gallery', async ({ phone, request }) => {
  phone.disk.refused.add('ios.permission.CAMERA');
  await skipFirstRun(phone);
  await logIn(phone, await openSellerAccount(request));
  await phone.press(t('sell'));
  await phone.press(t('tap_to_upload', 'sell'));
  await phone.pick(t('open_gallery', 'sell'));
  await phone.press(t('next'));
  await phone.see('Home & kitchen');
});
