import { createActions } from '#/core/base/actions';
import { nothingLoaded, pagedList, type PagedState } from '#/core/base/paged-list';
import { createReducer } from '#/core/base/reducer';
import type { AppliedFilter, Id, ProductRecord, ProductSearchQuery, SelectedCategory } from '#/core/records';
import { viewTypeActions, viewTypeChanges, type ViewType } from '#/features/product/state/product-list-rules';

/** How far a level's list has come. */
interface Paging {
  /** Its last page is there. */
  isLastItem: boolean;
  /** What its first page was asked with. The next ones go on from that, whatever filter was applied since. */
  query: ProductSearchQuery | null;
}

/**
 * The way down through the categories. Each level has its category, its products and its paging, at the same index of
 * three stacks. The last level is the one on screen.
 */
export interface CategoryProductsState extends PagedState, Paging {
  viewType: ViewType;
  categoryDataStack: SelectedCategory[];
  /** Null where a level's products have not come. */
  productDataStack: (ProductRecord[] | null)[];
  pagingStack: Paging[];
  /** Of the level on screen, like `offset`, `isLastItem` and `query`. */
  productList: ProductRecord[];
}

const unlisted: Paging = { isLastItem: false, query: null };

export const initalState: CategoryProductsState = {
  ...nothingLoaded,
  ...unlisted,
  viewType: 'grid',
  categoryDataStack: [],
  productDataStack: [],
  pagingStack: [],
  productList: [],
};

interface FirstPage {
  query: ProductSearchQuery;
  data: ProductRecord[];
}
const ofCategory = (payload: ProductSearchQuery) => ({ payload });
const products = (data: ProductRecord[]) => ({ data });

export const { Creators: CategoryProductsActions, Types: CategoryProductsTypes } = createActions({
  categoryProductRequest: ofCategory,
  categoryProductRequestSuccess: products,
  paginatedCategoryProductRequest: ofCategory,
  paginatedCategoryProductRequestSuccess: products,
  categoryProductFiltersRequest: (queryParams: AppliedFilter) => ({ queryParams }),
  categoryProductRequestFail: (errorMessage?: string) => ({ errorMessage }),
  ...viewTypeActions,
  /** Opens the category of a link, which knows no more than its id. */
  linkedCategoryRequest: (categoryId: Id) => ({ categoryId }),
  /** Shows a category one level further down, with its first page if that is there already. */
  pushCategory: (payload: SelectedCategory, page?: FirstPage) => ({ payload, page }),
  pop: () => ({}),
  setProductList: () => ({}),
  categoryProductReset: () => ({}),
});

export const categoryProductList = pagedList<CategoryProductsState, ProductRecord>({ items: 'productList' });

type Stacks = Pick<CategoryProductsState, 'categoryDataStack' | 'productDataStack' | 'pagingStack'>;

/** Shows the last level. Whatever was still loading belonged to the level shown before: no loader runs, and no failure puts its place back. */
function show(stacks: Stacks) {
  const level = stacks.categoryDataStack.length - 1;
  const productList = stacks.productDataStack[level] ?? [];
  return {
    ...stacks,
    ...categoryProductList.emptied(),
    productList,
    offset: productList.length,
    ...(stacks.pagingStack[level] ?? unlisted),
  };
}

/** Applies a change to the level on screen, and stores its products and paging for the way back to it. */
function keep(state: CategoryProductsState, change: Partial<CategoryProductsState>) {
  const { categoryDataStack, productDataStack, pagingStack, productList, isLastItem, query } = {
    ...state,
    ...change,
  };
  const below = categoryDataStack.slice(0, -1);
  return {
    ...change,
    productDataStack: [...below.map((_, level) => productDataStack[level] ?? null), productList],
    pagingStack: [...below.map((_, level) => pagingStack[level] ?? unlisted), { isLastItem, query }],
  };
}

export const categoryProductsReducer = createReducer(initalState, CategoryProductsActions, {
  ...viewTypeChanges,
  categoryProductRequest: (state, { payload }) => ({ ...categoryProductList.first(state), query: payload }),
  categoryProductRequestSuccess: (state, page) => keep(state, categoryProductList.loaded(state, page)),
  paginatedCategoryProductRequest: categoryProductList.next,
  paginatedCategoryProductRequestSuccess: (state, page) =>
    keep(state, categoryProductList.added(state, page)),
  categoryProductFiltersRequest: () => ({ isLoading: true }),
  categoryProductRequestFail: categoryProductList.failed,
  linkedCategoryRequest: () => ({ isLoading: true, hasFailed: false }),
  pushCategory(state, { payload, page }) {
    const shown = show({ ...state, categoryDataStack: [...state.categoryDataStack, payload] });
    if (!page) return shown;
    const level = { ...state, ...shown };
    return { ...shown, ...keep(level, { ...categoryProductList.loaded(level, page), query: page.query }) };
  },
  pop({ categoryDataStack, productDataStack, pagingStack }) {
    const left = categoryDataStack.slice(0, -1);
    return show({
      categoryDataStack: left,
      productDataStack: productDataStack.slice(0, left.length),
      pagingStack: pagingStack.slice(0, left.length),
    });
  },
  setProductList: (state) => ({ productList: show(state).productList }),
  categoryProductReset: () => initalState,
});
