import { beforeEach, describe, expect, it, vi } from 'vitest';
import { flashMessages } from '#/core/flash-messages';
import { navigateBack } from '#/core/navigation/navigation-service';
import type { SellerItemRecord } from '#/core/records';
import { RootScreenActions } from '#/core/session/root-slice';
import { startApp } from '#/testing/app';
import { later, refusal, settled, type Answer } from '#/testing/server';
import { myItemsRootSelector, myItemsStateSelector } from './my-items-selectors';
import { MyItemsActions, myItemsReducer } from './my-items-slice';
import { myListItemsStateSelector } from './my-list-items-selectors';
import { MyListItemsActions, myItemsListReducer } from './my-list-items-slice';
import { promoteStateSelector } from './promote-selectors';
import { PromotionActions, promoteReducer } from './promote-slice';

const front = vi.hoisted(() => ({ name: '', key: '' }));
vi.mock('#/core/navigation/navigation-service', () => ({
  navigationRef: {
    isReady: () => true,
    getCurrentRoute: () => ({ ...front }),
    getRootState: () => undefined,
  },
  navigateBack: vi.fn(),
}));

const seller = (id: string) => ({ id, seller: { id } });
const item = (id: string, more: Partial<SellerItemRecord> = {}) =>
  ({ id, title: id, ...more }) as SellerItemRecord;
const listings = 'api/Sellers/s1/listings';

async function start(answers: Record<string, Answer> = {}) {
  const app = await startApp({
    answers,
    user: seller('s1'),
    slices: { myItems: myItemsReducer, myListItems: myItemsListReducer, promote: promoteReducer },
  });
  await app.dispatch(
    MyListItemsActions.fetchListedSuccess([item('a'), item('b')]),
    MyItemsActions.selectItem(item('b'), false),
  );
  return {
    ...app,
    state: () => app.read(myItemsStateSelector),
    listed: () => app.read(myListItemsStateSelector).listedItems,
    promotion: () => app.read(promoteStateSelector),
  };
}
const flashed = () => flashMessages.all().map(({ type, message }) => `${type}: ${message}`);
const goTo = (name: string) => Object.assign(front, { name, key: name });

beforeEach(() => {
  vi.clearAllMocks();
  goTo('EditItem');
  flashMessages.all().forEach(({ id }) => flashMessages.remove(id));
});

describe('the count of new orders', () => {
  const call = 'GET api/Sellers/s1/orders-count';
  const countOf = ({ read }: Awaited<ReturnType<typeof start>>) => read(myItemsRootSelector).paidOrderCount;

  it('stays after a failure', async () => {
    const app = await start({
      [call]: ({ query }: { query: URLSearchParams }) => (query.get('status') === 'paid' ? 3 : 0),
    });
    await app.dispatch(MyItemsActions.paidOrderCount());
    expect(countOf(app)).toBe(3);
    app.answers[call] = refusal(500);
    await app.dispatch(MyItemsActions.paidOrderCount());
    expect(countOf(app)).toBe(3);
  });

  it('is never that of another seller', async () => {
    const late = later<number>();
    const app = await start({ [call]: late.wait });
    await app.dispatch(MyItemsActions.paidOrderCount());
    await app.dispatch(RootScreenActions.signIn(seller('s2'), 'other'));
    late.answer(3);
    await settled();
    expect(countOf(app)).toBe(0);
  });
});

describe('taking a listing off sale', () => {
  const call = `POST ${listings}/b/publishing-status`;

  it('says so in the server’s words, and puts the listing to the top', async () => {
    const app = await start({
      [call]: { message: 'Off sale' },
      [`GET ${listings}/b`]: item('b', { sold: true }),
    });
    await app.dispatch(MyItemsActions.changePublishStatus(false));
    expect(flashed()).toEqual(['success: Off sale']);
    expect(app.listed()).toEqual([item('b', { sold: true }), item('a')]);
  });

  it.each([
    [{ [call]: { message: 'Off sale' }, [`GET ${listings}/b`]: refusal(500) }, 'success: Off sale'],
    [{ [call]: refusal(422, 'Not approved') }, 'danger: Not approved'],
  ])('leaves the list alone after a failure (%#)', async (answers, message) => {
    const app = await start(answers);
    await app.dispatch(MyItemsActions.changePublishStatus(false));
    expect(flashed()).toEqual([message]);
    expect(app.listed()).toEqual([item('a'), item('b')]);
  });

  it('shows and tells of each listing, also where the first answer is the last', async () => {
    const late = later();
    const app = await start({
      [`POST ${listings}/a/publishing-status`]: refusal(422, 'Sold'),
      [call]: late.wait,
    });
    const offSale = item('b', { published: false });
    app.answers[`GET ${listings}/b`] = offSale;
    await app.dispatch(
      MyItemsActions.changePublishStatus(false),
      MyItemsActions.selectItem(item('a'), false),
    );
    await app.dispatch(MyItemsActions.changePublishStatus(false));
    late.answer({ message: 'Off sale' });
    await settled();
    expect(app.listed()).toEqual([offSale, item('a')]);
    expect(flashed()).toEqual(['danger: Sold', 'success: Off sale']);
  });
});

describe('submitting changes', () => {
  const call = `POST ${listings}/b/submit-updates`;

  it('closes the page of the listing, if the seller is still there', async () => {
    const late = later<SellerItemRecord>();
    const app = await start({ [call]: item('b') });
    await app.dispatch(MyItemsActions.submitNewEditValues());
    expect(navigateBack).toHaveBeenCalledTimes(1);
    app.answers[call] = late.wait;
    await app.dispatch(MyItemsActions.submitNewEditValues());
    goTo('MyItems');
    late.answer(item('b'));
    await settled();
    expect(navigateBack).toHaveBeenCalledTimes(1);
    expect(app.state().submitUpdatesButtonLoader).toBe(false);
  });

  it('keeps the page with the reason of a refusal', async () => {
    const app = await start({ [call]: refusal(422, 'Add photos') });
    await app.dispatch(MyItemsActions.submitNewEditValues());
    expect(app.state()).toMatchObject({
      submitUpdatesButtonLoader: false,
      submitUpdatesErrorMessage: 'Add photos',
    });
    expect(navigateBack).not.toHaveBeenCalled();
    // The seller has corrected the listing, or opened it again.
    await app.dispatch(MyItemsActions.selectItem(item('b'), false));
    expect(app.state().submitUpdatesErrorMessage).toBeNull();
  });

  it('tells of a refusal that comes after the seller has left, and not on the page of another listing', async () => {
    const late = later();
    const app = await start({ [call]: late.wait });
    await app.dispatch(MyItemsActions.submitNewEditValues());
    goTo('MyItems');
    await app.dispatch(MyItemsActions.selectItem(item('a'), false));
    expect(app.state().submitUpdatesButtonLoader).toBe(false);
    late.answer(refusal(422, 'Add photos'));
    await settled();
    expect(flashMessages.all()).toMatchObject([
      { message: 'There was a problem with “b”.', description: 'Add photos' },
    ]);
    expect(app.state()).toMatchObject({
      submitUpdatesButtonLoader: false,
      submitUpdatesErrorMessage: null,
    });
  });
});

describe('a draft', () => {
  const call = 'POST api/Sellers/s1/draft/d/submit';
  const load = 'GET api/Sellers/s1/draft/d';
  const offline = () => Promise.reject(new Error('Offline'));
  const submit = [MyItemsActions.selectItem(item('d'), true), MyItemsActions.editSubmitDraft()];

  it.each<[string, Record<string, Answer>, unknown, string[]]>([
    ['in the marketplace’s words', { [call]: refusal(422, 'Add photos') }, 'Add photos', []],
    [
      'where it has not arrived',
      { [call]: offline, [load]: item('d') },
      null,
      ['danger: connect_to_the_internet'],
    ],
    [
      'where nobody knows',
      { [call]: offline, [load]: offline },
      expect.stringMatching(/may already be under/),
      [],
    ],
  ])('says why it stays open, %s', async (_, answers, text, messages) => {
    const app = await start(answers);
    await app.dispatch(...submit);
    expect(app.state()).toMatchObject({ submitEditDraftLoader: false, submitUpdatesErrorMessage: text });
    expect(navigateBack).not.toHaveBeenCalled();
    expect(flashed()).toEqual(messages);
  });

  it('is under review if it is gone after a lost answer, at once or at the next try', async () => {
    const answers = { [call]: offline, 'GET api/Sellers/s1/draft': [], [`GET ${listings}`]: [item('new')] };
    const app = await start({ ...answers, [load]: refusal(404) });
    await app.dispatch(...submit);
    expect(navigateBack).toHaveBeenCalledTimes(1);
    expect(app.listed()).toEqual([item('new')]);

    app.answers[load] = offline;
    await app.dispatch(...submit);
    app.answers[call] = refusal(404, 'Draft not found');
    await app.dispatch(...submit);
    expect(navigateBack).toHaveBeenCalledTimes(2);
    expect(flashed()).toEqual([]);
  });
});

it('knows that the changes of a listing are under review, though the answer got lost', async () => {
  const pending = item('b', { updates: { status: 'pending' } });
  const app = await start({
    [`POST ${listings}/b/submit-updates`]: refusal(504),
    [`GET ${listings}/b`]: pending,
  });
  await app.dispatch(MyItemsActions.submitNewEditValues());
  expect(app.listed()[0]).toEqual(pending);
  expect(navigateBack).toHaveBeenCalledTimes(1);
});

describe('changes that are dropped', () => {
  const call = `DELETE ${listings}/b/updates`;
  const changed = item('b', { updates: { status: 'not-submitted' } });

  it('are gone wherever the listing shows, once the marketplace has answered', async () => {
    const late = later<SellerItemRecord>();
    const app = await start({ [call]: late.wait, [`DELETE ${listings}/a/updates`]: item('a') });
    await app.dispatch(MyItemsActions.selectItem(changed, false), MyItemsActions.discardEditChanges());
    // Another listing doesn't make the app forget the first.
    await app.dispatch(MyItemsActions.selectItem(item('a'), false), MyItemsActions.discardEditChanges());
    await app.dispatch(MyItemsActions.selectItem(changed, false));
    expect(app.state().discarding).toEqual(['b']);
    late.answer(item('b'));
    await settled();
    expect(app.state()).toMatchObject({ discarding: [], selectedItem: item('b') });
    expect(app.listed()).toEqual([item('b'), item('a')]);
  });

  it('stay, with a message, if the marketplace keeps them', async () => {
    const app = await start({ [call]: refusal(500, 'Down') });
    await app.dispatch(MyItemsActions.discardEditChanges());
    expect(app.state().discarding).toEqual([]);
    expect(flashed()).toEqual(['danger: Down']);
  });
});

it('lists a draft that the marketplace has taken', async () => {
  const app = await start({
    'POST api/Sellers/s1/draft/d/submit': item('d'),
    'GET api/Sellers/s1/draft': [],
  });
  await app.dispatch(MyItemsActions.selectItem(item('d'), true), MyItemsActions.editSubmitDraft());
  expect(app.listed().map(({ id }) => id)).toEqual(['d', 'a', 'b']);
});

describe('an item that a link names', () => {
  it('becomes the current one, a draft as a draft', async () => {
    const app = await start({ 'GET api/Sellers/s1/draft/d': item('d') });
    await app.dispatch(MyItemsActions.fetchSingleDraft('d'));
    expect(app.state()).toMatchObject({ selectedItem: item('d'), isDraft: true, singleItemLoader: false });
  });

  it.each([
    ['there is none', 404, true],
    ['it only failed to load', 500, false],
  ])('says that %s', async (_, status, isUnknown) => {
    const app = await start({ [`GET ${listings}/x`]: refusal(status) });
    await app.dispatch(MyItemsActions.fetchSingleList('x'));
    expect(app.state()).toMatchObject({ missing: { id: 'x', isUnknown }, singleItemLoader: false });
  });

  it('doesn’t replace another one once its page is closed', async () => {
    const late = later<SellerItemRecord>();
    const app = await start({ [`GET ${listings}/x`]: late.wait });
    await app.dispatch(MyItemsActions.fetchSingleList('x'));
    await app.dispatch(MyItemsActions.stopFetching('x'));
    late.answer(item('x'));
    await settled();
    expect(app.state()).toMatchObject({ selectedItem: item('b'), singleItemLoader: false });
  });
});

it('asks about the item that the seller wanted to delete, whatever they pick meanwhile', async () => {
  const app = await start();
  await app.dispatch(
    MyItemsActions.deleteItemModalShow(item('b')),
    MyItemsActions.selectItem(item('a'), false),
  );
  expect(app.state()).toMatchObject({ deleteAlertSelector: true, itemToDelete: item('b') });
});

describe('a promotion', () => {
  const call = `POST ${listings}/b/promote`;
  const promote = PromotionActions.promoteItem(20, 'mode', '2026-01-01', '2031-01-01');

  it.each([
    ['closes its page a moment after the success', 'PromoteScreen', 1],
    ['closes no other page', 'MyItems', 0],
  ])('%s', async (_, screen, times) => {
    const app = await start({ [call]: item('b', { promotedTill: '2031-01-01' }) });
    goTo('PromoteScreen');
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
    app.store.dispatch(promote);
    await vi.advanceTimersByTimeAsync(0);
    await vi.waitFor(() => expect(app.promotion().promoteSuccessModal).toBe(true));
    expect(app.bodies[call]).toEqual({
      name: 'b',
      startDate: '2026-01-01',
      endDate: '2031-01-01',
      promotionMode: 'mode',
      discountPercentage: 20,
    });
    goTo(screen);
    await vi.advanceTimersByTimeAsync(3000);
    vi.useRealTimers();
    expect(app.promotion().promoteSuccessModal).toBe(false);
    expect(navigateBack).toHaveBeenCalledTimes(times);
    expect(app.listed()[0]).toMatchObject({ id: 'b', promotedTill: '2031-01-01' });
  });

  it('shows nothing of the success of another one, while it is being sent', async () => {
    const app = await start({ [call]: item('b') });
    await app.dispatch(promote);
    expect(app.promotion().promoteSuccessModal).toBe(true);
    app.answers[call] = refusal(422, 'Sold');
    await app.dispatch(promote);
    expect(app.promotion().promoteSuccessModal).toBe(false);
  });

  it('that can’t be ended says why, and frees the list', async () => {
    const app = await start({ [`POST ${listings}/b/cancel-promotion`]: refusal(422, 'Not promoted') });
    await app.dispatch(PromotionActions.cancelPromotion());
    expect(flashed()).toEqual(['danger: Not promoted']);
    expect(app.promotion().promoteItemLoader).toBe(false);
  });
});
