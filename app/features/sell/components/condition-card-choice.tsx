import { StyleSheet } from 'react-native';
import { SellCardChoice } from '#/components/composite';
import { Colors } from '#/theme/colors';

interface ConditionCardChoiceProps {
  /** As the marketplace wrote them. */
  title: string;
  description?: string;
  selected: boolean;
  onPress: () => void;
}

/** A condition in which an item can be. */
export const ConditionCardChoice = ({ description, ...rest }: ConditionCardChoiceProps) => (
  <SellCardChoice isPlain desc={description} cardStyle={styles.card} {...rest} />
);

const styles = StyleSheet.create({ card: { borderBottomWidth: 1, borderColor: Colors.borderListColor } });
