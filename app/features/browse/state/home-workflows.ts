import { all, call, put, select } from 'typed-redux-saga';
import { on, watcher, type Workflow } from '#/core/base/workflows';
import { recordAnswer } from '#/core/http/response';
import { getAppVersionService } from '#/core/services/users';
import { selectHomeRefresh } from './home-selectors';
import { HomeActions } from './home-slice';

const isRefreshing = selectHomeRefresh();

/** What the feed loads when it starts. The sources run side by side and end by themselves, each on its own failure. */
const sources: (() => Workflow)[] = [];

function* homeScreenStartupSagaModified(): Workflow {
  const refreshing = yield* select(isRefreshing);
  yield* all(sources.map((source) => call(source)));
  yield* put(HomeActions.homeScreenStartupFinished());
  if (refreshing) yield* put(HomeActions.homeRefreshFinished());
}

/** Asks whether this version must or may be updated. The answer takes the question's place in the slice. */
function* appVersionCheckSaga({ data }: ReturnType<typeof HomeActions.appVersion>): Workflow {
  // An answer comes through here too, and it may repeat what was asked.
  if ('hasUpdate' in data || 'forcedUpdate' in data) return;
  const { currentVersion, os } = data;
  if (!currentVersion || !os) return;
  const answer = recordAnswer(yield* call(getAppVersionService, { currentVersion, os }));
  if (answer.ok) yield* put(HomeActions.appVersion(answer.data));
}

export const homeRootSagaWatcher = watcher(
  on(HomeActions.homeScreenStartup, homeScreenStartupSagaModified, () =>
    HomeActions.homeScreenStartupFinished(),
  ),
  on(HomeActions.appVersion, appVersionCheckSaga),
);
