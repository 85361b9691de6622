import { ScrollView, StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { T } from '#/components/basic';
import { BottomSheet } from '#/components/composite';
import { itemsOf } from '#/core/base/items-of';
import type { ProductAttribute, ProductRecord } from '#/core/records';
import type { LookupOptions } from '#/i18n/translate';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';

interface SheetProps<Data> {
  visible: boolean;
  visibleFun: () => void;
  data?: Data;
}

/** What the item's condition means. */
export const ItemConditionModal = ({
  visible,
  visibleFun,
  data,
  intlType,
}: SheetProps<ProductRecord['itemCondition']> & { intlType?: LookupOptions['ns'] }) => (
  <BottomSheet
    propagateSwipe
    title="item_condition"
    intlType={intlType}
    visible={visible}
    visibleFun={visibleFun}
    modalStyle={styles.sheet}
  >
    <Ionicons
      aria-hidden
      name="information-circle-outline"
      size={24}
      color={Colors.textColor}
      style={styles.information}
    />
    <ScrollView>
      <View style={[styles.band, styles.scrolled]}>
        <T title="item_condition" intlType="product" />
        <T title={data?.name} isPlain textStyle={[Typography.weights.boldU(), styles.value]} />
      </View>
      <T
        title="more_about_this_item"
        intlType="product"
        size={16}
        textStyle={[Typography.weights.boldU(), styles.heading]}
      />
      <T title={data?.description} isPlain textStyle={styles.text} />
    </ScrollView>
  </BottomSheet>
);

/** The whole description of the item. */
export const ItemDescriptionModal = ({ visible, visibleFun, data }: SheetProps<string>) => (
  <BottomSheet
    propagateSwipe
    title="description"
    visible={visible}
    visibleFun={visibleFun}
    modalStyle={styles.sheet}
  >
    <ScrollView style={styles.scrolled}>
      <T title={data} isPlain textStyle={styles.text} />
    </ScrollView>
  </BottomSheet>
);

/** The item's attributes. The page lists them itself, so no screen opens this sheet. */
export const ItemDetailModal = ({ visible, visibleFun, data }: SheetProps<ProductAttribute[]>) => (
  <BottomSheet
    propagateSwipe
    title="item_detail"
    intlType="product"
    visible={visible}
    visibleFun={visibleFun}
    modalStyle={styles.sheet}
  >
    <ScrollView style={styles.scrolled}>
      {itemsOf(data).map(({ name, value }, index) => (
        <View key={index} style={[styles.band, index % 2 === 1 && styles.whiteBand]}>
          <T title={name} isPlain />
          <T title={value} isPlain textStyle={styles.value} />
        </View>
      ))}
    </ScrollView>
  </BottomSheet>
);

const styles = StyleSheet.create({
  sheet: { minHeight: '50%', paddingHorizontal: 0 },
  information: { position: 'absolute', top: 0, end: 20 },
  scrolled: { marginTop: 16 },
  band: {
    ...Mixins.rowBetween,
    gap: 12,
    paddingVertical: 14,
    paddingHorizontal: 20,
    backgroundColor: Colors.lightGrey,
  },
  whiteBand: { backgroundColor: Colors.background },
  value: { flexShrink: 1 },
  heading: { marginTop: 20, marginBottom: 8, paddingHorizontal: 20 },
  text: { paddingHorizontal: 20, lineHeight: 24 },
});
