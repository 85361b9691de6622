import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { FailureNote, FooterButton, FormErrorMessage } from '#/components/composite';
import { useLeaving } from '#/core/navigation/use-leaving';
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
  const { conditions, hasFailed, errorMessage, editIsLoading } = useSelector(conditionStateSelector);
  const [chosen, setChosen] = useState(item?.itemCondition);
  // The loader and the message are for this visit.
  useLeaving(() => dispatch(ConditionActions.editConditionSuccess()));
  const load = () => dispatch(ConditionActions.fetchConditions());
  useEffect(() => {
    dispatch(ConditionActions.fetchConditions());
  }, [dispatch]);

  const save = () => {
    if (!chosen) return;
    const { editConditionDrafted, editConditionListed } = ConditionActions;
    dispatch(isDraft ? editConditionDrafted(chosen) : editConditionListed(chosen));
  };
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
            disabled={editIsLoading || !chosen}
            onPress={save}
          />
        </>
      }
    >
      {hasFailed && conditions.length === 0 && <FailureNote onRetry={load} />}
      <ConditionList conditions={conditions} chosenId={chosen?.id} onChoose={setChosen} />
    </StepPage>
  );
}

const styles = StyleSheet.create({
  content: { padding: 0, paddingTop: 0 },
  error: { marginBottom: 12 },
});
