import { beforeEach, describe, expect, it, vi } from 'vitest';
import { flashMessages } from '#/core/flash-messages';
import type { OrderRecord, OrderStatus } from '#/core/records';
import { keepPdf } from '#/platform/documents';
import { startApp } from '#/testing/app';
import { later, refusal, settled, type Answer } from '#/testing/server';
import { myItemsRootSelector, selectedOrder } from './my-items-selectors';
import { MyItemsActions, myItemsReducer } from './my-items-slice';
import { mySoldItemsStateSelector } from './my-items-sold-selectors';
import { MyItemsSoldActions, myItemsSoldReducer } from './my-items-sold-slice';
import { orderDetailsStateSelector } from './order-details-selectors';
import { OrderDetailsActions, orderDetailsReducer } from './order-details-slice';

vi.mock('#/platform/documents', () => ({ keepPdf: vi.fn() }));
const front = vi.hoisted(() => ({ key: '' }));
vi.mock('#/core/navigation/navigation-service', () => ({
  navigationRef: {
    isReady: () => true,
    getCurrentRoute: () => ({ ...front }),
    getRootState: () => undefined,
  },
}));

const order = (id: string, status: OrderStatus = 'paid') =>
  ({ id, orderNumber: `#${id}`, status, price: 5, productDetails: { title: 'Lamp 1/2' } }) as OrderRecord;
const orders = 'api/Sellers/s1/orders';
const slot = { value: '9 am to 12 pm', displayName: 'Morning' };

async function start(answers: Record<string, Answer>, user: object = { id: 'u1', seller: { id: 's1' } }) {
  const app = await startApp({
    user: user as { id: string },
    answers,
    slices: { myItems: myItemsReducer, mySoldItems: myItemsSoldReducer, orderDetails: orderDetailsReducer },
  });
  await app.dispatch(MyItemsActions.selectOrder(order('o1')));
  return {
    ...app,
    shown: () => app.read(selectedOrder),
    detail: () => app.read(orderDetailsStateSelector),
    missing: () => app.read(myItemsRootSelector).missing,
  };
}

const flashed = () => flashMessages.all().map(({ type, message }) => `${type}: ${message}`);

beforeEach(() => {
  vi.clearAllMocks();
  front.key = 'order';
  flashMessages.all().forEach(({ id }) => flashMessages.remove(id));
});

describe('an answer to an order', () => {
  const accepted = order('o1', 'accepted');
  const willing = {
    [`GET ${orders}/o1`]: accepted,
    [`GET ${orders}`]: [accepted],
    ...Object.fromEntries(
      ['accept', 'reject', 'packed'].map((step) => [`POST ${orders}/o1/${step}`, undefined]),
    ),
  };

  it.each([
    [OrderDetailsActions.orderAccept('o1'), 'accept', undefined],
    [OrderDetailsActions.orderReject('o1'), 'reject', { reason: 'Item unavailable' }],
    [
      OrderDetailsActions.orderPacked('o1'),
      'packed',
      { pickupSlot: [{ time: slot.value, displayName: slot.displayName }] },
    ],
  ])('%o shows on the page and in the list', async (action, step, body) => {
    const languages: (string | null)[] = [];
    const inLanguage =
      (answer: object) =>
      ({ query }: { query: URLSearchParams }) => {
        languages.push(query.get('lang'));
        return answer;
      };
    const app = await start({
      ...willing,
      [`GET ${orders}/o1`]: inLanguage(accepted),
      [`GET ${orders}`]: inLanguage([accepted]),
    });
    await app.dispatch(
      OrderDetailsActions.orderRejectReason('Item unavailable'),
      OrderDetailsActions.orderPickupTimeSelected(slot, 'o1'),
      action,
    );
    expect(app.bodies[`POST ${orders}/o1/${step}`]).toEqual(body);
    expect(app.shown()).toEqual(accepted);
    expect(app.read(mySoldItemsStateSelector).orders).toEqual([accepted]);
    expect(app.detail()).toMatchObject({ orderActionLoader: false, pickedUpTimeSelected: null });
    expect(languages).toEqual(['en', 'en']);
    expect(flashed()).toEqual([]);
  });

  it('that the marketplace refuses leaves the order as it was, with its buttons', async () => {
    const app = await start({ ...willing, [`POST ${orders}/o1/accept`]: refusal(422, 'Too late') });
    await app.dispatch(OrderDetailsActions.orderAccept('o1'));
    expect(app.shown()).toEqual(order('o1'));
    expect(app.detail().orderActionLoader).toBe(false);
    expect(flashed()).toEqual(['danger: Too late']);
  });

  it.each([
    ['has arrived all the same', accepted, []],
    ['hasn’t arrived', order('o1'), ['danger: error']],
    ['may have arrived', refusal(502), ['warning: We couldn’t confirm your answer to order ##o1']],
  ])('that gets no clear reply is looked after: it %s', async (_, now, messages) => {
    const app = await start({
      ...willing,
      [`POST ${orders}/o1/accept`]: refusal(500),
      [`GET ${orders}/o1`]: now,
      [`GET ${orders}`]: later().wait,
    });
    await app.dispatch(OrderDetailsActions.orderAccept('o1'));
    expect(app.shown()?.status).toBe(now === accepted ? 'accepted' : 'paid');
    expect(flashed()).toEqual(messages);
  });

  it('says so if the order can’t be shown as it is now', async () => {
    const app = await start({ ...willing, [`GET ${orders}/o1`]: refusal(500) });
    await app.dispatch(OrderDetailsActions.orderAccept('o1'));
    expect(flashed()).toEqual([expect.stringMatching(/^warning: .+ order ##o1 reached /)]);
  });

  it('lets the seller go on while the list still loads', async () => {
    const late = later<OrderRecord[]>();
    const [packed, other] = [order('o1', 'packed'), order('o2')];
    const app = await start({ ...willing, [`GET ${orders}`]: late.wait });
    const rows = () => app.read(mySoldItemsStateSelector).orders;
    await app.dispatch(MyItemsSoldActions.fetchAllOrdersSuccess([other, order('o1')]));
    await app.dispatch(OrderDetailsActions.orderAccept('o1'));
    // Its row would otherwise open the order as it was, to be accepted once more.
    expect(rows()).toEqual([other, accepted]);
    await app.dispatch(OrderDetailsActions.orderPickupTimeSelected(slot, 'o1'));
    expect(app.detail()).toMatchObject({ orderActionLoader: false, pickedUpTimeSelected: slot });

    Object.assign(app.answers, { [`GET ${orders}/o1`]: packed, [`GET ${orders}`]: [packed, other] });
    await app.dispatch(OrderDetailsActions.orderPacked('o1'));
    late.answer([accepted]);
    await settled();
    expect(rows()).toEqual([packed, other]);
  });

  it('is no reason to end the loading of a list that the seller has pulled since', async () => {
    const [late, pulled] = [later<OrderRecord[]>(), later<OrderRecord[]>()];
    const app = await start({ ...willing, [`GET ${orders}`]: late.wait });
    await app.dispatch(OrderDetailsActions.orderAccept('o1'));
    app.answers[`GET ${orders}`] = pulled.wait;
    await app.dispatch(MyItemsSoldActions.ordersRefresh());
    late.answer([accepted]);
    await settled();
    expect(app.read(mySoldItemsStateSelector).orderRefreshLoading).toBe(true);
    pulled.answer([order('o3'), accepted]);
    await settled();
    expect(app.read(mySoldItemsStateSelector).orders).toHaveLength(2);
  });

  it('never replaces the order that the seller has opened since', async () => {
    const late = later<OrderRecord>();
    const app = await start({ ...willing, [`GET ${orders}/o1`]: late.wait });
    await app.dispatch(OrderDetailsActions.orderAccept('o1'));
    await app.dispatch(MyItemsActions.selectOrder(order('o2')));
    late.answer(accepted);
    await settled();
    expect(app.shown()).toEqual(order('o2'));
  });

  it('blocks no button of another order, and is told with the name of its own', async () => {
    const [late, other] = [later(), later()];
    const app = await start({
      [`POST ${orders}/o1/accept`]: late.wait,
      [`POST ${orders}/o2/accept`]: other.wait,
    });
    await app.dispatch(OrderDetailsActions.orderAccept('o1'), MyItemsActions.selectOrder(order('o2')));
    expect(app.detail().orderActionLoader).toBe(false);
    await app.dispatch(OrderDetailsActions.orderAccept('o2'));
    expect(app.detail().orderActionLoader).toBe(true);

    late.answer(refusal(422, 'The buyer has cancelled'));
    await settled();
    expect(app.detail().orderActionLoader).toBe(true);
    expect(flashMessages.all()).toMatchObject([
      {
        message: 'There was a problem with “Lamp 1/2 ##o1”.',
        description: 'The buyer has cancelled',
      },
    ]);
    other.answer(refusal(422, 'Too late'));
    await settled();
    expect(app.detail().orderActionLoader).toBe(false);
    expect(flashed()[1]).toBe('danger: Too late');
  });

  it('takes the pickup time that was chosen for that order', async () => {
    const late = later();
    const app = await start({ [`POST ${orders}/o1/packed`]: late.wait });
    await app.dispatch(
      OrderDetailsActions.orderPickupTimeSelected(slot, 'o1'),
      OrderDetailsActions.orderPacked('o1'),
      MyItemsActions.selectOrder(order('o2')),
    );
    expect(app.detail().pickedUpTimeSelected).toBeNull();
    await app.dispatch(OrderDetailsActions.orderPickupTimeSelected(slot, 'o2'));
    late.answer(refusal(422));
    await settled();
    expect(app.detail().pickedUpTimeSelected).toEqual(slot);
  });

  it('is not sent by somebody who no longer sells, and blocks no button', async () => {
    const app = await start(willing, { id: 'u1' });
    await app.dispatch(OrderDetailsActions.orderAccept('o1'));
    expect(app.calls.filter((call) => call.startsWith('POST api/Sellers'))).toEqual([]);
    expect(app.detail().orderActionLoader).toBe(false);
  });
});

describe('an order that a link names', () => {
  it('is the seller’s own by that number, or none', async () => {
    const filters: unknown[] = [];
    const app = await start({
      [`GET ${orders}`]: ({ query }: { query: URLSearchParams }) => {
        const filter = JSON.parse(query.get('filter') ?? '');
        filters.push(filter);
        return filter.where.orderNumber === '#o7' ? [order('o7')] : [];
      },
    });
    await app.dispatch(MyItemsSoldActions.fetchOneOrder('#o7'));
    expect(app.shown()).toEqual(order('o7'));
    await app.dispatch(MyItemsSoldActions.fetchOneOrder('#o8'));
    expect(app.shown()).toBeNull();
    expect(app.missing()).toEqual({ id: '#o8', isUnknown: true });
    expect(filters).toEqual([{ where: { orderNumber: '#o7' } }, { where: { orderNumber: '#o8' } }]);
  });

  it('can be asked for again after a failure, of which nobody hears who has left', async () => {
    const late = later<Response>();
    const app = await start({ [`GET ${orders}`]: refusal(500, 'Down') });
    await app.dispatch(MyItemsSoldActions.fetchOneOrder('#o7'));
    expect(app.missing()).toEqual({ id: '#o7', isUnknown: false });
    app.answers[`GET ${orders}`] = late.wait;
    await app.dispatch(MyItemsSoldActions.fetchOneOrder('#o7'));
    // The screen above, which another link has opened, is left: that isn't this one.
    await app.dispatch(MyItemsActions.stopFetching('#o8'), MyItemsActions.stopFetching('#o7'));
    late.answer(refusal(500));
    await settled();
    expect(app.missing()).toBeNull();
  });
});

describe('the papers of an order', () => {
  const label = `GET ${orders}/o1/download-shipping-label`;
  const pdf = (status: number) => new Response('%PDF-1.4 and so on', { status });

  it('are kept under a name that stays in its folder', async () => {
    const app = await start({ [label]: pdf(200) });
    await app.dispatch(OrderDetailsActions.sellerNoteDownload('o1', 'label'));
    expect(keepPdf).toHaveBeenCalledWith(expect.anything(), 'label_Lamp 1_2.pdf');
    expect(app.detail()).toMatchObject({ downloadLoader: false, message: null });
  });

  it.each([refusal(404, 'No label'), pdf(202), new Response('<html>')])(
    'are not kept if something else came (%#)',
    async (answer) => {
      const app = await start({ [label]: answer });
      await app.dispatch(OrderDetailsActions.sellerNoteDownload('o1', 'label'));
      expect(keepPdf).not.toHaveBeenCalled();
      expect(app.detail()).toMatchObject({
        downloadLoader: false,
        message: 'lable_unavailable_download',
        messageType: 'Error',
      });
    },
  );

  it('are not missed on the page of another order', async () => {
    const late = later();
    const app = await start({ [label]: late.wait });
    await app.dispatch(OrderDetailsActions.sellerNoteDownload('o1', 'label'));
    await app.dispatch(MyItemsActions.selectOrder(order('o2')));
    late.answer(refusal(404));
    await settled();
    expect(app.detail()).toMatchObject({ downloadLoader: false, message: null });
    expect(flashMessages.all()).toMatchObject([{ description: 'lable_unavailable_download' }]);
  });

  it('are all that the page has messages of', async () => {
    const app = await start({});
    await app.dispatch(OrderDetailsActions.setMessage('Order placed successfully', 'Success'));
    expect(app.detail().message).toBeNull();
  });
});
