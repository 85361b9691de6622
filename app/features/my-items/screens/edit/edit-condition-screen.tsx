import { useEffect, useEffectEvent, useLayoutEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { FooterButton, FormErrorMessage } from '#/components/composite';
import { FailureNote } from '#/components/failure-note';
import { useSlice } from '#/core/store/use-slice';
import { useOwnItem } from '#/features/my-items/components/edit/use-own-item';
import { ConditionList } from '#/features/sell/components/condition-list';
import { StepPage } from '#/features/sell/components/step-page';
import conditionStateSelector from '#/features/sell/state/condition-selectors';
import { ConditionActions, conditionReducer } from '#/features/sell/state/condition-slice';

/** Changes how much a stored item has been used. */
export default function EditConditionScreen() {
  useSlice('condition', conditionReducer);
  const dispatch = useDispatch();
  const { item, isDraft } = useOwnItem();
  const { conditions, hasFailed, selectedCondition, errorMessage, editIsLoading } =
    useSelector(conditionStateSelector);
  const load = () => dispatch(ConditionActions.fetchConditions());

  const start = useEffectEvent(() => {
    dispatch(
      item?.itemCondition
        ? ConditionActions.selectCondition(item.itemCondition)
        : ConditionActions.clearConditionSelection(),
    );
  });
  // Before the first frame, which would otherwise show the choice of another item.
  useLayoutEffect(() => start(), []);
  useEffect(() => {
    dispatch(ConditionActions.fetchConditions());
  }, [dispatch]);
  return (
    <StepPage
      contentStyle={styles.content}
      foot={
        <>
          {errorMessage && (
            <FormErrorMessage errorMessage={errorMessage} size={14} errorStyle={styles.error} />
          )}
          <FooterButton
            title="save"
            loading={editIsLoading}
            disabled={editIsLoading || selectedCondition.id === undefined}
            onPress={() =>
              dispatch(
                isDraft ? ConditionActions.editConditionDrafted() : ConditionActions.editConditionListed(),
              )
            }
          />
        </>
      }
    >
      {hasFailed && conditions.length === 0 && <FailureNote onRetry={load} />}
      <ConditionList
        conditions={conditions}
        chosenId={selectedCondition.id}
        onChoose={(chosen) => dispatch(ConditionActions.selectCondition(chosen))}
      />
    </StepPage>
  );
}

const styles = StyleSheet.create({
  content: { padding: 0, paddingTop: 0 },
  error: { marginBottom: 12 },
});
