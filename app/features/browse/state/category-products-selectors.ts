/*
 * Gives screens read access to the category products slice, field by field or combined in the
 * default export. The two stacks hold an entry per level of the way down, while the product list,
 * offset and last-item flag belong to the level on screen.
 */
import { createStructuredSelector } from 'reselect';
import { fieldSelector, sliceSelector } from '#/core/base/selectors';
import { initalState } from './category-products-slice';

export const categoryProductsRootSelector = sliceSelector('categoryProducts', initalState);

export const selectViewType = fieldSelector(categoryProductsRootSelector, 'viewType');
export const selectIsLoading = fieldSelector(categoryProductsRootSelector, 'isLoading');
export const selectErrorMessage = fieldSelector(categoryProductsRootSelector, 'errorMessage');
/**
 * An entry is null where a level's products have not come, which differs from an empty list.
 */
export const selectProductDataStack = fieldSelector(categoryProductsRootSelector, 'productDataStack');
export const selectCategoryDataStack = fieldSelector(categoryProductsRootSelector, 'categoryDataStack');
export const selectProductList = fieldSelector(categoryProductsRootSelector, 'productList');
export const selectOffset = fieldSelector(categoryProductsRootSelector, 'offset');
export const selectIsLastItem = fieldSelector(categoryProductsRootSelector, 'isLastItem');

/**
 * Built once from one instance of each field selector. `query`, `pagingStack` and `hasFailed` are
 * left out, so code that needs them goes through the root selector.
 */
const categoryProductsStateSelector = createStructuredSelector({
  viewType: selectViewType(),
  isLoading: selectIsLoading(),
  errorMessage: selectErrorMessage(),
  productDataStack: selectProductDataStack(),
  categoryDataStack: selectCategoryDataStack(),
  productList: selectProductList(),
  offset: selectOffset(),
  isLastItem: selectIsLastItem(),
});
export default categoryProductsStateSelector;
