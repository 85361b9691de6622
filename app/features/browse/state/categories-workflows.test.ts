/*
 * Checks the keyword search over the category tree, the loading of that tree and the picker for
 * subcategories. The search is called directly as a pure function. The other tests start an app
 * with faked server answers, dispatch the request actions and read the slices back through their
 * root selectors.
 */
import { describe, expect, it } from 'vitest';
import type { CategoryNodeRecord } from '#/core/records';
import { startApp } from '#/testing/app';
import { refusal, type Answer } from '#/testing/server';
import { categoriesRootSelector } from './categories-selectors';
import { CategoriesActions, categoriesReducer } from './categories-slice';
import { searchCategories } from './category-search';
import { selectCategoryRootSelector } from './select-category-selectors';
import { SelectCategoryActions, selectCategoryReducer } from './select-category-slice';

/**
 * The name doubles as the id, and `hasChilds` follows from the children given, so a fixture can't
 * contradict itself.
 */
const node = (name: string, ...children: CategoryNodeRecord[]): CategoryNodeRecord => ({
  data: { id: name, name },
  hasChilds: children.length > 0,
  children,
});
const tree = [
  node('Home', node('Kitchen', node('Pots'), node('Lamps')), node('Garden', node('Pot plants'))),
  node('Pottery'),
];

async function start(answers: Record<string, Answer>) {
  const app = await startApp({
    answers,
    slices: { categories: categoriesReducer, selectCategory: selectCategoryReducer },
  });
  // The readers are functions because the state has to be read anew after each dispatch.
  return {
    ...app,
    categories: () => app.read(categoriesRootSelector),
    picker: () => app.read(selectCategoryRootSelector),
  };
}

describe('a search among the categories', () => {
  /** What is left, as an outline: "Home(Kitchen(Pots))". */
  const outline = (nodes: CategoryNodeRecord[]): string =>
    nodes.map(({ data, children }) => data.name + (children.length ? `(${outline(children)})` : '')).join();
  // Case is ignored and a match may sit inside a word. "POT" keeps Pots, Pot plants and Pottery,
  // drops Lamps, and keeps Home, Kitchen and Garden as the way there. "kitchen" finds the category
  // by its own name, but neither Pots nor Lamps contains the word, so it is left without children.
  it.each([
    ['', 'Home(Kitchen(Pots,Lamps),Garden(Pot plants)),Pottery'],
    ['POT', 'Home(Kitchen(Pots),Garden(Pot plants)),Pottery'],
    ['amp', 'Home(Kitchen(Lamps))'],
    ['kitchen', 'Home(Kitchen)'],
    ['home', 'Home'],
    ['?', ''],
  ])('finds "%s"', (keyword, expected) => expect(outline(searchCategories(tree, keyword))).toBe(expected));

  it('passes over a category that has no name in this language', () =>
    expect(outline(searchCategories([node(null as never), ...tree], 'home'))).toBe('Home'));
});

it.each([
  ['a refusal', refusal(500)],
  ['an answer that is no tree', { data: [] }],
  ['no answer', () => Promise.reject(new TypeError('Failed to fetch'))],
])('the tree ends its loader after %s, and can be asked for again', async (_, failure) => {
  const { answers, categories, dispatch } = await start({ 'GET api/Products/categories/tree': failure });
  await dispatch(CategoriesActions.categoryTreeRequest());
  expect(categories()).toMatchObject({ isLoading: false, hasFailed: true });
  // The same `answers` object is changed in place, so the second request gets the tree without the
  // app being started again.
  answers['GET api/Products/categories/tree'] = tree;
  await dispatch(CategoriesActions.categoryTreeRequest());
  expect(categories()).toMatchObject({ isLoading: false, hasFailed: false, categoryList: tree });
});

it('the picker never offers the children of another category', async () => {
  // The null among the children stands for a broken record. The expected list below is without it.
  const { dispatch, picker } = await start({
    'GET api/Products/categories/Home/tree': { ...tree[0], children: [null, ...tree[0].children] },
    'GET api/Products/categories/Pottery/tree': refusal(500, 'Too busy'),
  });
  await dispatch(SelectCategoryActions.subCategoryRequest('Home'));
  expect(picker().categoryData).toEqual(tree[0].children);
  await dispatch(SelectCategoryActions.subCategoryRequest('Pottery'));
  // After the refusal the list has to be empty. If Home's children stayed, they would be offered
  // as those of Pottery.
  expect(picker()).toMatchObject({ isLoading: false, errorMessage: 'Too busy', categoryData: [] });
});
