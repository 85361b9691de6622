import { beforeEach, describe, expect, it, vi } from 'vitest';
import { flashMessages } from '#/core/flash-messages';
import type { OrderRecord, PickedMedia } from '#/core/records';
import { homeRootSelector } from '#/features/browse/state/home-selectors';
import { HomeActions } from '#/features/browse/state/home-slice';
import { keepPdf } from '#/platform/documents';
import { startApp } from '#/testing/app';
import { later, refusal, settled, type Answer } from '#/testing/server';
import { myPurchasesStateSelector } from './my-purchases-selectors';
import { MyPurchasesActions, myPurchasesReducer } from './my-purchases-slice';
import { orderDetailStateSelector } from './order-detail-selectors';
import { OrderDetailActions, orderDetailReducer } from './order-detail-slice';
import { returnRequestStateSelector } from './return-request-selectors';
import { ReturnRequestActions, returnRequestReducer } from './return-request-slice';
import { sellerFeedbackStateSelector } from './seller-feedback-selectors';
import { SellerFeedbackActions, sellerFeedbackReducer } from './seller-feedback-slice';

const front = vi.hoisted(() => ({ name: '', key: '' }));
vi.mock('#/core/navigation/navigation-service', () => ({
  navigationRef: {
    isReady: () => true,
    getCurrentRoute: () => ({ ...front }),
    getRootState: () => undefined,
  },
}));
vi.mock('#/platform/documents', () => ({ keepPdf: vi.fn() }));

const order = (id: string, more: Partial<OrderRecord> = {}) =>
  ({ id, orderNumber: id, status: 'delivered', price: 5, date: '2026-01-05', ...more }) as OrderRecord;
const orders = (from: number, count: number) =>
  Array.from({ length: count }, (_, index) => order(`o${from + index}`));

async function start(answers: Record<string, Answer>) {
  const app = await startApp({
    user: { id: 'u1' },
    country: 'KW',
    answers,
    slices: {
      myPurchases: myPurchasesReducer,
      orderDetail: orderDetailReducer,
      returnRequest: returnRequestReducer,
      sellerFeedback: sellerFeedbackReducer,
    },
  });
  return {
    ...app,
    purchases: () => app.read(myPurchasesStateSelector),
    detail: () => app.read(orderDetailStateSelector),
    returning: () => app.read(returnRequestStateSelector),
    rating: () => app.read(sellerFeedbackStateSelector),
  };
}
const flashes = () => flashMessages.all().map(({ message }) => message);
const goTo = (name: string) => Object.assign(front, { name, key: name });

beforeEach(() => {
  goTo('OrderDetail');
  flashMessages.all().forEach(({ id }) => flashMessages.remove(id));
  vi.mocked(keepPdf).mockReset().mockResolvedValue();
});

describe('the purchases', () => {
  const path = 'GET api/Users/u1/orders';
  const { myPurchasesRequest, myPurchasesPaginatedRequest } = MyPurchasesActions;

  it('come page by page, and ask again for a page that failed', async () => {
    const asked: unknown[] = [];
    let isOnline = true;
    const app = await start({
      [path]: ({ query }: { query: URLSearchParams }) => {
        const { skip, limit } = JSON.parse(query.get('filter') ?? '');
        asked.push([skip, limit, query.get('country')]);
        return isOnline ? orders(skip, Math.max(0, Math.min(limit, 45 - skip))) : refusal(500);
      },
    });
    await app.dispatch(myPurchasesRequest('u1'));
    isOnline = false;
    await app.dispatch(myPurchasesPaginatedRequest('u1'));
    expect(app.purchases()).toMatchObject({ isLoading: false, isLastItem: false });
    isOnline = true;
    for (let page = 0; page < 3; page++) await app.dispatch(myPurchasesPaginatedRequest('u1'));
    expect(asked).toEqual([0, 20, 20, 40, 60].map((skip) => [skip, 20, 'KW']));
    expect(app.purchases().orderData.map(({ id }) => id)).toEqual(orders(0, 45).map(({ id }) => id));
    expect(app.purchases().isLastItem).toBe(true);
  });

  it('drop a page that comes after a reload, and old rows that the reload no longer brings', async () => {
    const late = later<OrderRecord[]>();
    const app = await start({ [path]: orders(0, 20) });
    await app.dispatch(myPurchasesRequest('u1'));
    app.answers[path] = late.wait;
    await app.dispatch(myPurchasesPaginatedRequest('u1'));
    app.answers[path] = [];
    await app.dispatch(myPurchasesRequest('u1'));
    late.answer(orders(20, 20));
    await settled();
    expect(app.purchases()).toMatchObject({ orderData: [], isLoading: false, offset: 0 });
  });
});

describe('an order', () => {
  const { orderDetailRequest, resetOrderDetail, downloadInvoiceRequest } = OrderDetailActions;

  it('never shows in the place of another one', async () => {
    const late = later<OrderRecord>();
    const app = await start({
      'GET api/Users/u1/orders/a': order('a'),
      'GET api/Users/u1/orders/b': late.wait,
    });
    await app.dispatch(orderDetailRequest('a'));
    expect(app.detail().orderData?.id).toBe('a');
    await app.dispatch(orderDetailRequest('b'));
    expect(app.detail()).toMatchObject({ orderId: 'b', orderData: null, isLoading: true });
    await app.dispatch(orderDetailRequest('a'));
    late.answer(order('b'));
    await settled();
    expect(app.detail()).toMatchObject({ orderId: 'a', orderData: { id: 'a' }, isLoading: false });
  });

  it.each([
    ['of somebody else', refusal(403, 'Not yours'), 'Not yours', false],
    ['that the server could not read', refusal(500, 'Broken'), 'Broken', true],
    ['that is no record', [], 'error', true],
  ])('%s leads to a message', async (_, answer, message, hasFailed) => {
    const app = await start({ 'GET api/Users/u1/orders/a': answer });
    await app.dispatch(orderDetailRequest('a'));
    expect(app.detail()).toMatchObject({ orderData: null, isLoading: false, hasFailed });
    expect(flashes()).toEqual([message]);
  });

  it('stays free to be used, without a word, while it is loaded again on a dead line', async () => {
    const path = 'GET api/Users/u1/orders/a';
    const late = later<OrderRecord>();
    const app = await start({ [path]: order('a') });
    await app.dispatch(orderDetailRequest('a'));
    app.answers[path] = late.wait;
    await app.dispatch(orderDetailRequest('a', true));
    expect(app.detail()).toMatchObject({ orderData: { id: 'a' }, isLoading: false });
    app.answers[path] = refusal(503);
    await app.dispatch(orderDetailRequest('a', true));
    expect(app.detail()).toMatchObject({ orderData: { id: 'a' }, isLoading: false });
    expect(flashes()).toEqual([]);
  });

  const invoice = 'GET api/Users/u1/orders/a/download-invoice';
  const pdf = () => new Response('%PDF-1.4 …');

  it('keeps its invoice under a name that stays in the folder', async () => {
    const app = await start({ [invoice]: pdf() });
    await app.dispatch(downloadInvoiceRequest('a', '../../7:1'));
    expect(vi.mocked(keepPdf).mock.calls).toEqual([[expect.any(Uint8Array), 'invoice_.._.._7_1.pdf']]);
    expect(app.detail()).toMatchObject({ isLoading: false, message: null });
  });

  it.each([
    ['a refusal', refusal(404, 'No invoice')],
    ['another status than 200', new Response('%PDF-1.4 half', { status: 206 })],
    ['the page of a hotel', new Response('<html>Log in</html>')],
  ])('keeps nothing of %s, and says so', async (_, answer) => {
    const app = await start({ [invoice]: answer });
    await app.dispatch(downloadInvoiceRequest('a', '7'));
    expect(keepPdf).not.toHaveBeenCalled();
    expect(app.detail()).toMatchObject({
      isLoading: false,
      message: 'invoice_unable_download',
      messageType: 'Error',
    });
  });

  it('says so as well when the device has no room for the invoice', async () => {
    vi.mocked(keepPdf).mockRejectedValue(new Error('No space left'));
    const app = await start({ [invoice]: pdf() });
    await app.dispatch(downloadInvoiceRequest('a', '7'));
    expect(app.detail()).toMatchObject({ isLoading: false, message: 'invoice_unable_download' });
  });

  it('opens no invoice for a buyer who has left it', async () => {
    const late = later<Response>();
    const app = await start({ [invoice]: late.wait });
    await app.dispatch(downloadInvoiceRequest('a', '7'), resetOrderDetail());
    late.answer(pdf());
    await settled();
    expect(keepPdf).not.toHaveBeenCalled();
  });
});

describe('a return', () => {
  const path = 'POST api/Orders/a/return-request';
  const photo = (name: string): PickedMedia => ({ uri: `http://phone/${name}`, type: 'image/jpeg', name });
  const photos = [photo('1.jpg'), photo('2.jpg')];
  const { createReturnRequest, setReason, setComment, setTermConditionAccepted } = ReturnRequestActions;
  const files = { 'GET 1.jpg': 'one', 'GET 2.jpg': 'two', 'GET api/Users/u1/orders/a': order('a') };

  it('is sent with its words and photos, and the order below shows it', async () => {
    const words = 'Torn & dirty، ممزق';
    let sent: unknown[] = [];
    const app = await start({
      ...files,
      [path]: ({ query, body }: { query: URLSearchParams; body: unknown }) => {
        const names = (body as FormData).getAll('file').map((file) => (file as File).name);
        sent = [query.get('reason'), query.get('comment'), names];
        return { id: 'r1', orderId: 'a' };
      },
    });
    await app.dispatch(OrderDetailActions.orderDetailRequest('a'));
    goTo('ReturnRequest');
    await app.dispatch(setReason('Other'), setComment(words), setTermConditionAccepted());
    app.answers['GET api/Users/u1/orders/a'] = order('a', { returns: [{ id: 'r1' }] });
    await app.dispatch(createReturnRequest('a', photos));
    await settled();
    expect(sent).toEqual(['Other', words, ['1.jpg', '2.jpg']]);
    expect(app.returning()).toMatchObject({
      isLoading: false,
      message: 'request_created_successfully',
      messageType: 'Success',
      // They stay for the next return.
      comment: words,
      isTermConditionAccepted: true,
    });
    expect(app.detail().orderData?.returns).toHaveLength(1);
  });

  it('counts as sent when the order has it, though the answer got lost', async () => {
    const lost = () => Promise.reject(new TypeError('The network connection was lost.'));
    const app = await start({ ...files, [path]: lost });
    app.answers['GET api/Users/u1/orders/a'] = order('a', { returns: [{ id: 'r1' }] });
    goTo('ReturnRequest');
    await app.dispatch(createReturnRequest('a', photos));
    await settled();
    expect(app.returning()).toMatchObject({ isLoading: false, message: 'request_created_successfully' });
    expect(flashes()).toEqual([]);
  });

  it('tells a buyer who has left the form at the top of the screen, and leaves another order alone', async () => {
    const late = later<object>();
    const app = await start({ ...files, 'GET api/Users/u1/orders/b': order('b'), [path]: late.wait });
    goTo('ReturnRequest');
    await app.dispatch(createReturnRequest('a', photos));
    goTo('OrderDetail');
    await app.dispatch(OrderDetailActions.orderDetailRequest('b'));
    late.answer({ id: 'r1', orderId: 'a' });
    await settled();
    expect(app.returning()).toMatchObject({ isLoading: false, message: null, messageType: null });
    expect(flashes()).toEqual(['request_created_successfully']);
    expect(app.detail().orderData?.id).toBe('b');
  });

  it.each([
    ['the words of a refusal', refusal(422, 'Too late'), 'Too late', []],
    ['a failure without words at the top of the screen', refusal(500), null, ['error']],
  ])('shows %s', async (_, answer, message, flashed) => {
    const app = await start({ ...files, [path]: answer });
    goTo('ReturnRequest');
    await app.dispatch(createReturnRequest('a', photos));
    await settled();
    expect(app.returning()).toMatchObject({ isLoading: false, message, messageType: null });
    expect(flashes()).toEqual(flashed);
  });
});

describe('the rating of a seller', () => {
  const path = 'POST api/Users/u1/orders/a/feedback';
  const { orderDetailSellerFeedbackRequest, orderFeedbackRequest, setRating, resetRating } =
    SellerFeedbackActions;

  beforeEach(() => goTo('SellerFeedback'));

  it('is sent for its order, and the next one starts with five stars again', async () => {
    const app = await start({
      'GET api/Users/u1/orders': [order('a')],
      'GET api/Users/u1/unrate-orders': [order('a'), order('b')],
      [path]: { message: 'Thanks' },
    });
    await app.dispatch(HomeActions.homeRatedOrderGetRequest());
    await app.dispatch(MyPurchasesActions.myPurchasesRequest('u1'), setRating(2));
    await app.dispatch(orderFeedbackRequest('a'));
    expect(app.bodies[path]).toEqual({ rating: 2, comment: '' });
    expect(app.rating()).toMatchObject({ message: 'Thanks', messageType: 'Success', isLoading: false });
    expect(app.purchases().orderData[0].feedbacks).toHaveLength(1);
    expect(app.read(homeRootSelector).unratedOrders).toMatchObject([{ id: 'b' }]);
    await app.dispatch(resetRating());
    expect(app.rating()).toMatchObject({ rating: 5, comment: '', message: null });
  });

  it('does not thank a buyer who is rating the next seller by now', async () => {
    const late = later<object>();
    const app = await start({ 'GET api/Users/u1/orders': [order('a')], [path]: late.wait });
    await app.dispatch(MyPurchasesActions.myPurchasesRequest('u1'), orderFeedbackRequest('a'), resetRating());
    front.key = 'the next form';
    late.answer({ message: 'Thanks' });
    await settled();
    expect(app.rating().message).toBeNull();
    expect(flashes()).toEqual(['rating_sent']);
    expect(app.purchases().orderData[0].feedbacks).toHaveLength(1);
  });

  it('is not offered for an earlier order when that of a link does not load', async () => {
    const app = await start({ 'GET api/Users/u1/orders/a': order('a') });
    await app.dispatch(orderDetailSellerFeedbackRequest('a'));
    expect(app.rating().orderData?.id).toBe('a');
    await app.dispatch(orderDetailSellerFeedbackRequest('unknown'));
    expect(app.rating()).toMatchObject({ orderData: null, isLoading: false, hasFailed: false });
    expect(flashes()).toEqual(['Not here']);
  });
});

it('sends nothing without a user, and ends the loaders', async () => {
  const app = await startApp({
    slices: { orderDetail: orderDetailReducer, sellerFeedback: sellerFeedbackReducer },
  });
  await app.dispatch(
    OrderDetailActions.orderDetailRequest('a'),
    SellerFeedbackActions.orderDetailSellerFeedbackRequest('a'),
    SellerFeedbackActions.orderFeedbackRequest('a'),
  );
  expect(app.calls.filter((call) => call.includes('orders'))).toEqual([]);
  expect(app.read(orderDetailStateSelector).isLoading).toBe(false);
  expect(app.read(sellerFeedbackStateSelector).isLoading).toBe(false);
});
