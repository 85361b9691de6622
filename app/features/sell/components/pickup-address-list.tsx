import { useEffectEvent, useLayoutEffect, type ReactElement } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { AnimatedLoader, VarkooDivider } from '#/components/basic';
import { AddressCard, FailureNote } from '#/components/composite';
import type { AddressRecord } from '#/core/records';
import { useSlice } from '#/core/store/use-slice';
import { NoAddress } from '#/features/account/components/addresses/no-address';
import { addressMapReducer } from '#/features/account/state/address-map-slice';
import { myAddressesStateSelector } from '#/features/account/state/my-addresses-selectors';
import { MyAddressActions, myAddressesReducer } from '#/features/account/state/my-addresses-slice';
import { Colors } from '#/theme/colors';

interface PickupAddressListProps {
  /** Stands above the addresses. */
  header?: ReactElement;
  sellPickup?: boolean;
  chosen: AddressRecord | null;
  onPick: (address: AddressRecord) => void;
}

/** The seller's saved addresses, with the chosen one marked. Loads them where they are missing. */
export function PickupAddressList({ header, sellPickup, chosen, onPick }: PickupAddressListProps) {
  useSlice('myAddresses', myAddressesReducer);
  useSlice('addressMap', addressMapReducer);
  const dispatch = useDispatch();
  const { addresses, isLoading } = useSelector(myAddressesStateSelector);

  const load = () => dispatch(MyAddressActions.addressRequest());
  const loadMissing = useEffectEvent(() => {
    if (!addresses?.length) load();
  });
  // Before the first frame, which would otherwise tell of a failure.
  useLayoutEffect(() => loadMissing(), []);

  if (isLoading) {
    return <AnimatedLoader size="large" color={Colors.primaryColor} loaderStyle={styles.loader} />;
  }
  if (!addresses) return <FailureNote onRetry={load} />;
  return (
    <FlatList
      data={addresses}
      keyExtractor={({ id }) => id}
      contentContainerStyle={styles.list}
      ItemSeparatorComponent={Divider}
      ListEmptyComponent={NoAddress}
      ListHeaderComponent={header}
      renderItem={({ item }) => (
        <AddressCard
          checkBox
          hideTick
          sellPickup={sellPickup}
          data={item}
          selected={item.id === chosen?.id}
          onPress={() => onPick(item)}
        />
      )}
    />
  );
}

const Divider = () => <VarkooDivider small marginStyle={styles.divider} />;

const styles = StyleSheet.create({
  loader: { justifyContent: 'center' },
  list: { flexGrow: 1, paddingVertical: 12, paddingHorizontal: 20 },
  divider: { marginVertical: 12 },
});
