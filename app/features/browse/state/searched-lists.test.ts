/*
 * Puts the search result list and the common list through the same tests, since both follow the
 * shared paging rules. A table hides their different action and field names behind request, reset,
 * toggle and read. The tests then check how pages follow one another, what becomes of a late page,
 * and how a favourite is marked while the marketplace refuses it.
 */
import { describe, expect, it } from 'vitest';
import type { StoreState } from '#/core/base/selectors';
import type { ProductSearchQuery } from '#/core/records';
import { startApp } from '#/testing/app';
import { later, refusal, settled, type Answer } from '#/testing/server';
import { commonProductListWithFilterRootSelector } from './common-product-list-selectors';
import {
  CommonProductListWithFilterActions as Common,
  commonProductListWithFilterReducer,
} from './common-product-list-slice';
import { searchResultRootSelector } from './search-result-selectors';
import { SearchResultActions as Result, searchResultReducer } from './search-result-slice';

/**
 * Builds products with consecutive ids: products(7, 20) gives p20 to p26, so pages join without
 * gaps or repeats.
 */
const products = (count: number, from: number) =>
  Array.from({ length: count }, (_, index) => ({ id: `p${from + index}` }));
const call = 'GET api/Products/search';

/** The two lists that any search fills: they page alike, under other names. */
const lists = {
  'the search result': {
    slice: 'searchResult',
    reducer: searchResultReducer,
    request: (query: ProductSearchQuery) => Result.searchResultProductRequest(query),
    reset: () => Result.searchResultReset(),
    toggle: Result.searchResultToggleFavouriteRequest,
    // Renames productData to productList, so that the tests can read both lists in the same way.
    read(state: StoreState) {
      const { productData, ...rest } = searchResultRootSelector(state);
      return { ...rest, productList: productData };
    },
  },
  'the common list': {
    slice: 'commonProductListWithFilter',
    reducer: commonProductListWithFilterReducer,
    request: (query: ProductSearchQuery) => Common.allProductRequest(query),
    reset: () => Common.reset(),
    toggle: Common.commonToggleFavouriteRequest,
    read: commonProductListWithFilterRootSelector,
  },
};

// Each entry becomes a suite of its own: the key is its title, and the value supplies the slice
// and its actions.
describe.each(Object.entries(lists))('%s', (_, { slice, reducer, request, reset, toggle, read }) => {
  async function start(answers: Record<string, Answer>) {
    const app = await startApp({ answers, slices: { [slice]: reducer }, user: { id: 'u' } });
    return { ...app, list: () => read(app.store.getState() as never) };
  }

  it('goes on where it stands until a page is empty, and asks again for one that failed', async () => {
    // Pages are keyed by the offset asked for. 20 products lead to offset 20, 7 more to 27, and
    // the page there is empty.
    const pages: Record<string, unknown> = { 0: products(20, 0), 20: products(7, 20), 27: [] };
    const offsets: (string | null)[] = [];
    let isDown = false;
    const { dispatch, list } = await start({
      [call]: ({ query }) => {
        offsets.push(query.get('offset'));
        return isDown ? refusal(500, 'Busy') : pages[query.get('offset') ?? ''];
      },
    });
    // Takes the offset from the list at every call, as a screen would, so a wrong offset in the
    // state shows up in the requests.
    const next = () => dispatch(request({ keywords: 'a', offset: list().offset }));
    await next();
    isDown = true;
    await next();
    // A failed page ends the loader but leaves the offset at 20, which is why the next request
    // repeats it.
    expect(list()).toMatchObject({ isLoading: false, errorMessage: 'Busy', offset: 20 });
    isDown = false;
    await next();
    // A page of 7 after one of 20 is short but doesn't end the list; an empty page does.
    expect(list().isLastItem).toBe(false);
    await next();
    // 20 appears twice, once for the refused page and once for its repetition.
    expect(offsets).toEqual(['0', '20', '20', '27']);
    expect(list()).toMatchObject({ isLastItem: true, isLoading: false });
    expect(list().productList).toHaveLength(27);
  });

  it('never mixes a late page with what it was asked for since', async () => {
    const late = later<unknown>();
    const { dispatch, list, answers } = await start({ [call]: products(20, 0) });
    await dispatch(request({ offset: 0 }));
    answers[call] = late.wait;
    await dispatch(request({ offset: 20 }));
    answers[call] = products(2, 90);
    // The reset and the new first page are dispatched while the page at offset 20 is still open.
    await dispatch(reset(), request({ offset: 0 }));
    late.answer(products(20, 20));
    await settled();
    // The late page held p20 to p39. None of them may appear, and neither may the products loaded
    // before the reset.
    expect(list().productList.map(({ id }) => id)).toEqual(['p90', 'p91']);
  });

  it('marks a favourite at once, and leaves the mark when the marketplace refuses', async () => {
    const { dispatch, list, calls } = await start({
      [call]: products(2, 0),
      'POST api/Users/u/product/p1/add-favourite': refusal(500, 'No'),
    });
    await dispatch(request({ offset: 0 }));
    // The third argument is the mark as it stands: false asks for add-favourite, true further down
    // for remove-favourite.
    await dispatch(toggle('u', 'p1', false, 1));
    // p1 keeps its mark although the server refused it, and p0 is left without a wishlist. The
    // refusal shows in errorMessage alone.
    expect(list().productList.map(({ wishlist }) => wishlist?.length)).toEqual([undefined, 2]);
    expect(list().errorMessage).toBe('No');
    await dispatch(toggle('u', 'p1', true, 1));
    expect(list().productList[1].wishlist).toEqual([]);
    expect(calls.at(-1)).toBe('POST api/Users/u/product/p1/remove-favourite');
  });
});
