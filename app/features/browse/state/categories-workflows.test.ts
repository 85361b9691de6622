import { afterEach, describe, expect, it, vi } from 'vitest';
import type { CategoryNodeRecord } from '#/core/records';
import { createStore } from '#/core/store/store';
import { refusal, settled, startServer, type Answer } from '#/testing/server';
import { categoriesRootSelector } from './categories-selectors';
import { CategoriesActions, categoriesReducer } from './categories-slice';
import { searchCategories } from './category-search';
import { selectCategoryRootSelector } from './select-category-selectors';
import { SelectCategoryActions, selectCategoryReducer } from './select-category-slice';

afterEach(() => vi.unstubAllGlobals());

const node = (name: string, ...children: CategoryNodeRecord[]): CategoryNodeRecord => ({
  data: { id: name, name },
  hasChilds: children.length > 0,
  children,
});
const tree = [
  node('Home', node('Kitchen', node('Pots'), node('Lamps')), node('Garden', node('Pot plants'))),
  node('Pottery'),
];

function start(answers: Record<string, Answer>) {
  const server = startServer(answers);
  const { store } = createStore();
  store.injectReducer('categories', categoriesReducer);
  store.injectReducer('selectCategory', selectCategoryReducer);
  return {
    ...server,
    categories: () => categoriesRootSelector(store.getState() as never),
    picker: () => selectCategoryRootSelector(store.getState() as never),
    async dispatch(action: { type: string }) {
      store.dispatch(action);
      await settled();
    },
  };
}

describe('a search among the categories', () => {
  /** What is left, as an outline: "Home(Kitchen(Pots))". */
  const outline = (nodes: CategoryNodeRecord[]): string =>
    nodes.map(({ data, children }) => data.name + (children.length ? `(${outline(children)})` : '')).join();
  it.each([
    ['', 'Home(Kitchen(Pots,Lamps),Garden(Pot plants)),Pottery'],
    ['POT', 'Home(Kitchen(Pots),Garden(Pot plants)),Pottery'],
    ['amp', 'Home(Kitchen(Lamps))'],
    ['kitchen', 'Home(Kitchen)'],
    ['home', 'Home'],
    ['?', ''],
  ])('finds "%s"', (keyword, expected) => expect(outline(searchCategories(tree, keyword))).toBe(expected));
});

it.each([
  ['a refusal', refusal(500)],
  ['an answer that is no tree', { data: [] }],
  ['no answer', () => Promise.reject(new TypeError('Failed to fetch'))],
])('the tree ends its loader after %s, and can be asked for again', async (_, failure) => {
  const { answers, categories, dispatch } = start({ 'GET api/Products/categories/tree': failure });
  await dispatch(CategoriesActions.categoryTreeRequest());
  expect(categories()).toMatchObject({ isLoading: false, hasFailed: true });
  answers['GET api/Products/categories/tree'] = tree;
  await dispatch(CategoriesActions.categoryTreeRequest());
  expect(categories()).toMatchObject({ isLoading: false, hasFailed: false, categoryList: tree });
});

it('the picker never offers the children of another category', async () => {
  const { dispatch, picker } = start({
    'GET api/Products/categories/Home/tree': tree[0],
    'GET api/Products/categories/Pottery/tree': refusal(500, 'Too busy'),
  });
  await dispatch(SelectCategoryActions.subCategoryRequest('Home'));
  expect(picker().categoryData).toEqual(tree[0].children);
  await dispatch(SelectCategoryActions.subCategoryRequest('Pottery'));
  expect(picker()).toMatchObject({ isLoading: false, errorMessage: 'Too busy', categoryData: [] });
});
