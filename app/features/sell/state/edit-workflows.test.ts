import { afterEach, beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import type { AnyAction } from '#/core/base/reducer';
import { navigateBack, navigateBackTo } from '#/core/navigation/navigation-service';
import type { SellerItemRecord } from '#/core/records';
import { itemSelection, selectedListing } from '#/features/my-items/state/my-items-selectors';
import { MyItemsActions, myItemsReducer } from '#/features/my-items/state/my-items-slice';
import { myListItemsRootSelector } from '#/features/my-items/state/my-list-items-selectors';
import { MyListItemsActions, myItemsListReducer } from '#/features/my-items/state/my-list-items-slice';
import { look } from '#/testing/look';
import { later, refusal, type Answer } from '#/testing/server';
import { colour, home, photos, startSelling, video } from '#/testing/selling';
import conditionStateSelector from './condition-selectors';
import { ConditionActions } from './condition-slice';
import itemNameStateSelector from './item-name-selectors';
import { ItemNameActions } from './item-name-slice';
import itemSpecsStateSelector from './item-specs-selectors';
import { SpecsActions, type ItemSpecs } from './item-specs-slice';
import sellSelectCategoryStateSelector from './sell-select-category-selectors';
import { CategorySelectActions } from './sell-select-category-slice';
import shippingOptionsStateSelector from './shipping-options-selectors';
import { ShippingOptionsActions } from './shipping-options-slice';
import uploadSellItemsStateSelector from './upload-sell-items-selectors';
import { UploadAssetActions } from './upload-sell-items-slice';

const front = vi.hoisted(() => ({ name: '', key: '' }));
vi.mock('#/core/navigation/navigation-service', () => ({
  navigateBack: vi.fn(),
  navigateBackTo: vi.fn(),
  navigationRef: { isReady: () => true, getCurrentRoute: () => front, getRootState: () => undefined },
}));
beforeEach(() => void Object.assign(front, { name: '', key: 'step' }));
afterEach(() => void vi.clearAllMocks());

const draft = 'api/Sellers/s1/draft/d1';
const listing = 'api/Sellers/s1/listings/l1';
const stored = {
  id: 'd1',
  title: 'Old lamp',
  currentStock: 2,
  category: { id: 'lights', name: 'Lights' },
  categoryId: 'lights',
  images: ['shop/x_2.jpg', 'shop/y_5.jpg'],
  attribute: [{ id: 'row', ...colour, name: 'Colour', value: 'Blue' }],
} as SellerItemRecord;

const lost = () => {
  throw new TypeError('Failed to fetch');
};
/** An answer that only comes to the second call. */
function lostFirst(answer: object) {
  let calls = 0;
  return () => (calls++ === 0 ? lost() : answer);
}

/** A seller who is changing a stored item: the draft "d1", or the listing "l1". */
async function startEditing(answers: Record<string, Answer> = {}, more: Partial<SellerItemRecord> = {}) {
  const item = { ...stored, ...more };
  const app = await startSelling({
    [`GET ${draft}`]: { ...item, title: 'New lamp' },
    [`GET ${listing}`]: { ...item, title: 'New lamp' },
    ...answers,
  });
  app.store.injectReducer('myItems', myItemsReducer);
  app.store.dispatch(MyItemsActions.selectItem(item, item.id === 'd1'));
  return { ...app, title: () => (app.read(itemSelection) as SellerItemRecord).title };
}

type Step = (state: never) => Record<string, unknown>;
const written = { itemName: 'New lamp', description: 'It stood on my desk for years.' };
const terms = { quantity: 2, boxAvailable: true, warranty: false, acceptReturns: false, acceptOffers: false };
const used = { id: 'used', name: 'Used', slug: 'good' };
const specs: ItemSpecs = { brandId: 'acme', genericBrandName: null, values: [colour], isNewBrand: true };
const shipping = { boxSizeId: 'large', shippingMethodId: 'van', currency: 'AED' };
const steps: [string, AnyAction, string, Step, loader: string, message: string][] = [
  [
    'condition',
    ConditionActions.editConditionDrafted(used),
    `PATCH ${draft}`,
    conditionStateSelector,
    'editIsLoading',
    'errorMessage',
  ],
  [
    'name',
    ItemNameActions.editItemDrafted(written, terms),
    `PATCH ${draft}`,
    itemNameStateSelector,
    'editLoading',
    'editErrorMessage',
  ],
  [
    'price',
    ShippingOptionsActions.editDraftedPrice(20, shipping),
    `PATCH ${draft}`,
    shippingOptionsStateSelector,
    'editLoading',
    'editErrorMessage',
  ],
  [
    'brand',
    SpecsActions.editDraftItem(specs),
    `PATCH ${draft}`,
    itemSpecsStateSelector,
    'editLoading',
    'editErrorMessage',
  ],
];

describe.each(steps)('changing the %s of a draft', (name, edit, call, step, loader, message) => {
  const leave = name === 'brand' ? navigateBackTo : navigateBack;

  it('shows the new values and leaves the step', async () => {
    const { run, read, title } = await startEditing();
    await run(edit);
    expect(title()).toBe('New lamp');
    expect(leave).toHaveBeenCalledOnce();
    expect(read(step)).toMatchObject({ [loader]: false, [message]: null });
  });

  it('stays with the text of a refusal', async () => {
    const { run, read, title } = await startEditing({ [call]: refusal(422, 'Not like this') });
    await run(edit);
    expect(title()).toBe('Old lamp');
    expect(leave).not.toHaveBeenCalled();
    expect(read(step)).toMatchObject({ [loader]: false, [message]: 'Not like this' });
  });

  it('moves nobody who has gone elsewhere, and gives no other item its values', async () => {
    const app = await startEditing({
      [call]: () => {
        front.key = 'another';
        app.store.dispatch(MyItemsActions.selectItem({ ...stored, id: 'd2', title: 'Vase' }, true));
        return {};
      },
    });
    await app.run(edit);
    expect(app.title()).toBe('Vase');
    expect(leave).not.toHaveBeenCalled();
    expect(app.read(step)).toMatchObject({ [loader]: false });
  });
});

it('shows the changes of a listing in the list as well, from which it is opened again', async () => {
  const { run, read, store } = await startEditing({ [`PATCH ${listing}`]: {} }, { id: 'l1' });
  store.injectReducer('myListItems', myItemsListReducer);
  store.dispatch(MyListItemsActions.fetchListedSuccess([{ ...stored, id: 'l1' }]));
  await run(ConditionActions.editConditionListed(used));
  expect(read(myListItemsRootSelector).listedItems).toMatchObject([{ id: 'l1', title: 'New lamp' }]);
});

it('says so when a saved change could not be loaded again', async () => {
  const { run, read, flashed } = await startEditing({ [`GET ${draft}`]: refusal(500) });
  await run(ConditionActions.editConditionDrafted(used));
  expect(read(conditionStateSelector).editIsLoading).toBe(false);
  expect(flashed()).toEqual(['warning: edit_not_shown']);
});

it('saves a condition though the quantity could not follow', async () => {
  const { run, bodies, title } = await startEditing({ [`POST ${draft}/stock`]: refusal(500) });
  await run(ConditionActions.editConditionDrafted(used));
  expect(bodies[`POST ${draft}/stock`]).toEqual({ stock: 1 });
  expect(title()).toBe('New lamp');
  expect(navigateBack).toHaveBeenCalledOnce();
});

describe('a listing whose page is older than its last sale', () => {
  const stock = `POST ${listing}/stock`;
  /** The page shows one stock, the marketplace has another by now. */
  const startLate = (shown: number, left: Answer) =>
    startEditing(
      { [`PATCH ${listing}`]: {}, [stock]: {}, [`GET ${listing}`]: left },
      { id: 'l1', currentStock: shown },
    );
  const left = (currentStock?: number) => ({ ...stored, id: 'l1', currentStock });

  it.each<[string, number, Answer, object | undefined]>([
    ['stays sold out', 1, left(0), undefined],
    ['stays sold out, though its page showed several', 3, left(0), undefined],
    ['comes down to one piece', 3, left(3), { stock: 1 }],
    ['comes down to one where nobody tells how many there are', 3, refusal(500), { stock: 1 }],
    ['keeps its only piece where nobody tells whether it is sold', 1, refusal(500), undefined],
  ])('%s when it gets a used condition', async (_, shown, answer, sent) => {
    const { run, bodies } = await startLate(shown, answer);
    await run(ConditionActions.editConditionListed(used));
    expect(bodies[stock]).toEqual(sent);
    expect(navigateBack).toHaveBeenCalledOnce();
  });

  it('asks a seller to look again who has counted too late, and then takes their word', async () => {
    const { run, read, bodies } = await startLate(3, left(1));
    const edit = ItemNameActions.editItemListed(written, { ...terms, quantity: 4 });
    await run(edit);
    expect(bodies[stock]).toBeUndefined();
    expect(navigateBack).not.toHaveBeenCalled();
    expect(read(itemNameStateSelector).editErrorMessage).toContain('Left now: 1');
    await run(edit);
    expect(bodies[stock]).toEqual({ stock: 4 });
    expect(navigateBack).toHaveBeenCalledOnce();
  });

  it('is on sale again when its seller says how many there are', async () => {
    const { run, bodies } = await startLate(0, left(0));
    await run(ItemNameActions.editItemListed(written, { ...terms, quantity: 1 }));
    expect(bodies[stock]).toEqual({ stock: 1 });
  });
});

it.each([
  ['gets the pickup address that stands beside its price', undefined, home],
  ['moves to the one that was chosen there', { id: 'office' }, home],
  ['keeps its own, where no other was chosen', home, undefined],
])('a draft %s', async (_, pickupAddress, sent) => {
  const { run, bodies } = await startEditing({}, { pickupAddress });
  await run(ShippingOptionsActions.editDraftedPrice(20, { ...shipping, pickupAddress: home }));
  expect(bodies[`PUT ${draft}/pickupAddress`]).toEqual(sent);
});

it('sends only the texts that the seller has changed: those in the other language would be lost', async () => {
  const arabic = { itemName: 'مصباح', description: 'وقف على مكتبي لسنوات.' };
  const { itemName: title, description } = arabic;
  const { run, bodies } = await startEditing({}, { title, description });
  await run(ItemNameActions.editItemDrafted(arabic, terms));
  const sent = { acceptOffers: false, acceptReturns: false, boxAvailability: true, itemInWarranty: false };
  expect(bodies[`PATCH ${draft}`]).toEqual(sent);
  await run(ItemNameActions.editItemDrafted({ ...arabic, itemName: 'مصباح أحمر' }, terms));
  expect(bodies[`PATCH ${draft}`]).toEqual({ ...sent, title: { en: 'مصباح أحمر', ar: null } });
});

it('gets nothing that was answered for a new item', async () => {
  const { run, bodies, read } = await startEditing();
  const newItem = () => [read(itemNameStateSelector), read(shippingOptionsStateSelector)];
  const before = newItem();
  await run(ItemNameActions.editItemDrafted(written, terms));
  expect(bodies[`PATCH ${draft}`]).toEqual({
    title: { en: 'New lamp', ar: null },
    description: { en: written.description, ar: null },
    acceptOffers: false,
    acceptReturns: false,
    boxAvailability: true,
    itemInWarranty: false,
  });
  await run(ShippingOptionsActions.editDraftedPrice(20, shipping));
  expect(bodies[`PATCH ${draft}`]).toEqual({
    ...shipping,
    price: 20,
    freeShipping: false,
    shippingByVarkoo: true,
  });
  expect(newItem()).toEqual(before);
});

it.each([
  ['', {}],
  [', once the connection is back', { [`GET ${draft}`]: lostFirst({ ...stored, title: 'New lamp' }) }],
])('shows a change that was stored, though its answer got lost%s', async (_, answers) => {
  const { run, read, title } = await startEditing({ [`PATCH ${draft}`]: lost, ...answers });
  await run(ShippingOptionsActions.editDraftedPrice(20, shipping));
  expect(read(shippingOptionsStateSelector).editLoading).toBe(false);
  expect(navigateBack).not.toHaveBeenCalled();
  expect(title()).toBe('New lamp');
});

it('shows what was stored before another part of the change was refused', async () => {
  const { run, read, title } = await startEditing({
    [`PUT ${draft}/pickupAddress`]: refusal(422, 'Too far'),
  });
  await run(ShippingOptionsActions.editDraftedPrice(20, { ...shipping, pickupAddress: home }));
  expect(title()).toBe('New lamp');
  expect(navigateBack).not.toHaveBeenCalled();
  expect(read(shippingOptionsStateSelector).editErrorMessage).toBe('Too far');
});

it('tells of a refused pickup address, which has no place on its page', async () => {
  const { run, read, flashed } = await startEditing({
    [`PUT ${draft}/pickupAddress`]: refusal(422, 'Too far away'),
  });
  await run(
    ShippingOptionsActions.editPickupAddress(home),
    ShippingOptionsActions.editDraftPickupAddress(home),
  );
  expect(flashed()).toEqual(['danger: Too far away']);
  expect(read(shippingOptionsStateSelector)).toMatchObject({ editLoading: false, editAddress: home });
});

describe('another brand', () => {
  const values = `${draft}/attribute`;
  const writes = (calls: string[]) =>
    calls.filter((call) => call.includes('/attribute') && !call.startsWith('GET'));

  it('leaves the values alone when it is refused', async () => {
    const { run, calls } = await startEditing({ [`PATCH ${draft}`]: refusal(422, 'No such brand') });
    await run(SpecsActions.editDraftItem(specs));
    expect(writes(calls)).toEqual([]);
  });

  it('gets its values with the second save after a first that failed half way', async () => {
    const { run, calls, read, answers } = await startEditing({ [`POST ${values}/multiple`]: refusal(500) });
    await run(SpecsActions.editDraftItem(specs));
    expect(navigateBackTo).not.toHaveBeenCalled();
    expect(read(itemSpecsStateSelector).editLoading).toBe(false);

    calls.length = 0;
    answers[`POST ${values}/multiple`] = {};
    await run(SpecsActions.editDraftItem(specs));
    // The colour is gone already, which the marketplace says with a 404.
    expect(writes(calls)).toEqual([`DELETE ${values}/colour`, `POST ${values}/multiple`]);
    expect(navigateBackTo).toHaveBeenCalledWith('EditItem');
  });
});

it('stores the answers that the seller saw, though they go on to another item meanwhile', async () => {
  const other = draft.replace('d1', 'd2');
  const take = (attributeValueId: string) =>
    SpecsActions.editDraftItem({ ...specs, values: [{ ...colour, attributeValueId }] });
  const app = await startEditing(
    {
      [`PATCH ${draft}`]: () => {
        app.store.dispatch(MyItemsActions.selectItem({ ...stored, id: 'd2', attribute: [] }, true));
        app.store.dispatch(take('blue'));
        return {};
      },
      [`PATCH ${other}`]: {},
      [`POST ${other}/attribute/multiple`]: {},
    },
    { attribute: [] },
  );
  await app.run(take('red'));
  for (const [path, value] of [
    [draft, 'red'],
    [other, 'blue'],
  ]) {
    expect(app.bodies[`POST ${path}/attribute/multiple`]).toMatchObject([{ attributeValueId: value }]);
  }
});

it('keeps the loader of a listing while it is saved, though a draft that was saved before arrives', async () => {
  const first = later();
  const { run, read, store } = await startEditing({
    [`PATCH ${draft}`]: first.wait,
    [`PATCH ${listing}`]: later().wait,
  });
  await run(ConditionActions.editConditionDrafted(used));
  store.dispatch(MyItemsActions.selectItem({ ...stored, id: 'l1' }, false));
  await run(ConditionActions.editConditionListed(used));
  first.answer({});
  await run();
  expect(read(conditionStateSelector).editIsLoading).toBe(true);
});

it('ends the loader when a worker breaks', async () => {
  const { run, read } = await startEditing();
  await run(SpecsActions.editDraftItem({ ...specs, isNewBrand: false, values: [undefined as never] }));
  expect(read(itemSpecsStateSelector)).toMatchObject({ editLoading: false, editErrorMessage: 'error' });
});

describe('another category', () => {
  const move = CategorySelectActions.editingDraftCategory({ id: 'vases', name: 'Vases' }, 'd1');
  const deletion = `DELETE ${draft}/attribute/colour`;
  const moved = { ...stored, category: { id: 'vases', name: 'Vases' }, attribute: [] };
  const noBrand = { brandId: null, genericBrandName: '' };
  const isMoving = (read: Awaited<ReturnType<typeof startEditing>>['read']) =>
    read(sellSelectCategoryStateSelector).moving.length > 0;

  it('leads back to the categories when it is refused', async () => {
    const { run, read, calls, flashed } = await startEditing({
      [`PATCH ${draft}`]: refusal(422, 'Not for vases'),
    });
    await run(move);
    expect(flashed()).toEqual(['danger: Not for vases']);
    expect(navigateBackTo).toHaveBeenCalledWith('EditSelectCategoryScreen');
    expect(read(selectedListing)?.category?.id).toBe('lights');
    expect(isMoving(read)).toBe(false);
    expect(calls).toEqual([`PATCH ${draft}`]);
  });

  it('leaves the page of another draft alone when it is refused', async () => {
    const { run, store } = await startEditing({
      [`PATCH ${draft}`]: () => {
        front.key = 'another';
        store.dispatch(MyItemsActions.selectItem({ ...stored, id: 'd2' }, true));
        return refusal(422, 'Not for vases');
      },
    });
    await run(move);
    expect(navigateBackTo).not.toHaveBeenCalled();
  });

  it.each([
    ['', {}, false],
    [', also where the changed draft does not come', { [`GET ${draft}`]: refusal(500) }, false],
    [', also where the answer got lost', {}, true],
  ])('takes the brand and the answers of the old one along%s', async (_, answers, isLost) => {
    const bodies: unknown[] = [];
    const change = ({ body }: { body: unknown }) => (bodies.push(body) === 1 && isLost ? lost() : {});
    const { run, calls, read } = await startEditing(
      { [`PATCH ${draft}`]: change, [`GET ${draft}`]: moved, [deletion]: {}, ...answers },
      { brand: { id: 'acme', name: 'Acme' } },
    );
    await run(move);
    expect(bodies).toEqual([{ categoryId: 'vases' }, noBrand]);
    expect(calls).toContain(deletion);
    expect(read(selectedListing)).toMatchObject({ category: { id: 'vases' }, attribute: [] });
    expect(isMoving(read)).toBe(false);
    expect(navigateBackTo).not.toHaveBeenCalled();
  });

  it.each([
    ['itself', 0],
    ['without the old brand', 1],
  ])('gets through a look at another app: the change %s breaks off', async (_, at) => {
    onTestFinished(() => look('visible'));
    const isAway = () => document.visibilityState === 'hidden';
    const taken: unknown[] = [];
    let changes = 0;
    const { run, flashed } = await startEditing({
      [`PATCH ${draft}`]: ({ body }) => {
        if (changes++ === at) look('hidden');
        return isAway() ? lost() : void taken.push(body);
      },
      [`GET ${draft}`]: () => (isAway() ? lost() : moved),
      [deletion]: () => (isAway() ? lost() : void taken.push('colour')),
    });
    await run(move);
    look('visible');
    await run();
    expect(taken).toEqual([{ categoryId: 'vases' }, noBrand, 'colour']);
    expect(flashed()).toEqual([]);
  });

  it('is sent once the one that was chosen before has been answered', async () => {
    const first = later();
    const { run, read, answers, bodies } = await startEditing({ [`PATCH ${draft}`]: first.wait });
    const lamps = CategorySelectActions.editingDraftCategory({ id: 'lamps', name: 'Lamps' }, 'd1');
    await run(move, lamps);
    expect(bodies[`PATCH ${draft}`]).toEqual({ categoryId: 'vases' });
    expect(isMoving(read)).toBe(true);
    const sent: unknown[] = [];
    answers[`PATCH ${draft}`] = ({ body }: { body: unknown }) => void sent.push(body);
    first.answer({});
    await run();
    expect(sent).toContainEqual({ categoryId: 'lamps' });
    expect(isMoving(read)).toBe(false);
  });
});

describe('new media', () => {
  const takesListing = {
    [`GET ${listing}/pending-update-id`]: { data: { productUpdateId: 'u9' } },
    [`DELETE ${listing}/remove-photo`]: {},
    'PUT storage/temp/a_3.jpg': undefined,
    'PUT storage/temp/b_4.jpg': undefined,
    [`POST ${listing}/temp-photos`]: {},
  };
  const mark = UploadAssetActions.trashBinImages('shop/y_5.jpg');

  it('are numbered on from the photos of the listing that stay', async () => {
    const { run, calls, bodies } = await startEditing(takesListing, { id: 'l1' });
    await run(mark, UploadAssetActions.editListedAsset(photos, undefined, true));
    expect(calls.indexOf(`DELETE ${listing}/remove-photo`)).toBeLessThan(
      calls.indexOf('PUT storage/temp/a_3.jpg'),
    );
    expect(bodies[`POST ${listing}/temp-photos`]).toEqual([
      expect.stringContaining('a_3.jpg'),
      expect.stringContaining('b_4.jpg'),
    ]);
    expect(navigateBack).toHaveBeenCalledOnce();
  });

  const brokenDown = (...arrived: string[]) => ({
    [`POST ${listing}/temp-photos`]: refusal(500),
    [`GET ${listing}`]: { ...stored, id: 'l1', images: ['shop/x_2.jpg', ...arrived] },
  });
  it.each<[string, Record<string, Answer>, string[]]>([
    ['some arrived', { 'PUT storage/temp/b_4.jpg': refusal(400) }, ['warning: media_edit_incomplete']],
    [
      'some were stored before the server broke down',
      brokenDown('shop/a_3.jpg'),
      ['warning: media_edit_incomplete'],
    ],
    ['all of them were', brokenDown('shop/a_3.jpg', 'shop/b_4.jpg'), []],
  ])('tell what is missing, if anything, when %s', async (_, answers, messages) => {
    const { run, flashed } = await startEditing({ ...takesListing, ...answers }, { id: 'l1' });
    await run(mark, UploadAssetActions.editListedAsset(photos, undefined, true));
    expect(navigateBack).toHaveBeenCalledOnce();
    expect(flashed()).toEqual(messages);
  });

  it.each([
    ['stays', 'l1', 'Error in uploading images. Please re-select the images.'],
    ['has gone on to another item', 'l2', 'There was a problem with “Old lamp”.'],
  ])('count as lost when the marketplace never heard of them: its seller %s', async (_, id, message) => {
    const updateId = later();
    const answers = {
      ...takesListing,
      [`GET ${listing}/pending-update-id`]: updateId.wait,
      [`POST ${listing}/temp-photos`]: lost,
    };
    const { run, store, flashed } = await startEditing(answers, { id: 'l1' });
    await run(mark, UploadAssetActions.editListedAsset(photos, undefined, true));
    store.dispatch(MyItemsActions.selectItem({ ...stored, id }, false));
    updateId.answer({});
    // Right after another test's look at another app, the call is made again.
    await vi.waitFor(() => expect(flashed()).toEqual([`danger: ${message}`]), 10_000);
  });

  it('keep the marks of another item, though the removal from this one takes its time', async () => {
    const removal = later();
    const { run, read, store } = await startEditing({ [`DELETE ${draft}/remove-photo`]: removal.wait });
    await run(mark, UploadAssetActions.removeDraftAsset());
    store.dispatch(UploadAssetActions.clearTrashListedAsset());
    store.dispatch(UploadAssetActions.trashBinImages('shop/other_1.jpg'));
    removal.answer({});
    await run();
    expect(read(uploadSellItemsStateSelector).deletedImagesAssets).toEqual(['shop/other_1.jpg']);
  });

  it('count as lost when the marketplace was not told of them', async () => {
    const { run, read } = await startEditing({ [`POST ${draft}/temp-photos`]: refusal(500) });
    await run(UploadAssetActions.editDraftAsset(photos));
    expect(navigateBack).not.toHaveBeenCalled();
    expect(read(uploadSellItemsStateSelector)).toMatchObject({
      editIsLoading: false,
      editErrorMessage: 'Error in uploading images. Please re-select the images.',
    });
  });

  const still = `${draft}/temp-video-thumbnail`;
  const older = `${draft}/remove-video-thumbnail`;
  it.each([
    ['keep the picture of the earlier video, where the new video is lost', 'clip.mp4', []],
    [
      'take that picture away, where only the one of the new video is lost',
      'frame_0.jpeg',
      [`DELETE ${older}`],
    ],
    ['put the picture of the new video in its place', '', [`POST ${still}`]],
  ])('%s', async (_, lostFile, changes) => {
    const { run, calls } = await startEditing(
      { [`PUT storage/temp/${lostFile}`]: refusal(403) },
      { video: 'shop/old.mp4', videoThumbnail: 'shop/old_0.jpeg' },
    );
    await run(UploadAssetActions.editDraftAsset(photos, video));
    expect(calls.filter((call) => call.includes('thumbnail'))).toEqual(changes);
    expect(navigateBack).toHaveBeenCalledOnce();
  });

  it('leave a video that could not be removed its picture', async () => {
    const { run, calls } = await startEditing({ [`DELETE ${draft}/remove-video`]: refusal(500) });
    await run(
      UploadAssetActions.trashBinVideos('shop/old.mp4'),
      UploadAssetActions.editDraftAsset(photos, undefined, true),
    );
    expect(calls).toContain(`DELETE ${draft}/remove-video`);
    expect(calls).not.toContain(`DELETE ${older}`);
  });

  it('save a draft whose photos were lost beside a good video, and say so', async () => {
    const { run, flashed } = await startEditing({ [`POST ${draft}/temp-photos`]: refusal(500) });
    await run(UploadAssetActions.editDraftAsset(photos, video));
    expect(navigateBack).toHaveBeenCalledOnce();
    expect(flashed()).toEqual(['warning: media_edit_incomplete']);
  });
});
