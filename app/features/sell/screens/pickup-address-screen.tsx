import { useEffect, useEffectEvent, useLayoutEffect } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { AnimatedLoader, ScrolledContainer, VarkooDivider } from '#/components/basic';
import { AddressCard } from '#/components/composite';
import { FailureNote } from '#/components/failure-note';
import { navigateBack } from '#/core/navigation/navigation-service';
import type { AddressRecord } from '#/core/records';
import { useSlice } from '#/core/store/use-slice';
import { webEngageLogEvent } from '#/device/marketing';
import { NoAddress } from '#/features/account/components/addresses/no-address';
import { addressMapReducer } from '#/features/account/state/address-map-slice';
import { myAddressesStateSelector } from '#/features/account/state/my-addresses-selectors';
import { MyAddressActions, myAddressesReducer } from '#/features/account/state/my-addresses-slice';
import shippingOptionsStateSelector from '#/features/sell/state/shipping-options-selectors';
import { ShippingOptionsActions } from '#/features/sell/state/shipping-options-slice';
import { Colors } from '#/theme/colors';

/** The saved addresses, of which the courier collects the item at one. */
export default function PickupAddressScreen() {
  useSlice('myAddresses', myAddressesReducer);
  useSlice('addressMap', addressMapReducer);
  const dispatch = useDispatch();
  const { addresses, cities, isLoading } = useSelector(myAddressesStateSelector);
  const { pickupAddress } = useSelector(shippingOptionsStateSelector);

  const loadMissing = useEffectEvent(() => {
    if (!addresses?.length) dispatch(MyAddressActions.addressRequest());
    if (cities.length === 0) dispatch(MyAddressActions.addressMetaRequest());
  });
  // Before the first frame, which would tell of a failure else.
  useLayoutEffect(() => loadMissing(), []);
  useEffect(() => webEngageLogEvent('Pickup Address Sell Screen'), []);

  const choose = (address: AddressRecord) => {
    dispatch(ShippingOptionsActions.pickupAddress(address));
    navigateBack();
  };
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={styles.page}>
      {isLoading ? (
        <AnimatedLoader size="large" color={Colors.primaryColor} loaderStyle={styles.loader} />
      ) : !addresses ? (
        <FailureNote onRetry={() => dispatch(MyAddressActions.addressRequest())} />
      ) : (
        <FlatList
          data={addresses}
          keyExtractor={({ id }) => id}
          contentContainerStyle={styles.list}
          ItemSeparatorComponent={Divider}
          ListEmptyComponent={NoAddress}
          renderItem={({ item }) => (
            <AddressCard
              checkBox
              hideTick
              sellPickup
              data={item}
              selected={item.id === pickupAddress?.id}
              onPress={() => choose(item)}
            />
          )}
        />
      )}
    </ScrolledContainer>
  );
}

const Divider = () => <VarkooDivider small marginStyle={styles.divider} />;

const styles = StyleSheet.create({
  page: { paddingTop: 0 },
  loader: { justifyContent: 'center' },
  list: { flexGrow: 1, paddingVertical: 12, paddingHorizontal: 20 },
  divider: { marginVertical: 12 },
});
