import { StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { inReadingOrder } from '#/components/amount';
import { ProductImageOptimized, T } from '#/components/basic';
import { itemsOf } from '#/core/base/items-of';
import { useLocalDate } from '#/core/local-date';
import type { SellerReview } from '#/core/records';
import { Colors, quietTextColor } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';

/** What a buyer says of a seller, and of which item. */
export function ReviewCard({ review }: { review: SellerReview }) {
  const localDate = useLocalDate();
  const { rating, comment, createdOn, user, product } = review;
  const [picture] = itemsOf(product?.images);
  return (
    <View style={styles.card}>
      <ProductImageOptimized key={picture} url={picture} isThumb useFallback style={styles.picture} />
      <View style={styles.texts}>
        {comment ? <T isPlain title={comment} numberOfLines={4} /> : null}
        <T isPlain title={product?.title} numberOfLines={1} size={13} color={quietTextColor} />
        <View style={styles.line}>
          {rating ? (
            <>
              <Ionicons aria-hidden name="star" size={15} color={Colors.starGold} />
              <T title="rating" intlType="profile" value={inReadingOrder(`${rating}`)} size={13} />
            </>
          ) : null}
          <T isPlain title={user?.displayName} numberOfLines={1} size={13} textStyle={styles.name} />
          {createdOn && (
            <T isPlain title={localDate(createdOn).format('numeric-uk')} size={12} color={quietTextColor} />
          )}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: 12,
    marginHorizontal: 16,
    paddingVertical: 14,
    borderBottomWidth: 1,
    borderColor: Colors.borderListColor,
  },
  picture: { width: 58, height: 70, borderRadius: 6 },
  texts: { flex: 1, gap: 6 },
  line: { ...Mixins.rowStart, gap: 4 },
  name: { flex: 1 },
});
