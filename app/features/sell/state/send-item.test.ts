import { afterEach, beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import type { BoxSize } from '#/core/records';
import { look } from '#/testing/look';
import { colour, home, photos, startSelling, willingFor } from '#/testing/selling';
import { later, refusal, type Answer } from '#/testing/server';
import { ConditionActions } from './condition-slice';
import itemNameStateSelector from './item-name-selectors';
import { ItemNameActions } from './item-name-slice';
import { SpecsActions } from './item-specs-slice';
import { CategorySelectActions } from './sell-select-category-slice';
import shippingOptionsStateSelector from './shipping-options-selectors';
import { ShippingOptionsActions } from './shipping-options-slice';
import { UploadAssetActions } from './upload-sell-items-slice';

/** The pages over each other, the selling flow among them. */
const open = vi.hoisted(() => ({ pages: [] as { key: string }[] }));
vi.mock('#/core/navigation/navigation-service', () => ({
  navigateToPreviousStack: () => void open.pages.pop(),
  navigationRef: {
    isReady: () => true,
    getCurrentRoute: () => open.pages.at(-1),
    getRootState: () => ({ key: 'root', index: open.pages.length - 1, routes: open.pages }),
    dispatch: ({ source }: { source: string }) => {
      open.pages = open.pages.filter(({ key }) => key !== source);
    },
  },
}));
beforeEach(() => void (open.pages = [{ key: 'home' }, { key: 'first' }]));
afterEach(() => void vi.clearAllMocks());

const draft = 'api/Sellers/s1/draft';
const vase = { uri: 'http://phone/vase.jpg', type: 'image/jpeg', name: 'vase.jpg' };
const box = { id: 'large' } as BoxSize;

/** What the steps of a new flow do while the first item is on its way. */
const beginAnother = () => {
  open.pages = [{ key: 'home' }, { key: 'second' }];
  return [
    ItemNameActions.clearItemName(),
    ShippingOptionsActions.clearSellingForm(),
    UploadAssetActions.assetStandBy([vase]),
    CategorySelectActions.selectCategory('vases'),
    SpecsActions.otherBrandSelected(),
    ConditionActions.selectCondition({ id: 'poor', name: 'Poor' }),
    ItemNameActions.addItemInfo({ itemName: 'Blue vase', description: 'It has a crack.' }),
    ShippingOptionsActions.shippingType({ id: 'courier', name: 'Courier' }),
    ShippingOptionsActions.pickupAddress(home),
    ShippingOptionsActions.chooseBoxSize(box),
    ShippingOptionsActions.salePrice(7),
  ];
};

/** A marketplace that gives out two drafts, and notes what goes into each. */
function twoDrafts(more: Record<string, Answer> = {}) {
  const ids = ['d1', 'd2'];
  const stored: Record<string, { title?: { en: string } }> = { d1: {}, d2: {} };
  const note = (id: string) => [
    `PATCH ${draft}/${id}`,
    ({ body }: { body: unknown }) => void Object.assign(stored[id], body),
  ];
  const answers: Record<string, Answer> = {
    ...willingFor('d2'),
    'GET vase.jpg': 'bytes',
    'PUT storage/temp/vase_1.jpg': undefined,
    [`POST ${draft}`]: ({ body }: { body: unknown }) => {
      const id = ids.shift()!;
      Object.assign(stored[id], body);
      return { id };
    },
    ...Object.fromEntries(['d1', 'd2'].map(note)),
    ...more,
  };
  return { answers, stored };
}

it.each([
  ['a listing', ShippingOptionsActions.submitSellingForm()],
  ['a draft', ShippingOptionsActions.exitShippingOptions(7)],
  ['a draft of an earlier step', ItemNameActions.exitItemInfo()],
])('keeps an item that is on its way apart from %s that is sent after it', async (_, send) => {
  const slow = later<unknown>();
  const { answers, stored } = twoDrafts({ [`POST ${draft}/d1/attribute/multiple`]: slow.wait });
  const { run, bodies, calls } = await startSelling(answers);
  await run(ShippingOptionsActions.salePrice(90), ShippingOptionsActions.submitSellingForm());
  await run(...beginAnother(), send);
  slow.answer({});
  await run();

  expect(stored.d1).toMatchObject({ title: { en: 'Red lamp' }, categoryId: 'lamps', price: 90 });
  expect(stored.d2).toMatchObject({ title: { en: 'Blue vase' }, categoryId: 'vases', price: 7 });
  expect(calls).toContain(`POST ${draft}/d1/submit`);
  const addresses = (id: string) => bodies[`POST ${draft}/${id}/temp-photos`];
  expect(addresses('d1')).toHaveLength(photos.length);
  expect(addresses('d2')).toEqual([expect.stringContaining('vase_1.jpg')]);
});

const sent = 'success: “Red lamp” will be reviewed and prepared to be listed';
const begin = async (answers: Record<string, Answer> = {}) => {
  const slow = later<unknown>();
  const marketplace = twoDrafts({ [`POST ${draft}/d1/submit`]: slow.wait, ...answers });
  const app = await startSelling(marketplace.answers);
  await app.run(ShippingOptionsActions.submitSellingForm());
  const answer = async (value: unknown) => {
    slow.answer(value);
    await app.run();
  };
  return { ...app, answer };
};

it('leaves the next form alone when an item has arrived', async () => {
  const { run, read, answer, flashed } = await begin();
  await run(...beginAnother());
  const [written, chosen] = [read(itemNameStateSelector), read(shippingOptionsStateSelector)];
  await answer({ id: 'l1' });
  expect(read(itemNameStateSelector)).toEqual(written);
  expect(read(shippingOptionsStateSelector)).toEqual({ ...chosen, isRatePopUpShowing: true });
  expect(open.pages).toEqual([{ key: 'home' }, { key: 'second' }]);
  expect(flashed()).toEqual([sent]);
});

it('closes the flow of an item that has arrived under another page, and says so there', async () => {
  const { answer, flashed } = await begin();
  open.pages.push({ key: 'chat' });
  await answer({ id: 'l1' });
  expect(open.pages).toEqual([{ key: 'home' }, { key: 'chat' }]);
  expect(flashed()).toEqual([sent]);
});

it.each([
  ['keeps the draft of a refused item whose form is gone', ['home'], false],
  [
    'deletes the draft of a refused item that can be sent from its form again',
    ['home', 'first', 'chat'],
    true,
  ],
])('%s', async (_, pages, deletes) => {
  const { answer, calls, flashed } = await begin();
  open.pages = pages.map((key) => ({ key }));
  await answer(refusal(422, 'Too cheap'));
  expect(calls.includes(`DELETE ${draft}/d1`)).toBe(deletes);
  expect(flashed()).toEqual([expect.stringMatching(/^danger: .*“Red lamp”/)]);
  expect(open.pages).toHaveLength(pages.length);
});

it('sends the item of a flow once, however often its seller presses', async () => {
  const { run, answer, calls } = await begin();
  await run(ShippingOptionsActions.submitSellingForm(), ConditionActions.exitItemCondition());
  await answer({ id: 'l1' });
  expect(calls.filter((call) => call === `POST ${draft}`)).toHaveLength(1);
});

const created = {
  id: 'd1',
  title: 'Red lamp',
  description: 'It stood on my desk for years.',
  categoryId: 'lamps',
};
it.each<[string, Record<string, Answer>?]>([
  [`POST ${draft}`],
  [`POST ${draft}`, { [`GET ${draft}`]: [created] }],
  [`POST ${draft}/d1/attribute/multiple`],
  [`POST ${draft}/d1/attribute/multiple`, { [`GET ${draft}/d1`]: { attribute: [colour] } }],
  ['POST identities/'],
  [`POST ${draft}/d1/temp-photos`],
  [`POST ${draft}/d1/temp-photos`, { [`GET ${draft}/d1`]: { images: ['shop/1.jpg', 'shop/2.jpg'] } }],
  [`PATCH ${draft}/d1`],
])(
  'goes on when its seller is back from another app, where %s broke off, and had arrived: %j',
  async (...row) => {
    const [call, arrived] = row;
    onTestFinished(() => look('visible'));
    const app = await startSelling({ [`GET ${draft}`]: [], [`GET ${draft}/d1`]: {}, ...arrived });
    const answer = app.answers[call];
    app.answers[call] = () => {
      app.answers[call] = answer;
      look('hidden');
      throw new Error('The network connection was lost.');
    };
    await app.run(ShippingOptionsActions.submitSellingForm());
    expect(app.calls).not.toContain(`POST ${draft}/d1/submit`);
    look('visible');
    await app.run();
    expect(app.bodies[`POST ${draft}/d1/temp-photos`]).toHaveLength(photos.length);
    expect(app.flashed()).toEqual([]);
    expect(app.calls).toContain(`POST ${draft}/d1/submit`);
    // The marketplace would have it twice.
    if (arrived) expect(app.calls.filter((one) => one === call)).toHaveLength(1);
  },
);

it('sends only those answers again that had not arrived when its seller looked at another app', async () => {
  onTestFinished(() => look('visible'));
  const size = { ...colour, attributeId: 'size', attributeValueId: 'large' };
  const call = `POST ${draft}/d1/attribute/multiple`;
  const app = await startSelling({ [`GET ${draft}/d1`]: { attribute: [colour] } });
  app.answers[call] = () => {
    app.answers[call] = {};
    look('hidden');
    throw new Error('The network connection was lost.');
  };
  await app.run(SpecsActions.selectAttribute(size, 'size', 2), ShippingOptionsActions.submitSellingForm());
  expect(app.bodies[call]).toEqual([colour, null, size]);
  look('visible');
  await app.run();
  expect(app.bodies[call]).toEqual([size]);
  expect(app.calls).toContain(`POST ${draft}/d1/submit`);
});
