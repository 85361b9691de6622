import { countriesScreenSagaWatcher } from '#/core/preference/preference-workflows';
import { rootScreenSaga } from '#/core/session/root-workflows';
import { notificationRootSagaWatcher } from '#/device/notifications/notification-workflows';
import { homeRootSagaWatcher } from '#/features/browse/state/home-workflows';
import { favouriteRootSagaWatcher } from '#/features/product/state/favourite-workflows';
import type { Watcher } from './run-watchers';

/** What the first screens need. It holds them up, so everything else stands in `watchers.ts`. */
export const firstWatchers: Watcher[] = [
  rootScreenSaga,
  countriesScreenSagaWatcher,
  homeRootSagaWatcher,
  favouriteRootSagaWatcher,
  notificationRootSagaWatcher,
];
