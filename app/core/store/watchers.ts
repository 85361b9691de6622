import type { Workflow } from '#/core/base/workflows';
import { countriesScreenSagaWatcher } from '#/core/preference/preference-workflows';
import { rootScreenSaga } from '#/core/session/root-workflows';
import { notificationRootSagaWatcher } from '#/device/notifications/notification-workflows';
import { settingsRootSagaWatcher } from '#/features/account/state/settings-workflows';
import { forgetPasswordSagaWatcher } from '#/features/auth/state/forget-password-workflows';
import { loginRootWacher } from '#/features/auth/state/login-workflows';
import { oAuthRootWacher } from '#/features/auth/state/oauth-workflows';
import { signupRootSagaWatcher } from '#/features/auth/state/signup-workflows';
import { brandProductsRootSagaWatcher } from '#/features/browse/state/brand-products-workflows';
import { categoriesRootSagaWatcher } from '#/features/browse/state/categories-workflows';
import { categoryProductsRootSagaWatcher } from '#/features/browse/state/category-products-workflows';
import { commonProductListWithFilterRootSagaWatcher } from '#/features/browse/state/common-product-list-workflows';
import { filterRootSagaWatcher } from '#/features/browse/state/filter-workflows';
import { homeRootSagaWatcher } from '#/features/browse/state/home-workflows';
import { searchResultRootSagaWatcher } from '#/features/browse/state/search-result-workflows';
import { searchRootSagaWatcher } from '#/features/browse/state/search-workflows';
import { selectCategoryRootSagaWatcher } from '#/features/browse/state/select-category-workflows';
import { ViewAllRootSagaWatcher } from '#/features/browse/state/view-all-workflows';
import { socketRootSagaWatcher } from '#/features/chat/state/socket-workflows';
import { myItemsSagaWatcher } from '#/features/my-items/state/my-items-workflows';
import { favouriteRootSagaWatcher } from '#/features/product/state/favourite-workflows';
import { productDetailRootSagaWatcher } from '#/features/product/state/product-detail-workflows';

type Watcher = () => Workflow;

/** What the first screens need. The order counts where two watchers register the same action type. */
export const firstWatchers: Watcher[] = [
  rootScreenSaga,
  countriesScreenSagaWatcher,
  homeRootSagaWatcher,
  favouriteRootSagaWatcher,
  socketRootSagaWatcher,
  notificationRootSagaWatcher,
];

/** Every other feature's watcher. They are evaluated, and start, when the later screens load. */
export const laterWatchers = (): Watcher[] => [
  oAuthRootWacher,
  loginRootWacher,
  forgetPasswordSagaWatcher,
  signupRootSagaWatcher,
  categoriesRootSagaWatcher,
  settingsRootSagaWatcher,
  categoryProductsRootSagaWatcher,
  selectCategoryRootSagaWatcher,
  searchRootSagaWatcher,
  searchResultRootSagaWatcher,
  productDetailRootSagaWatcher,
  filterRootSagaWatcher,
  myItemsSagaWatcher,
  commonProductListWithFilterRootSagaWatcher,
  brandProductsRootSagaWatcher,
  ViewAllRootSagaWatcher,
];
