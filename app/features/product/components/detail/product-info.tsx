import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { T } from '#/components/basic';
import type { ProductRecord } from '#/core/records';
import { useTranslation } from '#/i18n/use-translation';
import { letterScale } from '#/platform/letter-size';
import { Colors, quietTextColor } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { moderateScale } from '#/theme/scale';
import { Typography } from '#/theme/typography';

interface ProductInfoProps {
  data: ProductRecord;
  /** Opens what the condition means. */
  onPressItemCond: () => void;
  /** Opens the whole description. */
  onPressItemDes: () => void;
}

/** In what state the item is, and what the seller says about it. */
export function ProductInfo({ data, onPressItemCond, onPressItemDes }: ProductInfoProps) {
  const t = useTranslation('product');
  const condition = data.itemCondition?.name;
  const promises = [
    ['box_available', data.boxAvailability],
    ['accept_returns', data.acceptReturns],
    ['in_warranty', data.itemInWarranty],
  ] as const;
  return (
    <View style={styles.block}>
      {condition ? (
        <View style={styles.row}>
          <Pressable
            role="button"
            aria-label={t('item_condition')}
            style={styles.condition}
            onPress={onPressItemCond}
          >
            <T title="item_condition" intlType="product" color={quietTextColor} />
            <Ionicons name="information-circle-outline" size={20} color={Colors.primaryColor} />
          </Pressable>
          <T title={condition} isPlain textStyle={styles.value} />
        </View>
      ) : null}
      {promises.map(
        ([title, isKept]) =>
          isKept && (
            <View key={title} style={styles.row}>
              <T title={title} intlType="product" color={quietTextColor} />
              <T title="yes" textStyle={styles.value} />
            </View>
          ),
      )}
      {data.description ? <Description text={data.description} onPress={onPressItemDes} /> : null}
    </View>
  );
}

const lineHeight = moderateScale(22);

function Description({ text, onPress }: { text: string; onPress: () => void }) {
  const [isLong, setIsLong] = useState(false);
  return (
    <View style={styles.description}>
      <Pressable role="button" style={styles.heading} onPress={onPress}>
        <T title="item_description" intlType="product" size={16} textStyle={Typography.weights.boldU()} />
      </Pressable>
      <T
        title={text}
        isPlain
        numberOfLines={2}
        textStyle={{ lineHeight }}
        // Browsers don't tell the lines of a text, but its height does. Behind another page it has none.
        onLayout={({ nativeEvent: { layout } }) => {
          if (layout.height) setIsLong(layout.height > 1.5 * lineHeight * letterScale());
        }}
      />
      {isLong && (
        <Pressable role="link" style={styles.more} onPress={onPress}>
          <T title="See more" color={Colors.linkColor} />
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingVertical: 8, paddingHorizontal: 16 },
  row: { ...Mixins.rowBetween, gap: 12, minHeight: 44 },
  condition: { ...Mixins.rowStart, gap: 6, minHeight: 44 },
  value: { ...Typography.weights.boldU(), flexShrink: 1 },
  description: { paddingBottom: 8 },
  heading: { justifyContent: 'center', minHeight: 44 },
  more: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: 44 },
});
