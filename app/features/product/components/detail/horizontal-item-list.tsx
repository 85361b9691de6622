import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { HomeProduct } from '#/components/composite';
import { Strip } from '#/components/strip';
import type { ProductRecord } from '#/core/records';
import type { LookupOptions } from '#/i18n/translate';

/** A strip that shows fewer has shown them all. */
const mostWithoutLink = 4;

interface HorizontalItemListProps {
  data: ProductRecord[];
  /** A key of the dictionary. */
  heading: string;
  intlType?: LookupOptions['ns'];
  /** Of each picture. */
  width?: number;
  height?: number;
  containerStyle?: StyleProp<ViewStyle>;
  itemContainerStyle?: StyleProp<ViewStyle>;
  viewAllOnPress?: () => void;
}

/** A strip of small cards under a title. */
export const HorizontalItemList = ({
  data,
  heading,
  intlType,
  width = 250,
  height = 300,
  containerStyle,
  itemContainerStyle,
  viewAllOnPress,
}: HorizontalItemListProps) => (
  <Strip
    title={heading}
    intlType={intlType}
    style={containerStyle}
    headerStyle={styles.header}
    contentStyle={styles.row}
    onViewAll={data.length > mostWithoutLink ? viewAllOnPress : undefined}
    items={data}
    drawnAtOnce={3}
    renderItem={(item, index) => (
      <HomeProduct
        key={item.id + index}
        item={item}
        width={width}
        height={height}
        itemContainerStyle={itemContainerStyle}
      />
    )}
  />
);

const styles = StyleSheet.create({
  // In line with the texts of the page.
  header: { paddingHorizontal: 16 },
  row: { gap: 12, paddingTop: 10, paddingHorizontal: 16 },
});
