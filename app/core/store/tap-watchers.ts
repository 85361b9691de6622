import { brandProductsRootSagaWatcher } from '#/features/browse/state/brand-products-workflows';
import { categoriesRootSagaWatcher } from '#/features/browse/state/categories-workflows';
import { categoryProductsRootSagaWatcher } from '#/features/browse/state/category-products-workflows';
import { commonProductListWithFilterRootSagaWatcher } from '#/features/browse/state/common-product-list-workflows';
import { filterRootSagaWatcher } from '#/features/browse/state/filter-workflows';
import { searchResultRootSagaWatcher } from '#/features/browse/state/search-result-workflows';
import { searchRootSagaWatcher } from '#/features/browse/state/search-workflows';
import { selectCategoryRootSagaWatcher } from '#/features/browse/state/select-category-workflows';
import { ViewAllRootSagaWatcher } from '#/features/browse/state/view-all-workflows';
import { chatDetailRootSagaWatcher } from '#/features/chat/state/chat-detail-workflows';
import { socketRootSagaWatcher } from '#/features/chat/state/socket-workflows';
import { productDetailRootSagaWatcher } from '#/features/product/state/product-detail-workflows';
import type { Watcher } from './run-watchers';

/** The features that a first tap on home opens. They come in one script with their screens, right after home. */
export const tapWatchers: Watcher[] = [
  categoriesRootSagaWatcher,
  categoryProductsRootSagaWatcher,
  selectCategoryRootSagaWatcher,
  searchRootSagaWatcher,
  searchResultRootSagaWatcher,
  productDetailRootSagaWatcher,
  socketRootSagaWatcher,
  chatDetailRootSagaWatcher,
  filterRootSagaWatcher,
  commonProductListWithFilterRootSagaWatcher,
  brandProductsRootSagaWatcher,
  ViewAllRootSagaWatcher,
];
