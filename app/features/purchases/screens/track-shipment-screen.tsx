import { ScrollView, StyleSheet } from 'react-native';
import { useRoute, type RouteProp } from '@react-navigation/native';
import { ScrolledContainer, VarkooDivider } from '#/components/basic';
import { ShippingDetails, Tracking, TrackShipmentStatus } from '#/components/feature';
import type { MainRoutes } from '#/core/navigation/route-params';

/** Where a parcel is. */
export default function TrackShipmentScreen() {
  const { data } = useRoute<RouteProp<MainRoutes, 'TrackShipment'>>().params;
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={styles.page}>
      <ScrollView contentContainerStyle={styles.sections}>
        <TrackShipmentStatus data={data} />
        <VarkooDivider noMargin marginStyle={styles.firstDivider} />
        <ShippingDetails data={data.shippingAddress} title="delivery_address" />
        <VarkooDivider />
        <Tracking data={data} />
      </ScrollView>
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 0 },
  sections: { paddingBottom: 24 },
  firstDivider: { marginBottom: 20 },
});
