import { Pressable, ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { T } from '#/components/basic';
import { HomeProduct } from '#/components/composite';
import type { ProductRecord } from '#/core/records';
import type { LookupOptions } from '#/i18n/translate';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';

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
export function HorizontalItemList({
  data,
  heading,
  intlType,
  width = 250,
  height = 300,
  containerStyle,
  itemContainerStyle,
  viewAllOnPress,
}: HorizontalItemListProps) {
  return (
    <View style={containerStyle}>
      <View style={styles.header}>
        <T
          role="heading"
          title={heading}
          intlType={intlType}
          size={16}
          textStyle={Typography.weights.boldU()}
        />
        {data.length > mostWithoutLink && (
          <Pressable role="link" style={styles.link} onPress={viewAllOnPress}>
            <T title="view_all" color={Colors.primaryColor} />
          </Pressable>
        )}
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
        {data.map((item, index) => (
          <HomeProduct
            key={item.id + index}
            item={item}
            width={width}
            height={height}
            itemContainerStyle={itemContainerStyle}
          />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { ...Mixins.rowBetween, minHeight: 44, paddingHorizontal: 16 },
  link: { minHeight: 44, justifyContent: 'center' },
  row: { gap: 12, paddingHorizontal: 16 },
});
