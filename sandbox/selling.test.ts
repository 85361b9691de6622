// @vitest-environment node
import { afterEach, expect, it, vi } from 'vitest';
import type {
  BrandRecord,
  CategoryNodeRecord,
  ItemCondition,
  ProductRecord,
  SellerItemRecord,
  SpecAttributeRecord,
  UserProfileRecord,
} from '#/core/records';
import { objectPath, signedHeaders } from '#/platform/object-storage-signature';
import { open } from './open-marketplace';

// Runs after a failed test too, so a fake `setTimeout` can't leak into the next one.
afterEach(() => void vi.useRealTimers());

/** A user who has just become a seller. */
async function openSeller() {
  const { call, logIn } = open();
  const { token, id } = await logIn();
  const ask = async <T>(name: string, body?: object) => (await call<T>(name, { token, body })).data;
  // The seller's id exists only from here on, so the profile must be read afterwards.
  await ask(`POST api/Users/${id}/activate-seller-account`);
  const { seller } = await ask<UserProfileRecord>(`GET api/Users/${id}/profile`);

  type Issued = Record<'AccessKeyId' | 'SecretKey' | 'SessionToken', string>;
  const { data } = await call<{ Credentials: Issued }>('POST identities/', {
    headers: { 'x-amz-target': 'AWSCognitoIdentityService.GetCredentialsForIdentity' },
  });
  const { AccessKeyId, SecretKey, SessionToken } = data.Credentials;
  const credentials = { accessKeyId: AccessKeyId, secretKey: SecretKey, sessionToken: SessionToken };
  /** Leaves a file in the storage, and tells what the storage said to that. */
  const store = async (
    key: string,
    metadata: Record<string, string>,
    forged: Record<string, string> = {},
  ) => {
    const path = `storage/${objectPath(key)}`;
    const address = `http://localhost:80/${path}`;
    const headers = signedHeaders({ address, region: 'eu-west-1', metadata }, credentials);
    // `forged` is spread last and replaces headers after they were signed, so the signature no
    // longer fits what is sent.
    const { status } = await call(`PUT ${path}`, { headers: { ...headers, ...forged }, payload: 'a photo' });
    return { status, address };
  };
  return { call, ask, token, shop: `api/Sellers/${seller?.id}`, store };
}

it('takes an item from its first photo to the shop', async () => {
  const { ask, shop, store } = await openSeller();
  const tree = await ask<CategoryNodeRecord[]>('GET api/Products/categories/tree/');
  const category = tree[0].children[0].children[0].data.id;
  const [brand] = await ask<BrandRecord[]>(`GET api/Products/categories/${category}/brands`);
  const specs = await ask<SpecAttributeRecord[]>(
    `GET api/products/category/${category}/brand/${brand.id}/attributes`,
  );
  const [condition] = await ask<ItemCondition[]>('GET api/Products/item-conditions');
  const [box] = await ask<{ id: string }[]>('GET api/Settings/shipping-box-sizes');

  const draft = await ask<SellerItemRecord>(`POST ${shop}/draft`, {
    categoryId: category,
    brandId: brand.id,
    title: { en: 'Quokka phone', ar: null },
    description: { en: 'It has made one call, and that was a wrong number.', ar: null },
    itemConditionId: condition.id,
    boxSizeId: box.id,
    price: 90,
    currency: 'KWD',
    pickupFrom: { id: 'home' },
  });
  // Answers each attribute with its first option.
  const answers = specs.map(({ id, name, options: [option] }) => ({
    name,
    value: option.value,
    attributeId: id,
    attributeValueId: option.attributeValueSetId,
  }));
  // The trailing null is an entry without an answer; further down, the listing must still have
  // exactly one attribute for each spec.
  await ask(`POST ${shop}/draft/${draft.id}/attribute/multiple`, [...answers, null]);

  const metadata = { id: draft.id, filetype: 'image' };
  // The space and brackets in the first key put the path encoding and the signature to the test.
  // `takeOver` reads the number only from the end of the key, so the "(1)" doesn't count and `_1`
  // does.
  const photos = await Promise.all(['temp/a (1)_1.jpg', 'temp/b_2.jpg'].map((key) => store(key, metadata)));
  await ask(
    `POST ${shop}/draft/${draft.id}/temp-photos`,
    photos.map(({ address }) => address),
  );

  // This must come before the submit, which starts the review timer; a timer started earlier would
  // be a real one. Only `setTimeout` is faked, so that whatever else the requests wait for goes on
  // as usual.
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  const listing = await ask<SellerItemRecord>(`POST ${shop}/draft/${draft.id}/submit`);
  expect(listing).toMatchObject({ title: 'Quokka phone', salePrice: 90, approved: false, published: false });
  expect(listing.attribute).toHaveLength(specs.length);
  expect(listing.images?.map((image) => /_\d/.exec(image)?.[0])).toEqual(['_1', '_2']);
  const search = () => ask<ProductRecord[]>('GET api/Products/search?keywords=quokka');
  // While the listing waits for review it is in `hidden`, where the search must not find it.
  expect(await search()).toEqual([]);
  // Ten seconds are more than the eight that a review takes. The description has neither a link
  // nor eight digits in a row, so the listing is approved.
  vi.advanceTimersByTime(10_000);
  expect(await search()).toMatchObject([{ id: listing.id, title: 'Quokka phone' }]);
});

it('keeps out what nobody has signed, and what belongs to another item', async () => {
  const { call, ask, token, shop, store } = await openSeller();
  const { id } = await ask<SellerItemRecord>(`POST ${shop}/draft`);
  // The storage itself must refuse both: one has its metadata changed after signing, the other its
  // session token.
  expect(await store('temp/a_1.jpg', { id }, { 'x-amz-meta-id': 'another' })).toMatchObject({ status: 403 });
  expect(await store('temp/a_1.jpg', { id }, { 'x-amz-security-token': 'x' })).toMatchObject({ status: 403 });

  // This file is signed properly, but for another item. The refusal has to come from `takeOver`,
  // which compares the id in the metadata with that of the draft.
  const { address } = await store('temp/b_1.jpg', { id: 'another', filetype: 'image' });
  const body = [address];
  expect(await call(`POST ${shop}/draft/${id}/temp-photos`, { token, body })).toMatchObject({ status: 422 });
  // The draft is still empty, so the first check of `submitDraft` already fails.
  expect(await call(`POST ${shop}/draft/${id}/submit`, { token })).toMatchObject({ status: 422 });
  // `ownSeller` refuses a seller id in the path that isn't the caller's.
  expect(await call('GET api/Sellers/another/draft', { token })).toMatchObject({ status: 403 });
});
