import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ScrolledContainer, T, VarkooDivider } from '#/components/basic';
import { AddressCard, FooterButton } from '#/components/composite';
import { useNewAddress } from '#/features/account/components/addresses/use-new-address';
import { addressMapStateSelector } from '#/features/account/state/address-map-selectors';
import { myAddressesStateSelector } from '#/features/account/state/my-addresses-selectors';
import { useOwnItem } from '#/features/my-items/components/edit/use-own-item';
import { PickupAddressList } from '#/features/sell/components/pickup-address-list';
import shippingOptionsStateSelector from '#/features/sell/state/shipping-options-selectors';
import { ShippingOptionsActions } from '#/features/sell/state/shipping-options-slice';
import { Typography } from '#/theme/typography';

/** Changes where the courier collects a stored item. */
export default function EditPickupAddressScreen() {
  const dispatch = useDispatch();
  const { item, isDraft } = useOwnItem();
  const used = item?.pickupAddress;
  const { addresses } = useSelector(myAddressesStateSelector);
  const { editAddress, editLoading } = useSelector(shippingOptionsStateSelector);
  const { isLoadingCurrentPosition } = useSelector(addressMapStateSelector);
  const addAddress = useNewAddress({ param: 'edit' });

  const save = () => {
    if (!editAddress) return;
    const { editDraftPickupAddress, editListedPickupAddress } = ShippingOptionsActions;
    dispatch(isDraft ? editDraftPickupAddress(editAddress) : editListedPickupAddress(editAddress));
  };
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={styles.page}>
      <PickupAddressList
        header={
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
          ) : undefined
        }
        chosen={editAddress}
        onPick={(address) => dispatch(ShippingOptionsActions.editPickupAddress(address))}
      />
      <View style={styles.foot}>
        {addresses?.length ? (
          <FooterButton
            title="change_pickup_address"
            loading={editLoading}
            disabled={!editAddress || editLoading}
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

const styles = StyleSheet.create({
  page: { paddingTop: 0 },
  used: { marginBottom: 12 },
  bar: { marginHorizontal: -20 },
  foot: { paddingVertical: 12, paddingHorizontal: 20 },
});
