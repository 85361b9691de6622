import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Button } from '#/components/basic';
import { AddressCard } from '#/components/composite';
import { navigate } from '#/core/navigation/navigation-service';
import type { AddressRecord } from '#/core/records';
import { selectDefaultUserProfile } from '#/core/session/root-selectors';
import shippingOptionsStateSelector from '#/features/sell/state/shipping-options-selectors';

interface PickUpAddressSectionProps {
  /** Belongs to a stored item. */
  edit?: boolean;
  /** Where that item is collected now. */
  editSelectedAddress?: AddressRecord | null;
}

const defaultAddressOf = selectDefaultUserProfile();

/** Where the courier collects the item. A press leads to the other addresses. */
export function PickUpAddressSection({ edit = false, editSelectedAddress }: PickUpAddressSectionProps) {
  const { pickupAddress, shippingByVarkoo } = useSelector(shippingOptionsStateSelector);
  const defaultAddress = useSelector(defaultAddressOf);
  if (!shippingByVarkoo) return null;
  const address = pickupAddress?.id ? pickupAddress : edit ? editSelectedAddress : defaultAddress;
  const openAddresses = () => navigate(edit ? 'EditPickupAddressScreen' : 'PickupAddressScreen');
  return (
    <View style={styles.section}>
      {address?.id ? (
        <AddressCard readOnly hideTick shippingOption data={address} onPress={openAddresses} />
      ) : (
        <Button outline title="select_add_pickup_address" onPress={openAddresses} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ section: { paddingVertical: 16, paddingHorizontal: 20 } });
