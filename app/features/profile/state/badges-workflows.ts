import { call, on, ownWatcher, type Workflow } from '#/core/base/workflows';
import { endPage } from '#/core/page-workers';
import { getBadgesServices } from '#/core/services/sellers';
import { BadgesActions } from './badges-slice';

function* getBadgesSaga({ sellerId }: ReturnType<typeof BadgesActions.fetchBadgesRequest>): Workflow {
  yield* endPage(yield* call(getBadgesServices, sellerId), {
    loaded: BadgesActions.fetchBadgesSuccess,
    failed: BadgesActions.fetchBadgesFailed,
  });
}

export const badgesRootSagaWatcher = ownWatcher(
  on(BadgesActions.fetchBadgesRequest, getBadgesSaga, () => BadgesActions.fetchBadgesFailed()),
);
