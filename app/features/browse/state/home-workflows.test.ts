/*
 * Runs the home workflows in a started app against a scripted server and checks the slice, the
 * calls made and the navigation. Answers are keyed by method and path, so searches that differ in
 * their query share one entry and are told apart inside it. Most tests dispatch one action and
 * read the settled state; where order matters, an answer is held back or replaced between two
 * dispatches.
 */
import { afterEach, expect, it, vi } from 'vitest';
import type { UserProfileRecord } from '#/core/records';
import { startApp } from '#/testing/app';
import { later, refusal, settled, type Answer } from '#/testing/server';
import { homeRootSelector } from './home-selectors';
import { HomeActions } from './home-slice';

/**
 * Vitest moves vi.mock above the imports, so the function it uses has to be created in vi.hoisted
 * to exist by then.
 */
const { navigate } = vi.hoisted(() => ({ navigate: vi.fn() }));
vi.mock('#/core/navigation/navigation-service', () => ({ navigate }));

const settingsCall = 'GET api/Settings/home';
const searchCall = 'GET api/Products/search';
const authenticCall = 'GET api/Products/authentic';
const promotionsCall = 'GET api/Products/promotionalCategory';
const versionCall = 'GET api/Settings/app-version';

const product = { id: 'p1' };
const category = { id: 'c1', name: 'Bags', nameI18n: { ar: 'حقائب' }, childsCount: 2 };
const settings = { banners: [{ id: 'b1' }], categories: [category], brands: [], featuredCategories: [] };
/**
 * The one search answer serves the featured, latest and discounted sections alike.
 */
const feed = { [searchCall]: [product], [authenticCall]: [], [promotionsCall]: [], [settingsCall]: settings };

// The mock is shared, so without this the calls of one test would count in the next.
afterEach(() => void navigate.mockReset());

async function start(
  answers: Record<string, Answer>,
  more: { user?: UserProfileRecord; country?: string } = {},
) {
  const app = await startApp({ answers, ...more });
  return { ...app, home: () => app.read(homeRootSelector) };
}

it('fills each section with its own answer, and ends the loader with the last one', async () => {
  const slow = later<unknown>();
  // Holds back the settings alone, which shows that the other sections don't wait for them and
  // that the loader does.
  const { dispatch, home } = await start({ ...feed, [settingsCall]: slow.wait });
  // Sets homeRefresh and empties the feed; the startup that follows loads it and ends both flags.
  await dispatch(HomeActions.homeRefresh());
  await dispatch(HomeActions.homeScreenStartup());
  expect(home()).toMatchObject({ featuredData: [product], latestData: [product], categoriesData: null });
  expect(home()).toMatchObject({ isBottomLoaderVisible: true, homeRefresh: true });
  slow.answer(settings);
  await settled();
  expect(home()).toMatchObject({ bannerData: settings.banners, categoriesData: settings.categories });
  expect(home()).toMatchObject({ isBottomLoaderVisible: false, homeRefresh: false });
});

it('loads the other sections when some fail, break or send nothing of use', async () => {
  const { dispatch, home } = await start({
    ...feed,
    // The featured search is refused, the discounted one gets an object instead of a list, and the
    // latest one succeeds. That leaves featuredData at its initial [] and discountedData at null.
    [searchCall]: ({ query }) =>
      query.has('featured') ? refusal(500, 'No') : query.has('discounted') ? { not: 'a list' } : [product],
    [settingsCall]: { ...settings, banners: null, brands: [null], featuredCategories: [null] },
  });
  await dispatch(HomeActions.homeScreenStartup());
  expect(home()).toMatchObject({ isBottomLoaderVisible: false, bannerData: [], brandData: [] });
  expect(home()).toMatchObject({ featuredData: [], discountedData: null, latestData: [product] });
});

it('asks for the offers of the chosen country, one more than a strip shows', async () => {
  // push returns the new length, which is at least 1, so the && below goes on to answer with an
  // empty list.
  const asked: string[] = [];
  const { dispatch } = await start(
    { [searchCall]: ({ query }) => asked.push(query.toString()) && [] },
    { country: 'KW' },
  );
  await dispatch(HomeActions.latestRequest());
  // The limit of 8 is for a strip of 7: an eighth product tells that there are more than the strip
  // shows.
  expect(asked).toEqual(['order=latest&limit=8&offset=0&country=KW&lang=en']);
});

it('keeps the featured categories in their order, without products where their search fails', async () => {
  const featuredCategories = [category, { id: 'c2', name: 'Books' }];
  const { dispatch, home } = await start({
    [settingsCall]: { ...settings, featuredCategories },
    // Both strips use the same search call, so the category in the query decides which one fails.
    [searchCall]: ({ query }) => (query.get('categories') === 'c1' ? refusal(500) : [product]),
  });
  await dispatch(HomeActions.homePageSettingRequest());
  // The failed strip keeps its place with null, so the second does not move up. Bags has a
  // childsCount of 2 and Books has none, hence true and false.
  expect(home().featuredProductsUnderCategory).toMatchObject([
    { id: 'c1', categoryHasChild: true, products: null },
    { id: 'c2', categoryHasChild: false, products: [product] },
  ]);
});

it('keeps what shows while the feed is loaded again, and where that fails', async () => {
  const all = { ...settings, featuredCategories: [category] };
  const promotion = `${promotionsCall}/p/products`;
  const answers: Record<string, Answer> = {
    ...feed,
    [settingsCall]: all,
    [promotionsCall]: [{ id: 'p', active: true }],
    [promotion]: [product],
  };
  const { dispatch, home } = await start(answers);
  await dispatch(HomeActions.homeScreenStartup());
  const before = home();
  expect(before.featuredProductsUnderCategory).toMatchObject([{ products: [product] }]);
  expect(before.promotionalCatProducts).toMatchObject([{ products: [product] }]);
  // The settings and the list of promotions still answer; just the products behind them are
  // refused.
  for (const call of [searchCall, authenticCall, promotion]) answers[call] = refusal(503);
  await dispatch(HomeActions.homeScreenStartup());
  // Compares the whole slice, so the flags and errorMessage must be as before too, not just the
  // products.
  expect(home()).toEqual(before);
});

it('shows the active promotions that have products', async () => {
  const products = (id: string) => `${promotionsCall}/${id}/products`;
  const { dispatch, home, calls } = await start({
    [promotionsCall]: [
      { id: 'a', active: false },
      { id: 'b', active: true },
      { id: 'c', active: true },
      { id: 'd', active: true },
    ],
    [products('b')]: [product],
    [products('c')]: [],
  });
  await dispatch(HomeActions.promotionalCategoriesRequest());
  // Of the three active promotions, c has an empty list and d gets no answer from the script, so b
  // alone remains.
  expect(home().promotionalCatProducts).toEqual([{ id: 'b', active: true, products: [product] }]);
  // The inactive a is not in the calls, so its products are never asked for.
  expect(calls).toEqual([promotionsCall, products('b'), products('c'), products('d')]);
});

it('asks nothing that needs a user for a guest', async () => {
  const { dispatch, home, calls } = await start({});
  await dispatch(HomeActions.recommendedRequest());
  await dispatch(HomeActions.homeRatedOrderGetRequest());
  // A guest gets an empty list and not null, so the section counts as loaded, and the loading flag
  // that the request raised is lowered again.
  expect(home()).toMatchObject({ recommendedData: [], unratedOrders: [], isLoading: false });
  expect(calls).toEqual([]);
});

it('takes an order away and closes the sheet once its rating is stored, and not before', async () => {
  const feedback = 'POST api/Users/u1/orders/o1/feedback';
  const { dispatch, home, answers, bodies } = await start(
    { 'GET api/Users/u1/unrate-orders': [{ id: 'o1' }, { id: 'o2' }], [feedback]: refusal(400, 'Too late') },
    { user: { id: 'u1' } },
  );
  const close = vi.fn();
  await dispatch(HomeActions.homeRatedOrderGetRequest());
  await dispatch(HomeActions.homeOrderRequest('o1', 4, 'Kind', close));
  expect(home()).toMatchObject({ ratingErrorMessage: 'Too late', ratingLoading: false });
  // After the refusal both orders are still listed and the sheet has not been closed.
  expect([home().unratedOrders.length, close.mock.calls.length]).toEqual([2, 0]);
  answers[feedback] = { message: 'Thanks' };
  await dispatch(HomeActions.homeOrderRequest('o1', 4, 'Kind', close));
  expect(bodies[feedback]).toEqual({ rating: 4, comment: 'Kind' });
  expect(home().unratedOrders).toEqual([{ id: 'o2' }]);
  expect(close).toHaveBeenCalledOnce();
});

it('opens the list of a linked category or brand with its record, and none for an unknown one', async () => {
  const { dispatch } = await start({
    'GET api/Products/categories/c1': category,
    'GET api/Products/brands/b1': { id: 'b1', name: 'Tamrella' },
  });
  // The server has no answer for c9. It is checked before the known ids, while any call of
  // navigate could come from it alone.
  await dispatch(HomeActions.deepLinkCategory('c9'));
  expect(navigate).not.toHaveBeenCalled();
  await dispatch(HomeActions.deepLinkCategory('c1'));
  await dispatch(HomeActions.deepLinkBrand('b1'));
  // The link carries just an id; the name and the child flag come from the loaded record, where a
  // childsCount of 2 gives true.
  const selectedCategory = { categoryId: 'c1', categoryName: 'Bags', categoryHasChild: true };
  expect(navigate.mock.calls).toMatchObject([
    ['CategoryProducts', { selectedCategory, categoryId: 'c1' }],
    ['BrandProducts', { brandId: 'b1', brandName: 'Tamrella', filter: false }],
  ]);
});

const query = { currentVersion: '2.0.1', os: 'android' };

it('asks once about the installed version, even when the answer repeats the question', async () => {
  // Contains every field of the question, so a workflow that told the two apart by their fields
  // would ask again and again.
  const answer = { ...query, newestVersion: '2.1' };
  const { dispatch, home, calls } = await start({ [versionCall]: answer });
  await dispatch(HomeActions.appVersion(query));
  expect(home().appVersion).toEqual(answer);
  expect(calls).toEqual([versionCall]);
});

it.each([
  ['refused', refusal(500, 'No'), query, 1],
  ['without a version to ask about', {}, { ...query, currentVersion: '' }, 0],
])('keeps the question when it is %s', async (_, answer, asked, count) => {
  // The last column counts the calls: a refused question was sent once, while one with an empty
  // currentVersion is not sent at all. Either way the question stays in the state.
  const { dispatch, home, calls } = await start({ [versionCall]: answer });
  await dispatch(HomeActions.appVersion(asked));
  expect(home().appVersion).toEqual(asked);
  expect(calls).toHaveLength(count);
});
