import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { ProductImageOptimized, T } from '#/components/basic';
import { useLocalDate } from '#/core/local-date';
import type { UnratedOrder } from '#/core/records';
import { useWindowSize } from '#/platform/window-size';
import { Colors } from '#/theme/colors';
import { moderateScale } from '#/theme/scale';

interface RateSellerCardProps {
  item: UnratedOrder;
  onCardPress: () => void;
}

/** A delivered order whose seller waits for a rating. */
export function RateSellerCard({
  item: { product, deliveryDate, price, seller },
  onCardPress,
}: RateSellerCardProps) {
  const localDate = useLocalDate();
  const { width } = useWindowSize();
  const picture = product?.images?.[0];
  return (
    <Pressable role="button" style={[styles.card, { width: width - 24 }]} onPress={onCardPress}>
      <View style={styles.order}>
        <ProductImageOptimized key={picture} url={picture} isResize useFallback style={styles.picture} />
        <View style={styles.details}>
          <T title={product?.title} isPlain size={16} numberOfLines={2} />
          <View style={styles.boxes}>
            <Box>
              {deliveryDate && <T isDate title={localDate(deliveryDate).format('{date} {month-short}')} />}
            </Box>
            <Box>
              <T title="money_dynamic" value={price} value2="KWD" />
            </Box>
            <Box isLast>
              <T title={seller?.user?.displayName} isPlain numberOfLines={1} />
            </Box>
          </View>
        </View>
      </View>
      <View style={styles.invitation}>
        <Ionicons aria-hidden name="happy-outline" size={22} color={Colors.primaryColor} />
        <T title="rate_seller" size={16} color={Colors.primaryColor} />
      </View>
    </Pressable>
  );
}

const Box = ({ children, isLast = false }: { children: ReactNode; isLast?: boolean }) => (
  <View style={[styles.box, isLast && styles.lastBox]}>{children}</View>
);

const styles = StyleSheet.create({
  card: {
    justifyContent: 'space-between',
    height: moderateScale(170),
    marginEnd: 10,
    padding: 10,
    borderWidth: 3,
    borderColor: Colors.mediumGrey,
    borderRadius: 10,
  },
  order: { flexDirection: 'row', gap: 10 },
  picture: { width: 95, height: 95, borderRadius: 8 },
  details: { flex: 1, justifyContent: 'space-between' },
  boxes: { flexDirection: 'row', gap: 8 },
  box: { flexShrink: 1, paddingEnd: 8, borderEndWidth: 1, borderColor: Colors.mediumGrey },
  lastBox: { borderEndWidth: 0 },
  invitation: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingTop: 8,
    borderTopWidth: 1,
    borderColor: Colors.mediumGrey,
  },
});
