import { Pressable, StyleSheet, View } from 'react-native';
import { Amount } from '#/components/amount';
import { T } from '#/components/basic';
import { AddressCard, IndicatorPoint } from '#/components/composite';
import { InfoButton } from '#/components/info-button';
import { useLocalDate } from '#/core/local-date';
import { navigate } from '#/core/navigation/navigation-service';
import type { OrderRecord } from '#/core/records';
import { isReturned, sellerTimeline } from '#/features/my-items/state/seller-order-rules';
import { Colors, quietTextColor } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';

/** The parts of an order's page. */
interface SectionProps {
  selectedItem: OrderRecord;
}

export const SectionTitle = ({ title }: { title: string }) => (
  <T
    role="heading"
    title={title}
    intlType="myitems"
    textStyle={[Typography.style.standardBold(), styles.title]}
  />
);

/** What the seller gets for the order. */
export const OrderEarningSection = ({ selectedItem }: SectionProps) => (
  <View style={[styles.section, styles.row]}>
    <View style={styles.label}>
      <T title="earning_from_this_order" intlType="myitems" textStyle={styles.title} />
      <InfoButton info="earning_this_offer" size={23} />
    </View>
    {selectedItem.sellerEarning !== undefined && (
      <Amount
        price={selectedItem.sellerEarning}
        currencyCode={selectedItem.currency}
        withCode
        textStyle={Typography.style.standardBold()}
      />
    )}
  </View>
);

export const OrderHelpSection = () => (
  <View style={styles.section}>
    <SectionTitle title="need_help" />
    <Pressable role="link" style={styles.link} onPress={() => navigate('NewContactUsRequest')}>
      <T title="contact_support" intlType="myitems" color={Colors.linkColor} />
    </Pressable>
  </View>
);

/** Where the courier collects the parcel. */
export const OrdersAddressSection = ({ selectedItem }: SectionProps) => (
  <View style={styles.section}>
    <SectionTitle title="selected_pickup_address" />
    {selectedItem.pickupAddress && <AddressCard readOnly hideTick data={selectedItem.pickupAddress} />}
  </View>
);

interface OrderLiveStatusProps {
  selectedItem: OrderRecord;
  /** Downloads the parcel's label. */
  printFunc: () => void;
  downloadLoader: boolean;
}

/** How far the order is, up to the payout. */
export function OrderLiveStatus({ selectedItem, printFunc, downloadLoader }: OrderLiveStatusProps) {
  const localDate = useLocalDate();
  const { acceptedDate, productDetails } = selectedItem;
  const steps = sellerTimeline(selectedItem);
  const openReturn = () =>
    navigate('ReturnDetails', { orderNumber: selectedItem.orderNumber, isPicked: true });
  return (
    <View style={styles.section}>
      <View style={styles.row}>
        <SectionTitle title="order_live_status" />
        {!isReturned(selectedItem) && (
          <Pressable role="link" disabled={downloadLoader} style={styles.link} onPress={printFunc}>
            <T
              title="print_shipping_label"
              intlType="myitems"
              color={downloadLoader ? quietTextColor : Colors.linkColor}
            />
          </Pressable>
        )}
      </View>
      <T
        title={productDetails?.shippingByVarkoo ? 'shipped_via_varko' : 'shipped_free'}
        intlType="myitems"
        color={quietTextColor}
      />
      {acceptedDate && (
        <T
          isDate
          title={localDate(acceptedDate).format('{day} {date} {month-short} {year}')}
          color={quietTextColor}
        />
      )}
      <View style={styles.steps}>
        {steps.map(({ text, date, opensReturn = false }, index) => (
          <IndicatorPoint
            key={text}
            intlType="statuses"
            indicatorText={text}
            indicatorDate={date}
            final={index === steps.length - 1}
            button={{ show: opensReturn, text: 'view', onPress: openReturn }}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 4, paddingHorizontal: 20 },
  row: { ...Mixins.rowBetween, gap: 12 },
  label: { ...Mixins.rowStart, flexShrink: 1, gap: 8 },
  title: { flexShrink: 1 },
  link: { justifyContent: 'center', alignSelf: 'flex-start', minHeight: 44 },
  steps: { marginTop: 16 },
});
