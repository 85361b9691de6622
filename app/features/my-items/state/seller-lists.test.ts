import { beforeEach, describe, expect, it, vi } from 'vitest';
import type { AnyAction } from '#/core/base/reducer';
import { flashMessages } from '#/core/flash-messages';
import { startApp } from '#/testing/app';
import { later, refusal, settled, type Answer } from '#/testing/server';
import { myDraftsRootSelector } from './my-drafts-selectors';
import { draftsList, MyDraftsActions, myDraftsReducer } from './my-drafts-slice';
import { selectedListing } from './my-items-selectors';
import { MyItemsActions, myItemsReducer } from './my-items-slice';
import { mySoldItemsRootSelector } from './my-items-sold-selectors';
import { MyItemsSoldActions, myItemsSoldReducer, soldList } from './my-items-sold-slice';
import { myListItemsRootSelector } from './my-list-items-selectors';
import { listingsList, MyListItemsActions, myItemsListReducer } from './my-list-items-slice';

vi.mock('#/core/navigation/navigation-service', () => ({
  navigationRef: { isReady: () => true, getCurrentRoute: () => ({ name: 'EditItem', key: 'hub' }) },
  navigateBack: vi.fn(),
}));

type App = Awaited<ReturnType<typeof start>>;
const user = { id: 'u1', seller: { id: 's1' } };
const start = (answers: Record<string, Answer>) =>
  startApp({
    user,
    answers,
    slices: {
      myItems: myItemsReducer,
      myListItems: myItemsListReducer,
      myDrafts: myDraftsReducer,
      mySoldItems: myItemsSoldReducer,
    },
  });

const records = (from: number, count: number, prefix = 'r') =>
  Array.from({ length: count }, (_, index) => ({ id: `${prefix}${from + index}` }));
const skipOf = (query: URLSearchParams): number => JSON.parse(query.get('filter') ?? '{}').skip ?? 0;
/** A marketplace with so many records; `asked` lists the offsets of the pages that were asked for. */
function paged(total: number) {
  const asked: number[] = [];
  const answer = ({ query }: { query: URLSearchParams }) => {
    const skip = skipOf(query);
    asked.push(skip);
    return records(skip, Math.max(0, Math.min(10, total - skip)));
  };
  return { asked, answer };
}

beforeEach(() => flashMessages.all().forEach(({ id }) => flashMessages.remove(id)));

interface List {
  path: string;
  view: (app: App) => { items: readonly object[]; isLast: boolean; isLoading: boolean; isPaging: boolean };
  first: () => AnyAction;
  refresh: () => AnyAction;
  next: () => AnyAction;
}
const lists: Record<string, List> = {
  listings: {
    path: 'api/Sellers/s1/listings',
    view: (app) => listingsList.view(app.read(myListItemsRootSelector)),
    first: MyListItemsActions.fetchListedItems,
    refresh: MyListItemsActions.refreshedAllItems,
    next: MyListItemsActions.fetchMoreListItems,
  },
  drafts: {
    path: 'api/Sellers/s1/draft',
    view: (app) => draftsList.view(app.read(myDraftsRootSelector)),
    first: MyDraftsActions.fetchDrafts,
    refresh: MyDraftsActions.draftsRefresh,
    next: MyDraftsActions.fetchMoreDrafts,
  },
  orders: {
    path: 'api/Sellers/s1/orders',
    view: (app) => soldList.view(app.read(mySoldItemsRootSelector)),
    first: MyItemsSoldActions.fetchAllOrders,
    refresh: MyItemsSoldActions.ordersRefresh,
    next: MyItemsSoldActions.fetchMoreOrders,
  },
};

describe.each(Object.entries(lists))('the %s', (_, { path, view, first, refresh, next }) => {
  const call = `GET ${path}`;

  it('come ten at a time, up to an empty page, and from the top after a refresh', async () => {
    const { asked, answer } = paged(12);
    const app = await start({ [call]: answer });
    await app.dispatch(first());
    await app.dispatch(next());
    expect(view(app).items).toHaveLength(12);
    expect(view(app).isLast).toBe(false);
    await app.dispatch(next());
    expect(view(app).isLast).toBe(true);
    await app.dispatch(refresh());
    expect(view(app)).toMatchObject({ isLast: false, items: records(0, 10) });
    await app.dispatch(next());
    expect(asked).toEqual([0, 10, 20, 0, 10]);
  });

  it('ask again for a page that failed', async () => {
    const { asked, answer } = paged(25);
    const app = await start({ [call]: answer });
    await app.dispatch(first());
    app.answers[call] = refusal(500);
    await app.dispatch(next());
    expect(view(app)).toMatchObject({ isPaging: false, isLast: false, items: records(0, 10) });
    app.answers[call] = answer;
    await app.dispatch(next());
    expect(asked).toEqual([0, 10]);
  });

  it('take no page that comes after a refresh', async () => {
    const late = later<object[]>();
    const app = await start({ [call]: paged(20).answer });
    await app.dispatch(first());
    app.answers[call] = late.wait;
    await app.dispatch(next());
    app.answers[call] = () => records(0, 10, 'new');
    await app.dispatch(refresh());
    late.answer(records(10, 10));
    await settled();
    expect(view(app)).toMatchObject({ isPaging: false, items: records(0, 10, 'new') });
  });

  it.each([
    ['a refresh', refresh],
    ['a new visit', first],
  ])('stay as they are when %s fails, and go on behind the last of them', async (__, again) => {
    const { asked, answer } = paged(25);
    const app = await start({ [call]: answer });
    for (const step of [first, next]) await app.dispatch(step());
    app.answers[call] = refusal(500);
    await app.dispatch(again());
    expect(view(app)).toMatchObject({ isLoading: false, isRefreshing: false, items: records(0, 20) });
    app.answers[call] = answer;
    await app.dispatch(next());
    expect(view(app)).toMatchObject({ isPaging: false, isLast: false, items: records(0, 25) });
    expect(asked).toEqual([0, 10, 20]);
  });

  it('are asked for their next page only once the first is there', async () => {
    const late = later<object[]>();
    const app = await start({ [call]: late.wait });
    app.store.dispatch(first());
    await app.dispatch(next());
    late.answer(records(0, 10));
    await settled();
    expect(view(app)).toMatchObject({ isPaging: false, isLast: false, items: records(0, 10) });
    expect(app.calls.filter((asked) => asked === call)).toHaveLength(1);
  });
});

it.each([
  ['listing', lists.listings, MyListItemsActions.deleteListedItem],
  ['draft', lists.drafts, MyDraftsActions.deleteDraftItem],
])('brings a %s back that the marketplace keeps, and says why', async (_, { path, view, first }, remove) => {
  const app = await start({
    [`GET ${path}`]: paged(2).answer,
    [`DELETE ${path}/r0`]: refusal(422, 'Somebody has ordered it'),
    [`DELETE ${path}/r1`]: undefined,
  });
  await app.dispatch(first());
  app.store.dispatch(remove('r0'));
  expect(view(app).items).toEqual(records(1, 1));
  // The next deletion doesn't silence the first.
  await app.dispatch(remove('r1'));
  expect(flashMessages.all()).toMatchObject([{ type: 'danger', message: 'Somebody has ordered it' }]);
  expect(view(app).items).toEqual(records(0, 2));
});

it('goes on behind the first page after a draft was submitted', async () => {
  const { asked, answer } = paged(40);
  const app = await start({
    'GET api/Sellers/s1/draft': answer,
    'POST api/Sellers/s1/draft/r3/submit': { id: 'l1' },
  });
  await app.dispatch(MyDraftsActions.fetchDrafts());
  await app.dispatch(MyDraftsActions.fetchMoreDrafts());
  await app.dispatch(MyDraftsActions.fetchMoreDrafts());
  await app.dispatch(
    MyItemsActions.selectItem({ id: 'r3' } as never, true),
    MyItemsActions.editSubmitDraft(),
  );
  expect(app.read(selectedListing)).toMatchObject({ id: 'r3' });
  await app.dispatch(MyDraftsActions.fetchMoreDrafts());
  expect(asked).toEqual([0, 10, 20, 0, 10]);
});

it('goes on behind the last order after all of them came at once', async () => {
  const { asked, answer } = paged(23);
  const app = await start({ 'GET api/Sellers/s1/orders': answer });
  await app.dispatch(MyItemsSoldActions.fetchAllOrdersSuccess(records(0, 23) as never));
  await app.dispatch(MyItemsSoldActions.fetchMoreOrders());
  expect(asked).toEqual([30]);
  expect(soldList.view(app.read(mySoldItemsRootSelector))).toMatchObject({ isLast: true });
});
