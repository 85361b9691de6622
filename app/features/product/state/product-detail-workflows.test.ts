/*
 * Runs the product page's sagas in a started app against a faked server and reads the slice
 * afterwards. Answers are keyed by method and path, and a test that cares about timing holds an
 * answer back, dispatches what happens meanwhile, and only then lets it arrive. The groups follow
 * the three kinds of request: the product itself, the strips beside it, and a report.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { flashMessages } from '#/core/flash-messages';
import type { ProductRecord } from '#/core/records';
import { startApp } from '#/testing/app';
import { later, refusal, settled, type Answer } from '#/testing/server';
import { productDetailRootSelector } from './product-detail-selectors';
import { ProductDetailActions as Actions } from './product-detail-slice';

const product = (id: string) => ({ id, title: id }) as ProductRecord;
const sellersItems = 'GET api/Products/seller/s1/products';
/**
 * Rejects as fetch does when there is no network, so there is no server text to show.
 */
const offline = () => Promise.reject(new TypeError('offline'));

/**
 * The signed-in user "u1" is what puts "u1" into the path of a report. `page` reads the slice anew
 * at each call, so it can be used before and after an answer.
 */
async function start(answers: Record<string, Answer>) {
  const app = await startApp({ answers, user: { id: 'u1' } });
  return { ...app, page: () => app.read(productDetailRootSelector) };
}

// The flash messages outlive the app of one test; left there, they would turn up in the next
// test's list.
afterEach(() => flashMessages.all().forEach(({ id }) => flashMessages.remove(id)));

describe('a product page', () => {
  it('gets its product, in the language of the app', async () => {
    const ask = vi.fn<(request: { query: URLSearchParams }) => unknown>(() => product('a'));
    const { dispatch, page } = await start({ 'GET api/Products/a': ask });
    await dispatch(Actions.productDetailListRequest('a'));
    expect(page()).toMatchObject({ isLoading: false, productDetailStack: [product('a')] });
    expect(ask.mock.calls[0][0].query.toString()).toBe('lang=en');
  });

  // The rows that expect null are failures without a server text, which the reducer stores as
  // null. The last two answers arrive well but carry no id, so they count as failures too.
  it.each([
    ['an unknown product', refusal(404, 'No such row'), 'product_details_not_found'],
    ['a refusal', refusal(500, 'Closed for repairs'), 'Closed for repairs'],
    ['no connection', offline, null],
    ['an answer of another shape', ['?'], null],
    ['a record that is no product', {}, null],
  ])('pushes nothing after %s', async (_, answer, message) => {
    const { dispatch, page } = await start({ 'GET api/Products/a': answer });
    await dispatch(Actions.productDetailListRequest('a'));
    expect(page()).toMatchObject({ isLoading: false, message, productDetailStack: [] });
  });

  it('keeps the text of an error that nobody foresaw, and shows no sheet', async () => {
    const { dispatch, page } = await start({});
    // Turning this id into text throws a SyntaxError that mentions JSON. It is no answer of the
    // server, so it ends in the watcher's `failed`, which sets errorMessage but does not ask for a
    // message.
    const broken = { toString: () => JSON.parse('Broken') };
    await dispatch(Actions.productDetailListRequest(broken as never));
    expect(page()).toMatchObject({ isLoading: false, message: null });
    expect(page().errorMessage).toContain('JSON');
  });

  it.each([
    ['was left', Actions.productDetailListCancel(), ['a']],
    ['lies under another one', Actions.productDetailLocalPush(product('c')), ['a', 'c']],
  ])('that %s gets no product any more', async (_, action, ids) => {
    // The answer for "b" waits until `late.answer` is called, after the action under test has
    // ended the race.
    const late = later<ProductRecord>();
    const { dispatch, page } = await start({ 'GET api/Products/b': late.wait });
    await dispatch(Actions.productDetailLocalPush(product('a')), Actions.productDetailListRequest('b'));
    await dispatch(action);
    late.answer(product('b'));
    await settled();
    expect(page().isLoading).toBe(false);
    // "b" is missing from both stacks although its answer came: whichever action won the race had
    // already stopped loadProduct.
    expect(page().productDetailStack.map(({ id }) => id)).toEqual(ids);
  });

  it('learns that its product was sold, and keeps what it has when it can not ask', async () => {
    const sold = { ...product('a'), sold: true };
    const { dispatch, page, answers } = await start({ 'GET api/Products/a': sold });
    await dispatch(
      Actions.productDetailLocalPush(product('a')),
      Actions.productDetailLocalPush(product('b')),
    );
    await dispatch(Actions.productDetailRefresh('a'));
    // "a" lies under "b" and is still replaced, because a refresh goes by id and not by what is on
    // top.
    expect(page().productDetailStack).toEqual([sold, product('b')]);
    // The fake server looks the entry up at each request, so the next refresh meets the lost
    // connection.
    answers['GET api/Products/a'] = offline;
    await dispatch(Actions.productDetailRefresh('a'));
    expect(page()).toMatchObject({ productDetailStack: [sold, product('b')], message: null });
  });
});

describe('the strips', () => {
  it('hold the first items beside the one on the page', async () => {
    // Of these three entries only "b" is left: the null is no product, and "a" is the one on the
    // page.
    const ask = vi.fn<(request: { query: URLSearchParams }) => unknown>(() => [
      product('a'),
      null,
      product('b'),
    ]);
    const { dispatch, page } = await start({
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
    const { dispatch, page } = await start({ [sellersItems]: late.wait });
    await dispatch(Actions.productDetailLocalPush(product('a')), Actions.productBySellerRequest('s1'));
    // Going back ends the strip's race and resets its loader, so "b" has nowhere to land once "x"
    // is open.
    await dispatch(Actions.productDetailsPop(), Actions.productDetailLocalPush(product('x')));
    late.answer([product('b')]);
    await settled();
    expect(page()).toMatchObject({ isLoadingTwo: false, sellerProductList: [] });
  });

  it('end their loader without a word when they fail', async () => {
    const { dispatch, page } = await start({ [sellersItems]: refusal(500, 'No') });
    await dispatch(Actions.productBySellerRequest('s1'));
    // No page is loading and no message is open, so the failure may go through
    // productDetailRequestFail, here without asking for a message.
    expect(page()).toMatchObject({ isLoadingTwo: false, errorMessage: 'No', message: null });
  });

  // productDetailRequestFail ends both loaders. While another product is awaited, the saga
  // therefore puts an empty strip instead, which touches only isLoadingTwo.
  it('end no other loader than their own', async () => {
    const late = later<Response>();
    const { dispatch, page } = await start({
      [sellersItems]: late.wait,
      'GET api/Products/b': () => new Promise(() => {}),
    });
    // Asking for "b" does not end the strip's race, as only an opened or closed page does; the
    // refusal still reaches loadStrip.
    await dispatch(Actions.productBySellerRequest('s1'), Actions.productDetailListRequest('b'));
    late.answer(refusal(500, 'No'));
    await settled();
    expect(page()).toMatchObject({ isLoadingTwo: false, isLoading: true });
  });
});

describe('a report', () => {
  const path = 'POST api/Users/u1/product/a/report';
  // The same fields as in `report` below; the reducer keeps them as unsentReport when the request
  // is dispatched.
  const written = { userId: 'u1', productId: 'a', reason: 'Other', comment: 'Not new', attachments: [] };
  const report = Actions.reportProductRequest('u1', 'a', 'Other', 'Not new', []);

  it('goes out without a comment and attachments, too', async () => {
    const { dispatch, page, bodies } = await start({ [path]: undefined });
    await dispatch(Actions.reportProductRequest('u1', 'a', 'Other', '', []));
    // An empty comment and an empty list of attachments add no entry to the form.
    expect([...(bodies[path] as FormData)]).toEqual([]);
    expect(page()).toMatchObject({
      isLoading: false,
      message: 'you_have_reported_the_product',
      messageType: 'Success',
    });
  });

  it('tells why it was refused, and that it was lost, and is kept until it is taken', async () => {
    const { dispatch, page, answers } = await start({ [path]: refusal(422, 'Reported already') });
    await dispatch(report);
    expect(page()).toMatchObject({ isLoading: false, message: 'Reported already', messageType: null });
    expect(page().unsentReport).toEqual(written);

    answers[path] = offline;
    await dispatch(report);
    // Without a server text the sheet has no message to show, so the flash message is what tells
    // of the lost connection. The report stays for another try.
    expect(page()).toMatchObject({ isLoading: false, message: null, unsentReport: written });
    expect(flashMessages.all()).toMatchObject([{ type: 'danger', message: 'connect_to_the_internet' }]);

    answers[path] = undefined;
    await dispatch(report);
    expect(page().unsentReport).toBeNull();
  });

  // Both actions clear unsentReport, by which the saga knows that the page of the report is no
  // longer in front. The loader then belongs to whoever set it: going back leaves it off, while
  // the wait for "b", which is never answered, must stay on.
  it.each([
    ['has gone back', Actions.productDetailsPop(), false],
    ['waits for another product', Actions.productDetailListRequest('b'), true],
  ])('is answered by a message to whoever %s', async (_, action, isLoading) => {
    const late = later<Response>();
    const { dispatch, page } = await start({
      [path]: late.wait,
      'GET api/Products/b': () => new Promise(() => {}),
    });
    await dispatch(Actions.productDetailLocalPush(product('a')), report, action);
    late.answer(refusal(422, 'Reported already'));
    await dispatch();
    expect(page()).toMatchObject({ isLoading, message: null });
    expect(flashMessages.all()).toMatchObject([{ type: 'danger', message: 'Reported already' }]);
  });
});
