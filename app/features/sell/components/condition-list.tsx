import { View } from 'react-native';
import type { Id, ItemCondition } from '#/core/records';
import { ConditionCardChoice } from './condition-card-choice';

interface ConditionListProps {
  conditions: ItemCondition[];
  chosenId?: Id;
  onChoose: (condition: ItemCondition) => void;
}

/** The conditions of the marketplace, in its order, of which an item has one. */
export const ConditionList = ({ conditions, chosenId, onChoose }: ConditionListProps) => (
  <View role="radiogroup">
    {conditions.map((condition) => (
      <ConditionCardChoice
        key={condition.id}
        title={condition.name}
        description={condition.description}
        selected={condition.id === chosenId}
        onPress={() => onChoose(condition)}
      />
    ))}
  </View>
);
