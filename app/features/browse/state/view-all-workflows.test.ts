import { describe, expect, it } from 'vitest';
import type { AppliedFilter } from '#/core/records';
import { startApp } from '#/testing/app';
import { later, refusal, settled, type Answer } from '#/testing/server';
import { viewAllRootSelector } from './view-all-selectors';
import { ViewAllActions as Actions, viewAllList, viewAllOwner, viewAllReducer } from './view-all-slice';

const products = (count: number, from = 0) =>
  Array.from({ length: count }, (_, index) => ({ id: `p${from + index}` }));
const filter: AppliedFilter = {
  minPrice: 50,
  maxPrice: 200,
  categories: [],
  brands: ['b1'],
  itemConditions: [],
};

/** A user in Kuwait, and a marketplace that answers these calls. */
async function start(answers: Record<string, Answer>) {
  const app = await startApp({
    answers,
    slices: { viewAllReducer },
    user: { id: 'u1' },
    country: 'KW',
  });
  return { ...app, list: () => app.read(viewAllRootSelector) };
}

const search = 'GET api/Products/search';
const pagedBy = { filter: '{"order":"modifiedOn DESC","limit":20,"offset":0}', lang: 'en', country: 'KW' };
const searched = { limit: '20', offset: '0', lang: 'en', country: 'KW' };

describe('a list', () => {
  it.each([
    ['latest', 'GET api/Products/latest', pagedBy],
    ['recommended', 'GET api/Users/u1/recomended-products', pagedBy],
    ['sellerProduct', 'GET api/Products/seller/s/products', pagedBy],
    ['relatedProduct', 'GET api/Products/p/related-products', pagedBy],
    ['authentic', 'GET api/Products/authentic', pagedBy],
    ['promotional', 'GET api/Products/promotionalCategory/m/products', pagedBy],
    ['featured', search, { ...searched, featured: 'true' }],
    ['discounted', search, { ...searched, discounted: 'true' }],
    ['category', search, { ...searched, categories: 'c' }],
  ])('of the kind "%s" has a request of its own', async (type, call, query) => {
    const asked: object[] = [];
    const { dispatch, list, calls } = await start({
      [call]: ({ query: given }) => {
        asked.push(Object.fromEntries([...given].map(([name, value]) => [name.replace('[]', ''), value])));
        return products(20);
      },
    });
    await dispatch(Actions.viewAllRequest(type, null, 's', 'p', 'c', 'm'));
    expect(calls.filter((one) => one.includes('roducts'))).toEqual([call]);
    expect(asked).toEqual([query]);
    expect(list()).toMatchObject({ isLoading: false, isLastItem: false, errorMessage: null });
    expect(list().productList).toHaveLength(20);
  });

  it.each([['nonsense'], ['sellerProduct'], ['constructor']])(
    'of the kind "%s" that a link leaves incomplete ends without a request',
    async (type) => {
      const { dispatch, list, calls } = await start({});
      await dispatch(Actions.viewAllRequest(type, null));
      expect(list()).toMatchObject({ isLoading: false, productList: [], errorMessage: null });
      expect(calls.filter((one) => one.includes('roducts'))).toEqual([]);
    },
  );

  it('of the latest products ends with its seventh page', async () => {
    const offsets: number[] = [];
    const { dispatch, list } = await start({
      'GET api/Products/latest': ({ query }) => {
        const { offset } = JSON.parse(query.get('filter') ?? '');
        offsets.push(offset);
        return products(20, offset);
      },
    });
    await dispatch(Actions.viewAllRequest('latest', null));
    while (!list().isLastItem) await dispatch(Actions.viewAllMoreRequest('latest', null));
    expect(offsets).toEqual([0, 20, 40, 60, 80, 100, 120]);
    expect(list().productList).toHaveLength(140);
  });

  it('keeps its filter on the filtered page, the next one and a refresh', async () => {
    const asked: (string | null)[][] = [];
    const { dispatch } = await start({
      [search]: ({ query }) => {
        asked.push(['discounted', 'minPrice', 'maxPrice', 'offset', 'order'].map((name) => query.get(name)));
        return products(20);
      },
    });
    const ordered = { ...filter, order: 'cancelled' };
    await dispatch(Actions.viewAllFilterRequest('discounted', ordered));
    await dispatch(Actions.viewAllMoreRequest('discounted', ordered));
    await dispatch(Actions.viewAllRequestRefresh('discounted', ordered));
    expect(asked).toEqual(['0', '20', '0'].map((offset) => ['true', '50', '200', offset, null]));
  });

  it('asks for a page again that failed, and ends every loader', async () => {
    const { dispatch, list, answers } = await start({ 'GET api/Products/authentic': products(20) });
    const more = Actions.viewAllMoreRequest('authentic', null);
    await dispatch(Actions.viewAllRequest('authentic', null));
    answers['GET api/Products/authentic'] = refusal(500, 'Busy');
    await dispatch(more);
    expect(list()).toMatchObject({ offset: 0, paginationLoader: false, errorMessage: 'Busy' });
    answers['GET api/Products/authentic'] = products(3, 20);
    await dispatch(more);
    expect(list()).toMatchObject({ offset: 20, paginationLoader: false, errorMessage: null });
    answers['GET api/Products/authentic'] = { not: 'a list' };
    await dispatch(Actions.viewAllRequestRefresh('authentic', null));
    expect(list()).toMatchObject({ refreshLoader: false, productList: [] });
  });
});

describe('a page that comes too late', () => {
  it.each([
    ['a refresh', Actions.viewAllRequestRefresh('authentic', null)],
    ['another list', Actions.viewAllRequest('sellerProduct', null, 's')],
    ['a reset', Actions.viewAllReset()],
  ])('is not added after %s', async (_, action) => {
    const page = later<unknown>();
    const { dispatch, list, answers } = await start({
      'GET api/Products/authentic': products(20),
      'GET api/Products/seller/s/products': products(1, 500),
    });
    await dispatch(Actions.viewAllRequest('authentic', null));
    answers['GET api/Products/authentic'] = page.wait;
    await dispatch(Actions.viewAllMoreRequest('authentic', null));
    answers['GET api/Products/authentic'] = products(1, 500);
    await dispatch(action);
    const { productList } = list();
    page.answer(products(20, 20));
    await settled();
    expect(list().productList).toBe(productList);
    expect(productList.length).toBeLessThan(2);
  });
});

it('shows a screen the products of its own list only', async () => {
  const { dispatch, list } = await start({ 'GET api/Products/seller/s/products': products(3) });
  await dispatch(Actions.viewAllRequest('sellerProduct', null, 's'));
  const seen = (sellerId: string) =>
    viewAllList.view(list(), viewAllOwner({ APIType: 'sellerProduct', sellerId })).items;
  expect([seen('s').length, seen('t').length]).toEqual([3, 0]);
});
