import { userLeft } from '#/core/base/slices';
import { attempt, endedBy, fork, on, select, take, watcher, type Workflow } from '#/core/base/workflows';
import { RootScreenActions } from '#/core/session/root-slice';
import { selectUnsentReport } from '#/features/product/state/product-detail-selectors';
import { forgetPickedFiles } from '#/platform/picked-files';
import { hasPicked } from '#/platform/picking';

const unsentReportOf = selectUnsentReport();

const forget = () => attempt('Deleting picked files', forgetPickedFiles);

/** Waits until the user has gone. What was being sent has ended then, and the forms are empty, but for a refused report. */
function* forgetAfterwards(): Workflow {
  yield* take(userLeft.type);
  const report = yield* select(unsentReportOf);
  if (!report?.attachments?.length) yield* forget();
}

const { signIn, signOut } = RootScreenActions;

/**
 * Deletes what was taken or picked in the app when it starts, and when the user logs out: among it are photos of identity
 * documents. A session that ends by itself leaves the files to the next start, as its user may log in again and go on with
 * an open form.
 */
export const pickedFilesWatcher = function* watch(): Workflow {
  // This can begin late, as phones halt it while they show a picker. An open form may hold what was picked by then.
  if (!hasPicked()) yield* fork(forget);
  yield* fork(watcher(endedBy([signIn.type], on(signOut, forgetAfterwards))));
};
