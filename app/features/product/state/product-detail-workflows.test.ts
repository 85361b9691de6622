import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { flashMessages } from '#/core/flash-messages';
import type { ProductRecord } from '#/core/records';
import { createStore } from '#/core/store/store';
import { later, refusal, settled, startServer, type Answer } from '#/testing/server';
import { productDetailRootSelector } from './product-detail-selectors';
import { ProductDetailActions as Actions } from './product-detail-slice';

const product = (id: string) => ({ id, title: id }) as ProductRecord;
const sellersItems = 'GET api/Products/seller/s1/products';
const report = Actions.reportProductRequest('u1', 'a', 'Other', '', []);
const offline = () => Promise.reject(new TypeError('offline'));

function start(answers: Record<string, Answer>) {
  const server = startServer(answers);
  const { store } = createStore();
  return {
    ...server,
    page: () => productDetailRootSelector(store.getState() as never),
    async dispatch(...actions: { type: string }[]) {
      actions.forEach((action) => store.dispatch(action));
      await settled();
    },
  };
}

beforeEach(() => localStorage.clear());
afterEach(() => vi.unstubAllGlobals());

describe('a product page', () => {
  it('gets its product, in the language of the app', async () => {
    const ask = vi.fn<(request: { query: URLSearchParams }) => unknown>(() => product('a'));
    const { dispatch, page } = start({ 'GET api/Products/a': ask });
    await dispatch(Actions.productDetailListRequest('a'));
    expect(page()).toMatchObject({ isLoading: false, productDetailStack: [product('a')] });
    expect(ask.mock.calls[0][0].query.toString()).toBe('lang=en');
  });

  it.each([
    ['an unknown product', refusal(404, 'No such row'), 'product_details_not_found'],
    ['a refusal', refusal(500, 'Closed for repairs'), 'Closed for repairs'],
    ['no connection', offline, null],
    ['an answer of another shape', ['?'], null],
  ])('pushes nothing after %s', async (_, answer, message) => {
    const { dispatch, page } = start({ 'GET api/Products/a': answer });
    await dispatch(Actions.productDetailListRequest('a'));
    expect(page()).toMatchObject({ isLoading: false, message, productDetailStack: [] });
  });

  it.each([
    ['was left', Actions.productDetailListCancel(), ['a']],
    ['lies under another one', Actions.productDetailLocalPush(product('c')), ['a', 'c']],
  ])('that %s gets no product any more', async (_, action, ids) => {
    const late = later<ProductRecord>();
    const { dispatch, page } = start({ 'GET api/Products/b': late.wait });
    await dispatch(Actions.productDetailLocalPush(product('a')), Actions.productDetailListRequest('b'));
    await dispatch(action);
    late.answer(product('b'));
    await settled();
    expect(page().isLoading).toBe(false);
    expect(page().productDetailStack.map(({ id }) => id)).toEqual(ids);
  });
});

describe('the strips', () => {
  it('hold the first items beside the one on the page', async () => {
    const ask = vi.fn<(request: { query: URLSearchParams }) => unknown>(() => [product('a'), product('b')]);
    const { dispatch, page } = start({
      [sellersItems]: ask,
      'GET api/Products/a/related-products': [product('c')],
    });
    await dispatch(
      Actions.productDetailLocalPush(product('a')),
      Actions.productBySellerRequest('s1'),
      Actions.relatedProductRequest('a'),
    );
    expect(page()).toMatchObject({
      isLoadingTwo: false,
      sellerProductList: [product('b')],
      relatedProductList: [product('c')],
    });
    expect(ask.mock.calls[0][0].query.get('filter')).toBe('{"limit":6,"offset":0}');
  });

  it('never show on another page than the one that asked for them', async () => {
    const late = later<ProductRecord[]>();
    const { dispatch, page } = start({ [sellersItems]: late.wait });
    await dispatch(Actions.productDetailLocalPush(product('a')), Actions.productBySellerRequest('s1'));
    await dispatch(Actions.productDetailsPop(), Actions.productDetailLocalPush(product('x')));
    late.answer([product('b')]);
    await settled();
    expect(page()).toMatchObject({ isLoadingTwo: false, sellerProductList: [] });
  });

  it('end their loader without a word when they fail', async () => {
    const { dispatch, page } = start({ [sellersItems]: refusal(500, 'No') });
    await dispatch(Actions.productBySellerRequest('s1'));
    expect(page()).toMatchObject({ isLoadingTwo: false, errorMessage: 'No', message: null });
  });

  it('end no other loader than their own', async () => {
    const late = later<Response>();
    const { dispatch, page } = start({
      [sellersItems]: late.wait,
      'GET api/Products/b': () => new Promise(() => {}),
    });
    await dispatch(Actions.productBySellerRequest('s1'), Actions.productDetailListRequest('b'));
    late.answer(refusal(500, 'No'));
    await settled();
    expect(page()).toMatchObject({ isLoadingTwo: false, isLoading: true });
  });
});

describe('a report', () => {
  const path = 'POST api/Users/u1/product/a/report';

  it('goes out without a comment and attachments, too', async () => {
    const { dispatch, page, bodies } = start({ [path]: undefined });
    await dispatch(report);
    expect([...(bodies[path] as FormData)]).toEqual([]);
    expect(page()).toMatchObject({
      isLoading: false,
      message: 'you_have_reported_the_product',
      messageType: 'Success',
    });
  });

  it('tells why it was refused, and that it was lost', async () => {
    const server = start({ [path]: refusal(422, 'Reported already') });
    await server.dispatch(report);
    expect(server.page()).toMatchObject({ isLoading: false, message: 'Reported already', messageType: null });

    server.answers[path] = offline;
    await server.dispatch(report);
    expect(server.page()).toMatchObject({ isLoading: false, message: null });
    expect(flashMessages.all()).toMatchObject([{ type: 'danger', message: 'connect_to_the_internet' }]);
  });
});
