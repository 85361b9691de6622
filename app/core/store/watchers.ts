import type { Workflow } from '#/core/base/workflows';
import { countriesScreenSagaWatcher } from '#/core/preference/preference-workflows';
import { rootScreenSaga } from '#/core/session/root-workflows';
import { notificationRootSagaWatcher } from '#/device/notifications/notification-workflows';
import { settingsRootSagaWatcher } from '#/features/account/state/settings-workflows';
import { forgetPasswordSagaWatcher } from '#/features/auth/state/forget-password-workflows';
import { loginRootWacher } from '#/features/auth/state/login-workflows';
import { oAuthRootWacher } from '#/features/auth/state/oauth-workflows';
import { signupRootSagaWatcher } from '#/features/auth/state/signup-workflows';
import { homeRootSagaWatcher } from '#/features/browse/state/home-workflows';
import { favouriteRootSagaWatcher } from '#/features/product/state/favourite-workflows';
import { productDetailRootSagaWatcher } from '#/features/product/state/product-detail-workflows';

/** Every feature's watcher. The order counts where two of them register the same action type. */
export const watchers: (() => Workflow)[] = [
  rootScreenSaga,
  countriesScreenSagaWatcher,
  oAuthRootWacher,
  loginRootWacher,
  forgetPasswordSagaWatcher,
  signupRootSagaWatcher,
  homeRootSagaWatcher,
  settingsRootSagaWatcher,
  productDetailRootSagaWatcher,
  favouriteRootSagaWatcher,
  notificationRootSagaWatcher,
];
