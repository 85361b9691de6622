import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { FailureNote, FooterButton } from '#/components/composite';
import { navigate } from '#/core/navigation/navigation-service';
import { useSlice } from '#/core/store/use-slice';
import { useFireAnalytics } from '#/device/hooks';
import { webEngageLogEvent } from '#/device/marketing';
import { ConditionList } from '#/features/sell/components/condition-list';
import { LeavePrompt } from '#/features/sell/components/leave-prompt';
import { StepPage } from '#/features/sell/components/step-page';
import conditionStateSelector from '#/features/sell/state/condition-selectors';
import { ConditionActions, conditionReducer } from '#/features/sell/state/condition-slice';

/** Asks how much the item has been used. */
export default function ConditionScreen() {
  useSlice('condition', conditionReducer);
  const dispatch = useDispatch();
  const { fireEvent } = useFireAnalytics();
  const { conditions, hasFailed, selectedCondition, isLoading } = useSelector(conditionStateSelector);
  useEffect(() => {
    dispatch(ConditionActions.fetchConditions());
    webEngageLogEvent('Item Condition Sell Screen');
  }, [dispatch]);
  return (
    <StepPage
      contentStyle={{ padding: 0, paddingTop: 0 }}
      foot={
        <FooterButton
          title="next"
          disabled={selectedCondition.id === undefined}
          onPress={() => {
            fireEvent('sell_selected_item_conditions', { selectedCondition });
            navigate('ItemNameScreen');
          }}
        />
      }
    >
      {hasFailed && conditions.length === 0 && (
        <FailureNote onRetry={() => dispatch(ConditionActions.fetchConditions())} />
      )}
      <ConditionList
        conditions={conditions}
        chosenId={selectedCondition.id}
        onChoose={(condition) => dispatch(ConditionActions.selectCondition(condition))}
      />
      <LeavePrompt
        isSaving={isLoading}
        save={() => {
          fireEvent('sell_save_draft_item_condition');
          dispatch(ConditionActions.exitItemCondition());
        }}
        onDropped={() => fireEvent('sell_exit_without_save_item_condition')}
      />
    </StepPage>
  );
}
