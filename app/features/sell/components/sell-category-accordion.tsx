import { StyleSheet, View } from 'react-native';
import { AccordionListItem } from '#/components/basic';
import { itemsOf } from '#/core/base/items-of';
import type { CategoryNodeRecord } from '#/core/records';
import { Colors } from '#/theme/colors';
import { moderateScale } from '#/theme/scale';
import { OptionRow } from './option-row';

interface SellCategoryAccordionProps {
  accordionData: CategoryNodeRecord[];
  selectCategory: (category: CategoryNodeRecord['data']) => void;
}

/** Sub-categories to choose from. One that has others below it unfolds, and those are the last level to choose. */
export function SellCategoryAccordion({ accordionData, selectCategory }: SellCategoryAccordionProps) {
  const row = ({ data }: CategoryNodeRecord, isInner = false) => (
    <OptionRow
      key={data.id}
      isPlain
      title={data.name}
      textStyle={styles.name}
      style={isInner && styles.innerRow}
      onPress={() => selectCategory(data)}
    />
  );
  return (
    <View style={styles.list}>
      {accordionData.map((node) =>
        node.hasChilds && itemsOf(node.children).length > 0 ? (
          <AccordionListItem
            key={node.data.id}
            title={node.data.name}
            titleContainerStyle={styles.unfoldingRow}
            bodyContainerStyle={styles.body}
          >
            {itemsOf(node.children).map((child) => row(child, true))}
          </AccordionListItem>
        ) : (
          row(node)
        ),
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // Keeps the last row clear of the sheet's edge.
  list: { paddingBottom: moderateScale(40) },
  name: { textTransform: 'capitalize' },
  unfoldingRow: { minHeight: 52, marginBottom: 0 },
  body: { backgroundColor: Colors.lightGrey },
  innerRow: { paddingStart: 28, borderColor: Colors.borderGrey },
});
