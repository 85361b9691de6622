import { Pressable, StyleSheet, View } from 'react-native';
import { Amount } from '#/components/amount';
import { ProductImageOptimized, T } from '#/components/basic';
import { itemsOf } from '#/core/base/items-of';
import type { SellerItemRecord } from '#/core/records';
import { isPromoted, isUnderReview, listingStatus } from '#/features/my-items/state/listing-rules';
import { Colors, quietTextColor } from '#/theme/colors';
import { Typography } from '#/theme/typography';

interface MyItemListCardProps {
  item: SellerItemRecord;
  selectItem: (item: SellerItemRecord) => void;
  /** A draft has no status. */
  draft?: boolean;
}

/** A listing or draft in its seller's lists. */
export function MyItemListCard({ item, selectItem, draft = false }: MyItemListCardProps) {
  const [picture] = itemsOf(item.images);
  return (
    <Pressable
      role="button"
      disabled={isUnderReview(item)}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      onPress={() => selectItem(item)}
    >
      <ProductImageOptimized key={picture} url={picture} isThumb useFallback style={styles.picture} />
      <View style={[styles.texts, !draft && styles.spread]}>
        <T
          title={item.title || 'unnamed'}
          isPlain={Boolean(item.title)}
          intlType="myitems"
          numberOfLines={2}
          textStyle={draft ? Typography.style.standardU() : [Typography.style.standardBold(), styles.title]}
        />
        <Price item={item} />
        {!draft && <Status item={item} />}
      </View>
    </Pressable>
  );
}

function Price({ item }: { item: SellerItemRecord }) {
  const { salePrice, discountedPrice, currency } = item;
  if (!salePrice || !currency) return <T title="empty_price" intlType="myitems" color={quietTextColor} />;
  const isLower = isPromoted(item);
  return (
    <View style={styles.prices}>
      <Amount
        price={isLower ? discountedPrice : salePrice}
        currencyCode={currency}
        withCode
        textStyle={Typography.style.standardBold()}
      />
      {isLower && (
        <Amount isFormer price={salePrice} currencyCode={currency} withCode color={Colors.linkColor} />
      )}
    </View>
  );
}

function Status({ item }: { item: SellerItemRecord }) {
  const status = listingStatus(item);
  const light = Typography.style.smallTextLight();
  return (
    <View style={styles.status}>
      <T title={status} intlType="myitems" textStyle={[light, styles.words]} />
      {status === 'reject_by_admin' && item.rejectionReason ? (
        <T isPlain title={item.rejectionReason} color={Colors.dangerRed} textStyle={light} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 16, padding: 16 },
  pressed: { backgroundColor: Colors.dropOptionGrey },
  picture: { width: '31%', maxWidth: 150, height: 130, borderRadius: 8, backgroundColor: Colors.lightGrey },
  texts: { flex: 1, gap: 8, paddingVertical: 4 },
  spread: { justifyContent: 'space-between' },
  title: { width: '90%' },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 10 },
  status: { gap: 2 },
  words: { textTransform: 'capitalize' },
});
