import { useEffectEvent, useLayoutEffect } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { AnimatedLoader, ScrolledContainer, T, VarkooDivider } from '#/components/basic';
import { AddressCard, FooterButton } from '#/components/composite';
import { FailureNote } from '#/components/failure-note';
import { useSlice } from '#/core/store/use-slice';
import { NoAddress } from '#/features/account/components/addresses/no-address';
import { useNewAddress } from '#/features/account/components/addresses/use-new-address';
import { addressMapStateSelector } from '#/features/account/state/address-map-selectors';
import { addressMapReducer } from '#/features/account/state/address-map-slice';
import { myAddressesStateSelector } from '#/features/account/state/my-addresses-selectors';
import { MyAddressActions, myAddressesReducer } from '#/features/account/state/my-addresses-slice';
import { myItemsStateSelector, selectedListing } from '#/features/my-items/state/my-items-selectors';
import shippingOptionsStateSelector from '#/features/sell/state/shipping-options-selectors';
import { ShippingOptionsActions } from '#/features/sell/state/shipping-options-slice';
import { Colors } from '#/theme/colors';
import { Typography } from '#/theme/typography';

/** Changes where the courier collects a stored item. */
export default function EditPickupAddressScreen() {
  useSlice('myAddresses', myAddressesReducer);
  useSlice('addressMap', addressMapReducer);
  const dispatch = useDispatch();
  const used = useSelector(selectedListing)?.pickupAddress;
  const { isDraft } = useSelector(myItemsStateSelector);
  const { addresses, isLoading } = useSelector(myAddressesStateSelector);
  const { pickupAddress, editLoading } = useSelector(shippingOptionsStateSelector);
  const { isLoadingCurrentPosition } = useSelector(addressMapStateSelector);
  const addAddress = useNewAddress({ param: 'edit' });

  const load = () => dispatch(MyAddressActions.addressRequest());
  const loadMissing = useEffectEvent(() => {
    if (!addresses?.length) load();
  });
  // Before the first frame, which would tell of a failure else.
  useLayoutEffect(() => loadMissing(), []);

  const save = () =>
    dispatch(
      isDraft
        ? ShippingOptionsActions.editDraftPickupAddress()
        : ShippingOptionsActions.editListedPickupAddress(),
    );
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={styles.page}>
      {isLoading ? (
        <AnimatedLoader size="large" color={Colors.primaryColor} loaderStyle={styles.loader} />
      ) : !addresses ? (
        <FailureNote onRetry={load} />
      ) : (
        <FlatList
          data={addresses}
          keyExtractor={({ id }) => id}
          contentContainerStyle={styles.list}
          ItemSeparatorComponent={Divider}
          ListEmptyComponent={NoAddress}
          ListHeaderComponent={
            used?.id ? (
              <View>
                <T
                  title="address_used"
                  intlType="address"
                  textStyle={[Typography.style.header3(), styles.used]}
                />
                <AddressCard readOnly hideTick data={used} />
                <VarkooDivider marginStyle={styles.bar} />
              </View>
            ) : null
          }
          renderItem={({ item }) => (
            <AddressCard
              checkBox
              hideTick
              data={item}
              selected={item.id === pickupAddress?.id}
              onPress={() => dispatch(ShippingOptionsActions.pickupAddress(item))}
            />
          )}
        />
      )}
      <View style={styles.foot}>
        {addresses?.length ? (
          <FooterButton
            title="change_pickup_address"
            loading={editLoading}
            disabled={!pickupAddress || editLoading}
            onPress={save}
          />
        ) : (
          <FooterButton
            title="add_address"
            loading={isLoadingCurrentPosition}
            onPress={() => void addAddress()}
          />
        )}
      </View>
    </ScrolledContainer>
  );
}

const Divider = () => <VarkooDivider small marginStyle={styles.divider} />;

const styles = StyleSheet.create({
  page: { paddingTop: 0 },
  loader: { justifyContent: 'center' },
  list: { flexGrow: 1, paddingVertical: 12, paddingHorizontal: 20 },
  used: { marginBottom: 12 },
  bar: { marginHorizontal: -20 },
  divider: { marginVertical: 12 },
  foot: { paddingVertical: 12, paddingHorizontal: 20 },
});
