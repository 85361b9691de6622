import { Pressable, StyleSheet, View } from 'react-native';
import { T } from '#/components/basic';
import { PressReach } from '#/components/press-reach';
import type { CategoryNodeRecord } from '#/core/records';
import { Colors } from '#/theme/colors';
import { Typography } from '#/theme/typography';

interface CategoryTabSectionProps {
  data: CategoryNodeRecord;
  index: number;
  /** Of the chosen tab. */
  firstLevelIndex: number;
  onPress: () => void;
}

/** A category of the top level, as a tab over those below it. */
export function CategoryTabSection({ data, index, firstLevelIndex, onPress }: CategoryTabSectionProps) {
  const isChosen = index === firstLevelIndex;
  return (
    <Pressable role="tab" aria-selected={isChosen} style={styles.tab} onPress={onPress}>
      <T
        title={data.data.name}
        isPlain
        textStyle={isChosen ? Typography.weights.boldU() : Typography.weights.normalU()}
      />
      <View style={[styles.bar, isChosen && styles.chosenBar]} />
      <PressReach by={0} aside={10} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tab: { minHeight: 44, justifyContent: 'flex-end', gap: 10 },
  bar: { height: 2 },
  chosenBar: { backgroundColor: Colors.linkColor },
});
