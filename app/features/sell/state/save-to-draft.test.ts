import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type { AnyAction } from '#/core/base/reducer';
import { navigateToPreviousStack } from '#/core/navigation/navigation-service';
import type { DraftBodyRecord } from '#/core/records';
import { refusal } from '#/testing/server';
import { seller, startSelling } from '#/testing/selling';
import conditionStateSelector from './condition-selectors';
import { ConditionActions } from './condition-slice';
import itemNameStateSelector from './item-name-selectors';
import { ItemNameActions } from './item-name-slice';
import itemSpecsStateSelector from './item-specs-selectors';
import { SpecsActions } from './item-specs-slice';
import shippingOptionsStateSelector from './shipping-options-selectors';
import { ShippingOptionsActions } from './shipping-options-slice';

const front = vi.hoisted(() => ({ name: '', key: '' }));
vi.mock('#/core/navigation/navigation-service', () => ({
  navigateToPreviousStack: vi.fn(),
  navigationRef: { isReady: () => true, getRootState: () => ({ index: 0, routes: [front] }) },
}));
beforeEach(() => void Object.assign(front, { key: 'step' }));
afterEach(() => void vi.clearAllMocks());

const draft = 'api/Sellers/s1/draft';
type Sheet = (state: never) => { isLoading: boolean; successModalBool: boolean };
const exits: [string, AnyAction, Sheet][] = [
  ['brand', SpecsActions.exitItemSpecs(), itemSpecsStateSelector],
  ['condition', ConditionActions.exitItemCondition(), conditionStateSelector],
  ['item', ItemNameActions.exitItemInfo(), itemNameStateSelector],
  ['shipping', ShippingOptionsActions.exitShippingOptions(40), shippingOptionsStateSelector],
];

describe.each(exits)('leaving the %s step with a draft', (_, exit, sheet) => {
  it('saves what was answered, and closes the flow', async () => {
    const { run, calls, read, flashed } = await startSelling();
    await run(exit);
    expect(calls[0]).toBe(`POST ${draft}`);
    expect(calls).toContain(`POST ${draft}/d1/temp-photos`);
    expect(calls).toContain(`POST ${draft}/d1/attribute/multiple`);
    expect(read(sheet)).toMatchObject({ isLoading: false, successModalBool: false });
    expect(navigateToPreviousStack).toHaveBeenCalledOnce();
    expect(flashed()).toEqual([]);
  });

  it('stays with every answer when no draft could be created', async () => {
    const { run, calls, read, flashed } = await startSelling({
      [`POST ${draft}`]: refusal(422, 'Too many drafts'),
    });
    const before = Object.entries(read(sheet)).filter(([field]) => field !== 'isDraft');
    await run(exit);
    expect(calls).toEqual([`POST ${draft}`]);
    expect(Object.entries(read(sheet))).toEqual(expect.arrayContaining(before));
    expect(navigateToPreviousStack).not.toHaveBeenCalled();
    expect(flashed()).toEqual(['danger: Too many drafts']);
  });
});

it('tells of a part that did not arrive, and saves the others', async () => {
  const { run, calls, flashed } = await startSelling({ [`POST ${draft}/d1/temp-photos`]: refusal(500) });
  await run(ConditionActions.exitItemCondition());
  expect(calls.filter((call) => call === `PATCH ${draft}/d1`)).toHaveLength(3);
  expect(navigateToPreviousStack).toHaveBeenCalledOnce();
  expect(flashed()).toEqual(['warning: draft_incomplete']);
});

it('gives the draft the price that the seller sees, whatever an earlier submission asked', async () => {
  const sent: DraftBodyRecord[] = [];
  const note = ({ body }: { body: unknown }) => void sent.push(body as DraftBodyRecord);
  const answers = {
    [`POST ${draft}`]: ({ body }: { body: unknown }) => {
      note({ body });
      return { id: 'd1' };
    },
    [`PATCH ${draft}/d1`]: note,
  };
  const { run } = await startSelling(answers, { ...seller, currency: 'SAR' });
  await run(ShippingOptionsActions.salePrice(15), ShippingOptionsActions.exitShippingOptions(40));
  const stored = Object.assign({}, ...sent);
  expect(sent.every(({ price = 40 }) => price === 40)).toBe(true);
  expect(stored).toMatchObject({ price: 40, currency: 'KWD' });
});

it('leaves the seller alone who has gone elsewhere meanwhile', async () => {
  const { run, read } = await startSelling({
    [`POST ${draft}`]: () => {
      front.key = 'another';
      return { id: 'd1' };
    },
  });
  await run(ConditionActions.exitItemCondition());
  expect(navigateToPreviousStack).not.toHaveBeenCalled();
  expect(read(conditionStateSelector)).toMatchObject({ selectedCondition: { id: 'good' } });
});
