import { Pressable, StyleSheet, View } from 'react-native';
import { ProductImageOptimized, T } from '#/components/basic';
import { itemsOf } from '#/core/base/items-of';
import { useLocalDate } from '#/core/local-date';
import type { OrderRecord } from '#/core/records';
import { isUnrated } from '#/features/purchases/state/order-rules';
import { Colors, quietTextColor } from '#/theme/colors';
import { moderateScale } from '#/theme/scale';
import { Typography } from '#/theme/typography';
import { OrderStatusLine } from './order-status-line';
import { RateSellerButton } from './rate-seller-button';

interface MyPurchasesProductProps {
  data: OrderRecord;
  onPress?: () => void;
}

/** One of the user's purchases in their list. */
export function MyPurchasesProduct({ data, onPress }: MyPurchasesProductProps) {
  const ordered = useLocalDate()(data.date).format('{date} {month-short}, {year}');
  const [picture] = itemsOf(data.productDetails?.images);
  const isRateable = isUnrated(data);
  return (
    <View>
      <Pressable
        role="button"
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
        onPress={onPress}
      >
        <ProductImageOptimized key={picture} url={picture} isThumb useFallback style={styles.picture} />
        <View style={[styles.texts, isRateable && styles.aboveButton]}>
          <T
            isPlain
            title={data.productDetails?.title}
            numberOfLines={2}
            textStyle={Typography.style.standardBold()}
          />
          <T title="order_on" intlType="product" value={ordered} color={quietTextColor} />
          <OrderStatusLine status={data.status} />
        </View>
      </Pressable>
      {/* Beside the row and not inside it: screen readers know no button within a button. */}
      {isRateable && <RateSellerButton order={data} style={styles.button} />}
    </View>
  );
}

const margin = 16;
const picture = { width: 90, height: 120 };
const buttonHeight = 44;
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: margin, padding: margin },
  pressed: { backgroundColor: Colors.dropOptionGrey },
  picture: { ...picture, borderRadius: 8, backgroundColor: Colors.lightGrey },
  texts: { flex: 1, gap: 6 },
  aboveButton: { paddingBottom: buttonHeight + 12 },
  button: {
    position: 'absolute',
    bottom: margin,
    start: 2 * margin + picture.width,
    width: moderateScale(120),
    height: buttonHeight,
  },
});
