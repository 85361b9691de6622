import { onTestFinished, vi } from 'vitest';
import { flashMessages } from '#/core/flash-messages';
import type { AnyAction } from '#/core/base/reducer';
import { userLeft } from '#/core/base/slices';
import { PreferenceActions } from '#/core/preference/preference-slice';
import type {
  AddressRecord,
  BoxSize,
  CountryRecord,
  ListingAttribute,
  PickedMedia,
  UserProfileRecord,
} from '#/core/records';
import { ConditionActions, conditionReducer } from '#/features/sell/state/condition-slice';
import { ItemNameActions, itemNameReducer } from '#/features/sell/state/item-name-slice';
import { SpecsActions, specsReducer } from '#/features/sell/state/item-specs-slice';
import {
  CategorySelectActions,
  sellSelectCategoryReducer,
} from '#/features/sell/state/sell-select-category-slice';
import { ShippingOptionsActions, shippingOptionsReducer } from '#/features/sell/state/shipping-options-slice';
import { UploadAssetActions, uploadSellItemsReducer } from '#/features/sell/state/upload-sell-items-slice';
import { startApp } from './app';
import type { Answer } from './server';

export const seller: UserProfileRecord = { id: 'u1', currency: 'KWD', seller: { id: 's1' } };
const kuwait = { alpha2Code: 'KW', currency: [{ code: 'KWD' }] } as CountryRecord;

const file = (name: string, more: Partial<PickedMedia> = {}): PickedMedia => ({
  uri: `http://phone/${name}`,
  type: 'image/jpeg',
  name,
  ...more,
});
export const photos = [file('a.jpg'), file('b.jpg')];
export const video = file('clip.mp4', { type: 'video/mp4', thumbnail: 'http://phone/frame.jpg' });
export const colour: ListingAttribute = {
  attributeId: 'colour',
  attributeValueId: 'red',
  name: { en: 'Colour' },
  value: { en: 'Red' },
};
export const home: AddressRecord = {
  id: 'home',
  areaId: 'salmiya',
  area: { id: 'salmiya', name: 'Salmiya' },
};

const draft = 'api/Sellers/s1/draft';

/** A marketplace that takes everything for this draft. */
export const willingFor = (id: string): Record<string, Answer> => ({
  ...Object.fromEntries(
    [
      `PATCH ${draft}/${id}`,
      `PUT ${draft}/${id}/pickupAddress`,
      `DELETE ${draft}/${id}`,
      ...[
        'stock',
        'attribute/multiple',
        'authenticBadgeRequest',
        'temp-photos',
        'temp-video',
        'temp-video-thumbnail',
      ].map((name) => `POST ${draft}/${id}/${name}`),
    ].map((call) => [call, {}]),
  ),
  [`POST ${draft}/${id}/submit`]: { id: `listing ${id}`, title: 'Red lamp' },
});

/** What the phone's files and the storage answer, and the marketplace for the first draft. */
const willing: Record<string, Answer> = {
  ...Object.fromEntries(['a.jpg', 'b.jpg', 'clip.mp4', 'frame.jpg'].map((name) => [`GET ${name}`, 'bytes'])),
  'POST identities/': {
    IdentityId: 'guest',
    Credentials: { AccessKeyId: 'a', SecretKey: 's', SessionToken: 't', Expiration: 0 },
  },
  ...Object.fromEntries(
    ['a_1.jpg', 'b_2.jpg', 'clip.mp4', 'frame_0.jpeg'].map((name) => [`PUT storage/temp/${name}`, undefined]),
  ),
  [`POST ${draft}`]: { id: 'd1' },
  ...willingFor('d1'),
};

/** A seller who has answered every step of the listing flow. `run` also lets the workflows' pauses pass. */
export async function startSelling(answers: Record<string, Answer> = {}, profile = seller) {
  const app = await startApp({
    answers: { ...willing, ...answers },
    user: profile,
    slices: {
      uploadSellItems: uploadSellItemsReducer,
      sellSelectCategory: sellSelectCategoryReducer,
      itemSpecs: specsReducer,
      condition: conditionReducer,
      itemName: itemNameReducer,
      shippingOptions: shippingOptionsReducer,
    },
  });
  await app.dispatch(
    PreferenceActions.selectedCountry(kuwait),
    UploadAssetActions.assetStandBy(photos),
    CategorySelectActions.selectCategory('lamps'),
    SpecsActions.brandSelected({ id: 'lumidor', name: 'Lumidor' }),
  );
  await app.dispatch(
    SpecsActions.selectAttribute(colour, 'colour', 0),
    ConditionActions.selectCondition({ id: 'good', name: 'Good' }),
    ItemNameActions.addItemInfo({ itemName: 'Red lamp', description: 'It stood on my desk for years.' }),
    ItemNameActions.quantity(2),
    ShippingOptionsActions.shippingType({ id: 'courier', name: 'Courier' }),
    ShippingOptionsActions.pickupAddress(home),
    ShippingOptionsActions.chooseBoxSize({ id: 'small' } as BoxSize),
  );
  app.calls.length = 0;

  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  onTestFinished(() => {
    // Ends what is still on its way.
    app.store.dispatch(userLeft);
    vi.useRealTimers();
    flashMessages.all().forEach(({ id }) => flashMessages.remove(id));
  });
  return {
    ...app,
    async run(...actions: AnyAction[]) {
      for (const action of actions) app.store.dispatch(action);
      for (let step = 0; step < 20; step += 1) {
        await vi.advanceTimersByTimeAsync(250);
        await new Promise((done) => setImmediate(done));
      }
    },
    /** What the top of the screen has told since the start. */
    flashed: () => flashMessages.all().map(({ type, message }) => `${type}: ${message}`),
  };
}
