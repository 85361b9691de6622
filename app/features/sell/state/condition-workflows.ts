import { call, on, ownWatcher, put, uncancelled, type Workflow } from '#/core/base/workflows';
import { listAnswer } from '#/core/http/response';
import { ConditionActions } from './condition-slice';
import { submitConditionSaga } from './draft-steps';
import { saveToDraft } from './save-to-draft';
import { getAllConditionService } from './selling-services';

function* conditionsSaga(): Workflow {
  const answer = listAnswer(yield* call(getAllConditionService));
  yield* put(answer.ok ? ConditionActions.conditions(answer.data) : ConditionActions.conditionsFail());
}

const exitingSellFromItemConditionSaga = () =>
  saveToDraft({
    saves: [submitConditionSaga],
    show: ConditionActions.showSuccessModalCondition(),
    hide: ConditionActions.hideSuccessModalCondition(),
    close: ConditionActions.closeSuccessModalCondition(),
    clear: ConditionActions.clearConditionSelection(),
  });

export const ConditionSagaWatcher = ownWatcher(
  on(ConditionActions.fetchConditions, conditionsSaga, () => ConditionActions.conditionsFail()),
  uncancelled(on(ConditionActions.exitItemCondition, exitingSellFromItemConditionSaga)),
);
