import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/basic';
import { AddressCard } from '#/components/composite';
import type { AddressRecord } from '#/core/records';

interface PickUpAddressSectionProps {
  address: AddressRecord | null | undefined;
  /** Leads to the other addresses. */
  onPress: () => void;
}

/** Where the courier collects the item. */
export const PickUpAddressSection = ({ address, onPress }: PickUpAddressSectionProps) => (
  <View style={styles.section}>
    {address?.id ? (
      <AddressCard readOnly hideTick shippingOption data={address} onPress={onPress} />
    ) : (
      <Button outline title="select_add_pickup_address" onPress={onPress} />
    )}
  </View>
);

const styles = StyleSheet.create({ section: { paddingVertical: 16, paddingHorizontal: 20 } });
