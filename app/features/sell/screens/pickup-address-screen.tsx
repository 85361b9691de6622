import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ScrolledContainer } from '#/components/basic';
import { navigateBack } from '#/core/navigation/navigation-service';
import type { AddressRecord } from '#/core/records';
import { webEngageLogEvent } from '#/device/marketing';
import { myAddressesStateSelector } from '#/features/account/state/my-addresses-selectors';
import { MyAddressActions } from '#/features/account/state/my-addresses-slice';
import { PickupAddressList } from '#/features/sell/components/pickup-address-list';
import shippingOptionsStateSelector from '#/features/sell/state/shipping-options-selectors';
import { ShippingOptionsActions } from '#/features/sell/state/shipping-options-slice';

/** The saved addresses, of which the courier collects the item at one. */
export default function PickupAddressScreen() {
  const dispatch = useDispatch();
  const { cities } = useSelector(myAddressesStateSelector);
  const { pickupAddress } = useSelector(shippingOptionsStateSelector);

  const loadCities = useEffectEvent(() => {
    if (cities.length === 0) dispatch(MyAddressActions.addressMetaRequest());
  });
  useEffect(() => {
    loadCities();
    webEngageLogEvent('Pickup Address Sell Screen');
  }, []);

  const choose = (address: AddressRecord) => {
    dispatch(ShippingOptionsActions.pickupAddress(address));
    navigateBack();
  };
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={styles.page}>
      <PickupAddressList sellPickup chosen={pickupAddress} onPick={choose} />
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({ page: { paddingTop: 0 } });
