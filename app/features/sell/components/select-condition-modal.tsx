import { ScrollView } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { BottomSheet } from '#/components/composite';
import conditionStateSelector from '#/features/sell/state/condition-selectors';
import { ConditionActions } from '#/features/sell/state/condition-slice';
import { ConditionList } from './condition-list';

interface SelectConditionModalProps {
  visible: boolean;
  visibleFun: () => void;
}

/** Offers the conditions where there is no room for a step of their own. */
export function SelectConditionModal({ visible, visibleFun }: SelectConditionModalProps) {
  const dispatch = useDispatch();
  const { conditions, selectedCondition } = useSelector(conditionStateSelector);
  return (
    <BottomSheet propagateSwipe visible={visible} visibleFun={visibleFun} title="condition">
      <ScrollView>
        <ConditionList
          conditions={conditions}
          chosenId={selectedCondition.id}
          onChoose={(condition) => {
            dispatch(ConditionActions.selectCondition(condition));
            visibleFun();
          }}
        />
      </ScrollView>
    </BottomSheet>
  );
}
