import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { Button, T } from '#/components/basic';
import { adjustEvent } from '#/core/base/constants';
import { useLocalDate } from '#/core/local-date';
import type { OrderRecord } from '#/core/records';
import { useSlice } from '#/core/store/use-slice';
import { useAdjust } from '#/device/hooks';
import { useMoney } from '#/features/checkout/components/use-money';
import { OrderDetailActions, orderDetailReducer } from '#/features/purchases/state/order-detail-slice';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';

/** What an order costs, when it was made, and its invoice once it is paid. */
export function DownloadInvoice({ data }: { data: OrderRecord }) {
  useSlice('orderDetail', orderDetailReducer);
  const dispatch = useDispatch();
  const { money } = useMoney(data.currency);
  const ordered = useLocalDate()(data.date).format('{date} {month-short}, {year}');
  const download = () => {
    useAdjust.trackEvent(adjustEvent.download_buyer_invoice);
    dispatch(OrderDetailActions.downloadInvoiceRequest(data.id, data.orderNumber));
  };
  return (
    <View style={styles.section}>
      <View style={styles.card}>
        <T title="total" intlType="product" color={Colors.white} />
        <T
          isPlain
          title={money(data.price)}
          color={Colors.white}
          textStyle={[Typography.style.header1(), styles.total]}
        />
        <View style={styles.line}>
          <T isDate title={ordered} color={Colors.white} />
          <View style={styles.divider} />
          <T isPlain title={data.orderNumber && `#${data.orderNumber}`} color={Colors.white} />
        </View>
      </View>
      {data.status !== 'unpaid' && <Button outline title="download_invoice" onPress={download} />}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 16, padding: 20 },
  card: { gap: 8, padding: 20, borderRadius: 10, backgroundColor: Colors.primaryColor },
  total: { fontSize: 28 },
  line: { ...Mixins.rowStart, gap: 12 },
  divider: { width: 1, height: 14, backgroundColor: Colors.white },
});
