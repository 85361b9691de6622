import { expect, it } from 'vitest';
import type { AppliedFilter, ProductRecord } from '#/core/records';
import { startApp } from '#/testing/app';
import { refusal } from '#/testing/server';
import { brandProductsRootSelector } from './brand-products-selectors';
import { BrandProductsActions as Actions, brandProductsReducer } from './brand-products-slice';

const filter: AppliedFilter = {
  order: 'price_LH',
  inStock: true,
  categories: [],
  brands: [],
  itemConditions: [],
};
const products = (count: number, from = 0) =>
  Array.from({ length: count }, (_, index) => ({ id: `p${from + index}` }) as ProductRecord);

/** A brand of 13 products and a tag of 3, in Kuwait. `queries` holds what the brand's pages were asked with. */
async function start() {
  const queries: Record<string, string>[] = [];
  const app = await startApp({
    answers: {
      'GET api/Products/brands/b/products': ({ query }) => {
        queries.push(Object.fromEntries(query));
        const { offset } = JSON.parse(query.get('filter') ?? '');
        return products(Math.min(10, Math.max(0, 13 - offset)), offset);
      },
      'GET api/Products/tags/t/products': products(3),
      'POST api/Users/u/product/p1/add-favourite': refusal(500, 'Full'),
    },
    slices: { brandProducts: brandProductsReducer },
    user: { id: 'u' },
    country: 'KW',
  });
  return {
    ...app,
    queries,
    list: () => app.read(brandProductsRootSelector),
    /** Each action waits for the answer to the one before. */
    async dispatch(...actions: { type: string }[]) {
      for (const action of actions) await app.dispatch(action);
    },
  };
}
const next = Actions.paginatedBrandProductRequest('b');
const paged = (offset: number) => ({
  filter: `{"order":"modifiedOn DESC","limit":10,"offset":${offset}}`,
  lang: 'en',
  country: 'KW',
});

it('loads a brand in pages of ten, the latest first', async () => {
  const { dispatch, list, queries } = await start();
  await dispatch(Actions.brandProductRequest('b'), next, next);
  expect(queries).toEqual([paged(0), paged(10), paged(20)]);
  expect(list()).toMatchObject({ lastPageReach: true, paginationLoader: false, isLoading: false });
  expect(list().productList).toHaveLength(13);
});

it('carries a filter through its next pages, until a refresh', async () => {
  const { dispatch, list, queries } = await start();
  await dispatch(Actions.brandProductFilterRequest('b', filter), next);
  const narrowed = { order: 'price_LH', inStock: 'true' };
  expect(queries).toEqual([
    { ...paged(0), ...narrowed },
    { ...paged(10), ...narrowed },
  ]);
  await dispatch(Actions.brandProductRequestRefresh('b'), next);
  expect(queries.slice(2)).toEqual([paged(0), paged(10)]);
  expect(list()).toMatchObject({ queryParams: null, refreshLoader: false });
});

it('has all products of a tag at once', async () => {
  const { dispatch, list, calls } = await start();
  const before = calls.length;
  await dispatch(Actions.tagProductRequest('t'), Actions.paginatedBrandProductRequest());
  expect(list().productList).toHaveLength(3);
  expect(list()).toMatchObject({ lastPageReach: true, paginationLoader: false });
  expect(calls.slice(before)).toEqual(['GET api/Products/tags/t/products']);
});

it('keeps a mark that the marketplace refuses, and its reason', async () => {
  const { dispatch, list } = await start();
  await dispatch(Actions.brandProductRequest('b'), Actions.brandToggleFavouriteRequest('u', 'p1', false, 1));
  expect(
    list()
      .productList.map(({ wishlist }) => Boolean(wishlist?.length))
      .indexOf(true),
  ).toBe(1);
  expect(list().errorMessage).toBe('Full');
});
