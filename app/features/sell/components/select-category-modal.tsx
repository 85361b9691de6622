import { ScrollView, StyleSheet } from 'react-native';
import { BottomSheet, SellCategoryAccordion } from '#/components/composite';
import { itemsOf } from '#/core/base/items-of';
import type { CategoryNodeRecord } from '#/core/records';

interface SelectCategoryModalProps {
  /** The main category whose sub-categories are offered; none until one has been pressed. */
  categoryData?: CategoryNodeRecord | null;
  visible: boolean;
  visibleFun: () => void;
  onCategorySelect: (category: CategoryNodeRecord['data']) => void;
}

/** Offers what lies below a main category. */
export const SelectCategoryModal = ({
  categoryData,
  visible,
  visibleFun,
  onCategorySelect,
}: SelectCategoryModalProps) => (
  <BottomSheet
    propagateSwipe
    visible={visible}
    visibleFun={visibleFun}
    title={categoryData?.data.name}
    titleStyle={styles.title}
    modalStyle={styles.sheet}
  >
    <ScrollView style={styles.list}>
      <SellCategoryAccordion
        accordionData={itemsOf(categoryData?.children)}
        selectCategory={onCategorySelect}
      />
    </ScrollView>
  </BottomSheet>
);

const styles = StyleSheet.create({
  sheet: { height: '65%' },
  title: { textTransform: 'capitalize' },
  list: { marginTop: 12 },
});
