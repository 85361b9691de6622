import { all, call, delay, put } from 'typed-redux-saga';
import { flashFailure } from '#/core/explain-failure';
import { showFlashMessage } from '#/core/flash-messages';
import { flowInFront } from '#/core/navigation/in-front';
import { navigateToPreviousStack } from '#/core/navigation/navigation-service';
import type { AnyAction } from '#/core/base/reducer';
import type { Workflow } from '#/core/base/workflows';
import type { ApiResponse } from '#/core/http/response';
import type { DraftBodyRecord } from '#/core/records';
import { reportError } from '#/platform/crash-reports';
import { addAttributeSaga, addBrandSaga, categorySelectedSaga, draftSaga } from './draft-steps';
import { uploadItemAssetsSaga, type Uploaded } from './media-upload';

type Save = () => Workflow<ApiResponse | Uploaded | undefined>;

interface Exit {
  /** What the draft is created with; the steps before the item's name create it empty. */
  body?: DraftBodyRecord;
  /** What the later steps of the flow have to save beside what every exit does. */
  saves?: Save[];
  /** The sheet of the step that is left: it opens with its loader, then tells of the success. */
  show: AnyAction;
  hide: AnyAction;
  /** Closes the sheet and keeps every answer. */
  close: AnyAction;
  /** Ends the step's answers, and its sheet with them. */
  clear: AnyAction;
}

/** One save that fails doesn't stop the others. */
function* hasArrived(save: Save): Workflow<boolean> {
  try {
    const answer = yield* call(save);
    return !answer || (answer.ok && (!('isComplete' in answer) || answer.isComplete));
  } catch (error) {
    reportError(error, 'Saving a part of a draft failed');
    return false;
  }
}

/** Leaves the selling flow from one of its steps, with everything that was answered so far in a new draft. */
export function* saveToDraft({ body, saves = [], show, hide, close, clear }: Exit): Workflow {
  const isStillThere = flowInFront();
  yield* delay(500);
  yield* put(show);
  const creation = yield* call(draftSaga, body);
  if (!creation.ok) {
    yield* put(close);
    flashFailure(creation);
    return;
  }
  const steps = [uploadItemAssetsSaga, categorySelectedSaga, addBrandSaga, addAttributeSaga, ...saves];
  const arrived = yield* all(steps.map((save) => call(hasArrived, save)));
  yield* put(hide);
  yield* delay(500);
  if (isStillThere()) {
    navigateToPreviousStack();
    yield* put(clear);
  } else {
    yield* put(close);
  }
  if (arrived.includes(false)) {
    showFlashMessage({ type: 'warning', message: 'draft_incomplete', ns: 'sell', autoHide: false });
  }
}
