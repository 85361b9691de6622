import { StyleSheet, View } from 'react-native';
import { ProductImageOptimized, T } from '#/components/basic';
import { itemsOf } from '#/core/base/items-of';
import { useLocalDate } from '#/core/local-date';
import type { OrderRecord } from '#/core/records';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';

/** The first date that an order has is shown. Every paid order thus shows when it was paid. */
const milestones = [
  'paidDate',
  'acceptedDate',
  'packedDate',
  'rejectedDate',
  'pickedDate',
  'deliveredDate',
  'deliveryDate',
  'confirmedDate',
  'completedDate',
  'outForPickupDate',
  'outForDeliveryDate',
] as const;

/** How far a parcel is, beside what is in it. */
export function TrackShipmentStatus({ data }: { data: OrderRecord }) {
  const localDate = useLocalDate();
  const reached = milestones.map((name) => data[name]).find(Boolean);
  const [picture] = itemsOf(data.productDetails?.images);
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <T isPlain title={data.status} color={Colors.linkColor} textStyle={Typography.style.standardBold()} />
        {reached && <T isDate title={localDate(reached).format('{date} {month}, {year}')} />}
      </View>
      <ProductImageOptimized key={picture} url={picture} isThumb useFallback style={styles.picture} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...Mixins.rowBetween, gap: 16, padding: 20 },
  texts: { flex: 1, gap: 6 },
  picture: { width: 90, height: 120, borderRadius: 8, backgroundColor: Colors.lightGrey },
});
