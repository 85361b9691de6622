import { find, type Call, type Routes } from './call';
import { newId, type Account, type Device } from './marketplace';
import { keepUpload } from './media-routes';
import { pathOf } from './data/catalogue';
import { profileRecord, userEntry } from './records';
import { badRequest, forbidden, unprocessable } from './refusals';

const done = (call: Call, en: string, ar: string) => ({ message: call.say({ en, ar }) });

const nameTaken = (call: Call, displayName: string, account: Account) =>
  call.market.accounts.some(
    (other) => other !== account && other.displayName.toLowerCase() === displayName.toLowerCase(),
  );

function changeProfile(call: Call) {
  const account = call.owner();
  const displayName = call.optionalText('displayName');
  if (displayName === '') throw unprocessable('Choose a user name.', 'اختر اسم مستخدم.');
  if (displayName && nameTaken(call, displayName, account)) {
    throw unprocessable('Somebody else already has this user name.', 'اسم المستخدم هذا محجوز.');
  }
  for (const name of ['displayName', 'firstName', 'lastName', 'bio', 'gender', 'dob'] as const) {
    const value = call.optionalText(name);
    if (value !== undefined) account[name] = value;
  }
  return profileRecord(call, account);
}

const deviceFields = (call: Call) => ({
  deviceToken: call.text('deviceToken'),
  deviceType: call.text('deviceType'),
  appVersion: call.text('appVersion'),
  language: call.text('language'),
});
function registerDevice(call: Call, userId?: string): Device {
  const { market } = call;
  const device = { id: newId(), userId, ...deviceFields(call) };
  market.devices = [
    ...market.devices.filter(({ deviceToken }) => deviceToken !== device.deviceToken),
    device,
  ];
  return device;
}
/** The registration of a device. It must belong to the caller, or to nobody yet. */
function ownDevice(call: Call) {
  const { id } = call.owner();
  const device = find(call.market.devices, call.path.deviceId);
  if (device.userId && device.userId !== id) throw forbidden();
  return device;
}

const block = (call: Call) => {
  const account = call.owner();
  const other = find(call.market.accounts, call.path.otherId);
  if (other === account) throw badRequest('Nobody can block themselves.');
  return { account, other };
};

export const userRoutes: Routes = {
  'GET api/Users/:userId/profile': (call) => profileRecord(call, call.owner()),
  'PATCH api/Users/:userId': changeProfile,
  'POST api/Users/:userId/upload-profile-image': async (call) => {
    const account = call.owner();
    const [file] = await call.files();
    if (!file?.type.startsWith('image/')) throw badRequest('The form has no picture.');
    account.profileImage = keepUpload(call.market, file);
    return { data: { url: account.profileImage } };
  },
  'GET api/Users/:userId/search-display-name': (call) => ({
    status: nameTaken(call, call.requiredQuery('displayName'), call.owner()),
  }),
  'POST api/Users/:userId/accept-terms': (call) => void call.owner(),

  'GET api/Users/search': (call) => {
    const keywords = (call.query('keywords') ?? '').toLowerCase();
    const names = ({ displayName, firstName, lastName }: Account) =>
      `${displayName} ${firstName ?? ''} ${lastName ?? ''}`.toLowerCase();
    const sells = ({ seller }: Account) =>
      call.market.listings.some(
        (listing) =>
          listing.seller === seller &&
          (pathOf(listing.kind)[0].nameI18n.en ?? '').toLowerCase().includes(keywords),
      );
    const found = call.market.accounts.filter(
      (account) =>
        (!call.country || account.country === call.country) &&
        (names(account).includes(keywords) || sells(account)),
    );
    return call.page(found).map((account) => userEntry(call, account));
  },

  'POST api/Users/:userId/seller/:sellerId/follow': (call) => {
    const account = call.owner();
    const seller = call.market.accounts.find((other) => other.seller?.id === call.path.sellerId)?.seller;
    if (!seller || seller === account.seller) throw badRequest('This seller can not be followed.');
    account.follows.add(seller.id);
  },
  'POST api/Users/:userId/seller/:sellerId/un-follow': (call) =>
    void call.owner().follows.delete(call.path.sellerId),
  'POST api/Users/:userId/block/:otherId': (call) => {
    const { account, other } = block(call);
    account.blocked.add(other.id);
    return done(call, `You have blocked ${other.displayName}.`, `لقد حظرت ${other.displayName}.`);
  },
  'POST api/Users/:userId/un-block/:otherId': (call) => {
    const { account, other } = block(call);
    account.blocked.delete(other.id);
    return done(call, `${other.displayName} is no longer blocked.`, `لم يعد ${other.displayName} محظوراً.`);
  },
  'POST api/Users/:userId/report/:otherId': (call) => {
    call.owner();
    find(call.market.accounts, call.path.otherId);
    if (!call.optionalText('reason')) {
      throw unprocessable('Please tell us what has happened.', 'يرجى إخبارنا بما حدث.');
    }
    return done(call, 'Thank you. We will look into it.', 'شكراً لك. سننظر في الأمر.');
  },

  'POST api/Users/device': (call) => registerDevice(call),
  'POST api/Users/:userId/devices': (call) => registerDevice(call, call.owner().id),
  'PUT api/Users/:userId/devices/:deviceId': (call) =>
    Object.assign(ownDevice(call), deviceFields(call), { userId: call.path.userId }),
  'DELETE api/Users/:userId/devices/:deviceId': (call) => {
    const device = ownDevice(call);
    call.market.devices = call.market.devices.filter((other) => other !== device);
  },
};
