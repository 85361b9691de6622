import { expect, it } from 'vitest';
import type { SpecAttributeRecord } from '#/core/records';
import { startApp } from '#/testing/app';
import { later, refusal, settled } from '#/testing/server';
import itemSpecsStateSelector from './item-specs-selectors';
import { SpecsActions, specsReducer } from './item-specs-slice';
import { CategorySelectActions, sellSelectCategoryReducer } from './sell-select-category-slice';

const slices = { itemSpecs: specsReducer, sellSelectCategory: sellSelectCategoryReducer };
const attributesOf = (brand: string) => `GET api/products/category/lamps/brand/${brand}/attributes`;
const [slow, quick] = ['slow', 'quick'].map((id) => ({ id, name: id }));
const size = [{ id: 'size' }] as SpecAttributeRecord[];

it.each([
  ['a category without brands', []],
  ['brands that do not come', refusal(500)],
])('offers every brand for %s', async (_, answer) => {
  const { dispatch, read } = await startApp({
    slices,
    answers: { 'GET api/Products/categories/lamps/brands': answer, 'GET api/products/brands': [quick] },
  });
  await dispatch(CategorySelectActions.selectCategory('lamps'), SpecsActions.requestBrandSpecs());
  expect(read(itemSpecsStateSelector)).toMatchObject({
    brands: [quick],
    isLoading: false,
    viewAllPressed: false,
  });
});

it('asks for the attributes of the brand that was picked last, and waits for them', async () => {
  const [late, last] = [later<unknown>(), later<unknown>()];
  const { dispatch, read } = await startApp({
    slices,
    answers: {
      [attributesOf('slow')]: late.wait,
      'GET api/products/categories/lamps/attributes': last.wait,
    },
  });
  await dispatch(CategorySelectActions.selectCategory('lamps'), SpecsActions.brandSelected(slow));
  await dispatch(SpecsActions.otherBrandSelected());
  late.answer([{ id: 'of the first brand' }]);
  await settled();
  expect(read(itemSpecsStateSelector)).toMatchObject({ specs: [], attributesLoading: true });
  last.answer(size);
  await settled();
  expect(read(itemSpecsStateSelector)).toMatchObject({ specs: size, attributesLoading: false });
});

it('asks for nothing more once the category has changed', async () => {
  const late = later<unknown>();
  const { dispatch, read } = await startApp({ slices, answers: { [attributesOf('slow')]: late.wait } });
  await dispatch(CategorySelectActions.selectCategory('lamps'), SpecsActions.brandSelected(slow));
  await dispatch(CategorySelectActions.selectCategory('vases'));
  late.answer(size);
  await settled();
  expect(read(itemSpecsStateSelector)).toMatchObject({
    specs: [],
    selectedBrand: null,
    attributesLoading: false,
  });
});

it('tells that a draft is saved only once it is, though brands arrive meanwhile', async () => {
  const brands = later<unknown>();
  const { dispatch, read } = await startApp({ slices, answers: { 'GET api/products/brands': brands.wait } });
  await dispatch(SpecsActions.requestAllBrandSpecs(), SpecsActions.showSuccessModal());
  brands.answer([quick]);
  await settled();
  expect(read(itemSpecsStateSelector)).toMatchObject({ brands: [quick], isLoading: true });
  await dispatch(SpecsActions.hideSuccessModal());
  expect(read(itemSpecsStateSelector)).toMatchObject({ isLoading: false, successModalBool: true });
});
