/*
 * Runs the category products slice and its workflows against a faked product search. The tests
 * walk down and up through category levels, hold answers back or refuse them, and compare what the
 * screen would show. They guard two rules: a level comes back with its own products and paging,
 * and a late answer never lands on a level it wasn't asked for. The last group opens a category
 * from a link that knows its id alone.
 */
import { describe, expect, it } from 'vitest';
import type { SelectedCategory } from '#/core/records';
import { startApp } from '#/testing/app';
import { later, refusal, settled, type Answer } from '#/testing/server';
import { categoryProductsRootSelector } from './category-products-selectors';
import { CategoryProductsActions as Actions, categoryProductsReducer } from './category-products-slice';

const audio: SelectedCategory = { categoryId: 'audio', categoryName: 'Audio', categoryHasChild: true };
const radios: SelectedCategory = { categoryId: 'radios', categoryName: 'Radios' };
const search = 'GET api/Products/search';

/** A shop that holds this many products of each category; `asked` lists each page it was asked for. */
async function start(counts: Record<string, number>, answers: Record<string, Answer> = {}) {
  const asked: string[] = [];
  const app = await startApp({
    answers: {
      // Serves pages of at most 20. With 45 products, the offsets 0, 20 and 40 bring 20, 20 and 5
      // records, and offset 45 brings an empty page. The ids carry category and position, so a
      // product shows whose list it came from.
      [search]: ({ query }) => {
        const category = query.get('categories') ?? '';
        const offset = Number(query.get('offset'));
        asked.push(`${category} ${offset}`);
        const count = Math.min(20, counts[category] - offset);
        return Array.from({ length: count }, (_, index) => ({ id: `${category} ${offset + index}` }));
      },
      ...answers,
    },
    slices: { categoryProducts: categoryProductsReducer },
  });
  const state = () => app.read(categoryProductsRootSelector);
  return {
    ...app,
    asked,
    state,
    /** The level on screen: its title, how many products it shows, and whose. */
    level() {
      const { categoryDataStack, productList, isLastItem } = state();
      return [categoryDataStack.at(-1)?.categoryName, productList.length, productList[0]?.id, isLastItem];
    },
    // Asks with the stored query of the level on screen, so a first page must have been requested
    // before; until then `query` is null.
    more: () => Actions.paginatedCategoryProductRequest(state().query!),
  };
}
const query = ({ categoryId }: SelectedCategory) => ({ categories: [categoryId] });
/**
 * The order matters: pushing a level clears its query and drops loads under way, so the request
 * for its first page has to come second.
 */
const enter = (category: SelectedCategory) => [
  Actions.pushCategory(category),
  Actions.categoryProductRequest(query(category)),
];

describe('the levels of a category list', () => {
  it('come back as they were left, and go on from there', async () => {
    const { asked, dispatch, level, more } = await start({ audio: 45, radios: 3 });
    await dispatch(...enter(audio));
    await dispatch(more());
    await dispatch(...enter(radios));
    // Radios has 3 products, and the short first page doesn't end its list. The request at offset
    // 3 brings nothing, and that sets the last-item flag.
    await dispatch(more());
    expect(level()).toEqual(['Radios', 3, 'radios 0', true]);

    await dispatch(Actions.pop());
    expect(level()).toEqual(['Audio', 40, 'audio 0', false]);
    await dispatch(more());
    await dispatch(more());
    expect(level()).toEqual(['Audio', 45, 'audio 0', true]);
    expect(asked).toEqual(['audio 0', 'audio 20', 'radios 0', 'radios 3', 'audio 40', 'audio 45']);

    // Leaving Radios cut its entries off the stacks, so entering it again starts a new list whose
    // end is not known, though it was reached before.
    await dispatch(...enter(radios));
    expect(level()).toEqual(['Radios', 3, 'radios 0', false]);
    await dispatch(Actions.pop());
    expect(level()).toEqual(['Audio', 45, 'audio 0', true]);
  });

  // `late` starts the load whose answer is held back, and `next` is what happens before that
  // answer comes.
  type Steps = (more: () => { type: string }) => { type: string }[];
  // What `level()` gives when no level is open: no title, no products, no first id and no last
  // page.
  const closed = [undefined, 0, undefined, false];
  it.each<[string, Steps, { type: string }[], unknown[]]>([
    [
      'a first page whose level was left',
      () => enter(radios),
      [Actions.pop()],
      ['Audio', 20, 'audio 0', false],
    ],
    [
      'a next page over which a level came',
      (more) => [more()],
      enter(radios),
      ['Radios', 3, 'radios 0', false],
    ],
    ['a page of a closed list', (more) => [more()], [Actions.categoryProductReset()], closed],
  ])('drop %s', async (_, late, next, expected) => {
    const { answers, dispatch, level, more, state } = await start({ audio: 45, radios: 3 });
    await dispatch(...enter(audio));
    const shop = answers[search];
    const { answer, wait } = later<object[]>();
    // The held answer applies just to the `late` steps. The normal shop is put back before `next`,
    // so a level opened there gets its products at once.
    answers[search] = wait;
    await dispatch(...late(more));
    answers[search] = shop;
    await dispatch(...next);
    // Were this answer accepted, the product "late" would change the count or the first id
    // compared below.
    answer([{ id: 'late' }]);
    await settled();
    expect(level()).toEqual(expected);
    expect(state().isLoading).toBe(false);
  });

  it('go on from there after a page that failed, where a level was left before it had loaded', async () => {
    const { answers, asked, dispatch, level, more, state } = await start({ audio: 45, radios: 3 });
    await dispatch(...enter(audio));
    const shop = answers[search];
    // This answer is never given, so Radios is left while its first page is still loading.
    answers[search] = later().wait;
    await dispatch(...enter(radios), Actions.pop());
    answers[search] = refusal(500);
    await dispatch(more());
    // The offset must still be 20, the number of Audio products shown. A place left over from
    // Radios, or moved on by the failed page, would make the retry skip or repeat products.
    expect(state()).toMatchObject({ hasFailed: true, offset: 20 });
    answers[search] = shop;
    await dispatch(more());
    expect(asked.at(-1)).toBe('audio 20');
    expect(level()).toEqual(['Audio', 40, 'audio 0', false]);
  });

  it('know which of them has no list yet', async () => {
    const { dispatch, level, state } = await start({ audio: 45, radios: 3 });
    // All four actions go out together, so opening Radios drops Audio's first page before it
    // arrives. Audio's entry is then null, and going back shows an empty list that is not marked
    // as ended.
    await dispatch(...enter(audio), ...enter(radios));
    expect(state().productDataStack).toEqual([null, expect.objectContaining({ length: 3 })]);
    await dispatch(Actions.pop());
    expect(level()).toEqual(['Audio', 0, undefined, false]);
  });

  it('keep their products when a page fails, and end the loader', async () => {
    const { answers, dispatch, level, more, state } = await start({ audio: 45 });
    await dispatch(...enter(audio));
    answers[search] = refusal(500, 'Too busy');
    await dispatch(more());
    // A failed page leaves the 20 products and the offset alone, so the same page can be asked for
    // again.
    expect(level()).toEqual(['Audio', 20, 'audio 0', false]);
    expect(state()).toMatchObject({ isLoading: false, errorMessage: 'Too busy', offset: 20 });
  });
});

describe('a linked category', () => {
  const record = { id: 'audio', name: 'Audio', nameI18n: { en: 'Sound' }, childsCount: 2 };
  it.each([
    ['opens with its name', record, { ...audio, categoryName: 'Sound', categoryNameI18n: { en: 'Sound' } }],
    ['opens nothing when it is unknown', refusal(404), undefined],
    ['opens nothing for an answer that is none', null, undefined],
    ['opens nothing for a record without an id, which would list every product', {}, undefined],
  ])('%s', async (_, answer, category) => {
    // The shop has no count for audio here, so the page length works out as NaN, which
    // `Array.from` treats as zero. Whether the category opens therefore rests on the category
    // answer and not on products.
    const { dispatch, state } = await start({}, { 'GET api/Products/categories/audio': answer });
    await dispatch(Actions.linkedCategoryRequest('audio'));
    expect(state().categoryDataStack).toEqual(category ? [category] : []);
    expect(state().isLoading).toBe(false);
  });

  it('is asked for together with its first page, from which the list goes on', async () => {
    const category = later<object>();
    const { asked, dispatch, level, more } = await start(
      { audio: 45 },
      { 'GET api/Products/categories/audio': category.wait },
    );
    await dispatch(Actions.linkedCategoryRequest('audio'));
    // The search was asked while the category's answer was still held back, which shows that
    // neither request waits for the other.
    expect(asked).toEqual(['audio 0']);
    category.answer(record);
    await settled();
    expect(level()).toEqual(['Sound', 20, 'audio 0', false]);
    // `pushCategory` stored the query along with the 20 products, so the next page starts at 20
    // without the first being requested again.
    await dispatch(more());
    expect(asked).toEqual(['audio 0', 'audio 20']);
    expect(level()).toEqual(['Sound', 40, 'audio 0', false]);
  });
});
