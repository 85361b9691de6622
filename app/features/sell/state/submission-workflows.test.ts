import { afterEach, beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { storageRead } from '#/core/base/storage';
import { navigateToPreviousStack } from '#/core/navigation/navigation-service';
import { RootScreenActions } from '#/core/session/root-slice';
import { i18n } from '#/i18n/i18n';
import { later, refusal, type Answer } from '#/testing/server';
import { colour, home, photos, startSelling, video } from '#/testing/selling';
import { ItemNameActions } from './item-name-slice';
import { SpecsActions } from './item-specs-slice';
import shippingOptionsStateSelector from './shipping-options-selectors';
import { ShippingOptionsActions } from './shipping-options-slice';
import uploadSellItemsStateSelector from './upload-sell-items-selectors';
import { UploadAssetActions } from './upload-sell-items-slice';

const front = vi.hoisted(() => ({ name: 'ShippingOptionsScreen', key: '' }));
vi.mock('#/core/navigation/navigation-service', () => ({
  navigateToPreviousStack: vi.fn(),
  navigationRef: { isReady: () => true, getRootState: () => ({ index: 0, routes: [front] }) },
}));
beforeEach(() => void Object.assign(front, { key: 'step' }));
afterEach(() => void vi.clearAllMocks());

const draft = 'api/Sellers/s1/draft';
const noAnswer = () => {
  throw new TypeError('Failed to fetch');
};

/** What a press on "submit" dispatches, for a price so low that offers make no sense. */
const submitCheaply = [
  ItemNameActions.acceptOfferSelected(false),
  ShippingOptionsActions.salePrice(0.5),
  ShippingOptionsActions.submitSellingForm(),
  ItemNameActions.acceptOfferSelected(true),
  ShippingOptionsActions.resetAddressAndBoxSize(),
];
const submit = [ShippingOptionsActions.salePrice(90), ShippingOptionsActions.submitSellingForm()];

it('makes a draft of every answer, and submits it once everything has arrived', async () => {
  const { run, calls, bodies, read } = await startSelling();
  await run(...submitCheaply);
  expect(calls.filter((call) => call !== 'POST identities/')).toEqual([
    `POST ${draft}`,
    `POST ${draft}/d1/attribute/multiple`,
    'GET a.jpg',
    'PUT storage/temp/a_1.jpg',
    'GET b.jpg',
    'PUT storage/temp/b_2.jpg',
    `POST ${draft}/d1/temp-photos`,
    `PATCH ${draft}/d1`,
    `POST ${draft}/d1/submit`,
    'GET api/Sellers/s1/listings',
  ]);
  expect(bodies[`POST ${draft}`]).toEqual({
    categoryId: 'lamps',
    brandId: 'lumidor',
    title: { en: 'Red lamp', ar: null },
    description: { en: 'It stood on my desk for years.', ar: null },
    itemConditionId: 'good',
    boxSizeId: 'small',
    shippingMethodId: 'courier',
    acceptOffers: false,
    boxAvailability: false,
    acceptReturns: true,
    itemInWarranty: false,
    warrantyNote: null,
    freeShipping: false,
    shippingByVarkoo: true,
    currentStock: 2,
    price: 0.5,
    currency: 'KWD',
    pickupFrom: home,
  });
  expect(navigateToPreviousStack).toHaveBeenCalledOnce();
  expect(read(shippingOptionsStateSelector)).toMatchObject({ boxSize: null, isRatePopUpShowing: true });
  expect(await storageRead('rateUsPopUpDate')).toEqual(expect.any(Number));
});

it.each<[string, Record<string, Answer>, texts: string[] | null, flashed: string[], deletes: boolean]>([
  ['no draft', { [`POST ${draft}`]: refusal(422, 'Full') }, null, ['danger: Full'], false],
  [
    'no attributes',
    { [`POST ${draft}/d1/attribute/multiple`]: refusal(422, 'Which red?') },
    ['Which red?'],
    [],
    false,
  ],
  [
    'photos that nobody registered',
    { [`POST ${draft}/d1/temp-photos`]: refusal(500) },
    ['Error in uploading images. Please re-select the images.'],
    ['danger: items_not_added'],
    false,
  ],
  [
    'a photo that is gone from the phone',
    { 'GET a.jpg': noAnswer },
    ['Error in uploading images. Please re-select the images.'],
    ['danger: items_not_added'],
    false,
  ],
  [
    'a lost connection',
    { [`POST ${draft}/d1/attribute/multiple`]: noAnswer },
    ['submission_offline'],
    [],
    false,
  ],
  [
    'a refused submission',
    { [`POST ${draft}/d1/submit`]: refusal(422, 'Too cheap') },
    null,
    ['danger: Too cheap'],
    true,
  ],
  // It may be under review already.
  [
    'a submission without an answer',
    { [`POST ${draft}/d1/submit`]: noAnswer },
    ['submission_unanswered'],
    [],
    false,
  ],
  [
    'a submission that a gateway gave up',
    { [`POST ${draft}/d1/submit`]: new Response('<html>Gateway Timeout</html>', { status: 504 }) },
    ['submission_unanswered'],
    [],
    false,
  ],
])('ends with %s, and says so', async (_, answers, texts, messages, deletes) => {
  const { run, calls, read, flashed } = await startSelling(answers);
  await run(...submit);
  expect(read(shippingOptionsStateSelector)).toMatchObject({
    isLoading: false,
    successModalBool: texts !== null,
    failedTrigger: texts !== null,
    submitErrorMessage: texts,
  });
  expect(flashed()).toEqual(messages);
  expect(calls.includes(`DELETE ${draft}/d1`)).toBe(deletes);
  expect(navigateToPreviousStack).not.toHaveBeenCalled();
});

it('forgets the failure and the terms of an earlier attempt', async () => {
  const { run, bodies, answers, read } = await startSelling({ [`POST ${draft}/d1/submit`]: noAnswer });
  await run(...submitCheaply);
  answers[`POST ${draft}/d1/submit`] = later().wait;
  await run(...submit);
  expect(bodies[`POST ${draft}`]).toMatchObject({ acceptOffers: true, price: 90 });
  expect(read(shippingOptionsStateSelector)).toMatchObject({
    failedTrigger: false,
    submitErrorMessage: null,
  });
});

it('takes a corrected item, though the draft that was refused is still being deleted', async () => {
  const { run, answers, calls, read } = await startSelling({
    [`POST ${draft}/d1/submit`]: refusal(422, 'Too cheap'),
    [`DELETE ${draft}/d1`]: later().wait,
  });
  await run(...submit);
  answers[`POST ${draft}/d1/submit`] = { id: 'l1' };
  calls.length = 0;
  await run(...submit);
  expect(calls).toContain(`POST ${draft}/d1/submit`);
  expect(read(shippingOptionsStateSelector)).toMatchObject({ isLoading: false, successModalBool: false });
});

const stored = { id: 'd1', video: 'shop/clip.mp4' };
it.each<[string, Record<string, Answer>, isThere: boolean]>([
  ['the storage refuses', { 'PUT storage/temp/clip.mp4': refusal(403) }, false],
  ['the marketplace refuses', { [`POST ${draft}/d1/temp-video`]: refusal(422) }, false],
  [
    'the marketplace has, though it broke down',
    { [`POST ${draft}/d1/temp-video`]: refusal(500), [`GET ${draft}/d1`]: stored },
    true,
  ],
])('submits an item with a video that %s, and shows no picture of one that is missing', async (...given) => {
  const [, answers, isThere] = given;
  const { run, calls, flashed } = await startSelling(answers);
  await run(UploadAssetActions.assetStandBy(photos, video), ...submit);
  expect(calls).toContain(`POST ${draft}/d1/submit`);
  expect(calls.includes(`POST ${draft}/d1/temp-video-thumbnail`)).toBe(isThere);
  expect(flashed()).toEqual(isThere ? [] : ['warning: media_incomplete']);
});

// A phone gives a file up once nothing has moved for a minute.
it.each([
  ['for good, behind two photos', 2, Infinity, 2, 202],
  ['for good, at the last photo', 3, Infinity, 2, 262],
  ['for good, among ten photos', 10, Infinity, 2, 322],
  ['for two minutes, among ten photos', 10, 120, 12, 142],
  ['for three minutes, at the last photo', 3, 180, 4, 202],
])('waits for a storage that is silent %s', async (_, count, silence, arrived, seconds) => {
  const { run, answers } = await startSelling();
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] });
  const begun = Date.now();
  const files = [
    ...Array.from({ length: count }, (__, index) => `a_${index + 1}.jpg`),
    'clip.mp4',
    'frame_0.jpeg',
  ];
  const stored: string[] = [];
  for (const [index, name] of files.entries()) {
    answers[`PUT storage/temp/${name}`] = async () => {
      if (index < 2 || Date.now() - begun > silence * 1000) return void stored.push(name);
      await new Promise((resolve) => setTimeout(resolve, 60_000));
      return noAnswer();
    };
  }
  let submitted = 0;
  answers[`POST ${draft}/d1/submit`] = () => {
    submitted = Date.now();
    return { id: 'l1' };
  };
  await run(UploadAssetActions.assetStandBy(Array(count).fill(photos[0]), video), ...submit);
  while (!submitted) await run();
  expect(stored).toHaveLength(arrived);
  expect(Math.round((submitted - begun) / 1000)).toBe(seconds);
});

it.each([
  ['the first', 'a_1.jpg', 'b_2.jpg'],
  ['the last', 'b_2.jpg', 'a_1.jpg'],
])('lists an item with all that gets through, though %s photo never does', async (_, lost, arrived) => {
  let isFirst = true;
  const { run, calls, bodies, flashed } = await startSelling({
    [`PUT storage/temp/${lost}`]: refusal(503),
    'PUT storage/temp/clip.mp4': () => {
      if (!isFirst) return undefined;
      isFirst = false;
      return refusal(503);
    },
  });
  await run(UploadAssetActions.assetStandBy(photos, video), ...submit);
  for (let seconds = 5; seconds < 30; seconds += 5) await run();
  expect(bodies[`POST ${draft}/d1/temp-photos`]).toEqual([expect.stringContaining(arrived)]);
  expect(calls).toEqual(expect.arrayContaining([`POST ${draft}/d1/temp-video`, `POST ${draft}/d1/submit`]));
  expect(flashed()).toEqual(['warning: media_incomplete']);
});

it.each([
  ['all photos', ['shop/1.jpg', 'shop/2.jpg'], []],
  ['a part of the photos', ['shop/1.jpg'], ['warning: media_incomplete']],
])('counts what a server that breaks down has stored: %s', async (_, images, messages) => {
  const { run, calls, flashed } = await startSelling({
    [`POST ${draft}/d1/temp-photos`]: refusal(500),
    [`GET ${draft}/d1`]: { images },
  });
  await run(...submit);
  expect(calls).toContain(`POST ${draft}/d1/submit`);
  expect(flashed()).toEqual(messages);
});

const size = { ...colour, attributeId: 'size', attributeValueId: 'large' };

it.each([
  ['all answers', [colour, size], true],
  ['a part of the answers', [colour], false],
])('submits an item only with %s to what its category asks', async (_, attribute, isSubmitted) => {
  const { run, calls, read } = await startSelling({
    [`POST ${draft}/d1/attribute/multiple`]: refusal(500),
    [`GET ${draft}/d1`]: { attribute },
  });
  await run(SpecsActions.selectAttribute(size, 'size', 2), ...submit);
  expect(calls.includes(`POST ${draft}/d1/submit`)).toBe(isSubmitted);
  expect(read(shippingOptionsStateSelector).failedTrigger).toBe(!isSubmitted);
});

it('names a brand that the marketplace does not know, once the draft is there', async () => {
  const { run, bodies } = await startSelling();
  await run(SpecsActions.otherBrandSelected(), SpecsActions.addGeneric('Grandmother'), ...submit);
  expect(bodies[`POST ${draft}`]).not.toHaveProperty('brandId');
  expect(bodies[`POST ${draft}`]).not.toHaveProperty('genericBrandName');
  expect(bodies[`PATCH ${draft}/d1`]).toMatchObject({ genericBrandName: 'Grandmother' });
});

it('ends when the seller signs out, and leaves nothing behind', async () => {
  const creation = later<unknown>();
  const { run, calls, read } = await startSelling({ [`POST ${draft}`]: creation.wait });
  await run(...submit);
  await run(RootScreenActions.deactivateSignout());
  creation.answer({ id: 'd1' });
  await run();
  expect(calls.filter((call) => call.includes('/draft'))).toEqual([`POST ${draft}`]);
  expect(read(shippingOptionsStateSelector)).toMatchObject({ pickupAddress: null, successModalBool: false });
  expect(read(uploadSellItemsStateSelector)).toMatchObject({ images: null, draftId: null });
});

it.each([
  ['its name', 'Red lamp'],
  ['no name', ''],
])('goes on with the draft whose creation got no answer, by %s', async (_, name) => {
  const description = 'It stood on my desk.';
  const { run, calls } = await startSelling({
    [`POST ${draft}`]: noAnswer,
    // Another draft has changed since. Names come in the language that is asked for.
    [`GET ${draft}`]: ({ query }: { query: URLSearchParams }) => [
      { id: 'd2', title: 'Chair', categoryId: 'chairs' },
      { id: 'd1', title: query.get('lang') === 'en' ? name : 'Lampe', description, categoryId: 'lamps' },
    ],
  });
  await i18n.changeLanguage('ar');
  onTestFinished(() => i18n.changeLanguage('en'));
  await run(ItemNameActions.addItemInfo({ itemName: name, description }), ...submit);
  expect(calls).toContain(`POST ${draft}/d1/submit`);
});

it.each([
  ['photos', { images: ['shop/other_1.jpg'] }],
  ['a video', { video: 'shop/other.mp4' }],
  // Its photos never arrived.
  ['a text of its own', { description: 'The cable is missing.' }],
])('never puts an item into an older draft of the same name, which has %s', async (_, older) => {
  const description = 'It stood on my desk for years.';
  const { run, calls } = await startSelling({
    [`POST ${draft}`]: noAnswer,
    [`GET ${draft}`]: [{ id: 'd1', title: 'Red lamp', categoryId: 'lamps', description, ...older }],
  });
  await run(...submit);
  expect(calls.filter((call) => call.includes('d1'))).toEqual([]);
});
