import { Fragment, useLayoutEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useRoute, type RouteProp } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import { AnimatedLoader, Loader, ScrolledContainer, VarkooDivider } from '#/components/basic';
import { AddressCard, FailureNote, FooterButton, VarkoAlert } from '#/components/composite';
import { navigate, navigateBack } from '#/core/navigation/navigation-service';
import type { MainRoutes } from '#/core/navigation/route-params';
import type { AddressRecord, Id } from '#/core/records';
import { useSlice } from '#/core/store/use-slice';
import { NoAddress } from '#/features/account/components/addresses/no-address';
import { useNewAddress } from '#/features/account/components/addresses/use-new-address';
import { addressMapStateSelector } from '#/features/account/state/address-map-selectors';
import { addressMapReducer } from '#/features/account/state/address-map-slice';
import { myAddressesStateSelector } from '#/features/account/state/my-addresses-selectors';
import { MyAddressActions, myAddressesReducer } from '#/features/account/state/my-addresses-slice';
import { CheckoutActions } from '#/features/checkout/state/checkout-slice';
import { Colors } from '#/theme/colors';

/** The address book. The checkout opens it to let the buyer choose. */
export default function MyAddress() {
  useSlice('myAddresses', myAddressesReducer);
  useSlice('addressMap', addressMapReducer);
  const dispatch = useDispatch();
  const { type, from } = useRoute<RouteProp<MainRoutes, 'MyAddressScreen'>>().params ?? {};
  const isSelecting = type === 'SelectAddress';
  const { addresses, isLoading } = useSelector(myAddressesStateSelector);
  const { isLoadingCurrentPosition } = useSelector(addressMapStateSelector);
  const addAddress = useNewAddress({ from });
  const [isDeleting, setIsDeleting] = useState(false);
  const [addressToDelete, setAddressToDelete] = useState<Id>();

  // Before the first frame, which would say that there are none.
  useLayoutEffect(() => {
    dispatch(MyAddressActions.addressRequest());
    dispatch(MyAddressActions.addressMetaRequest());
  }, [dispatch]);

  const openCard = (address: AddressRecord) => {
    if (isSelecting) {
      dispatch(CheckoutActions.selectDeliveryAddress(address));
      navigateBack();
    } else {
      navigate('EditAddressScreen', { id: address.id });
    }
  };

  return (
    <ScrolledContainer safeEdgesBottom containerStyle={styles.page}>
      {isLoading ? (
        <AnimatedLoader size="large" color={Colors.primaryColor} loaderStyle={styles.loader} />
      ) : !addresses ? (
        <FailureNote onRetry={() => dispatch(MyAddressActions.addressRequest())} />
      ) : (
        <ScrollView contentContainerStyle={styles.list}>
          {addresses.map((address, index) => (
            <Fragment key={address.id}>
              {index > 0 && <VarkooDivider small marginStyle={styles.divider} />}
              <AddressCard
                isAnimated
                index={index}
                data={address}
                readOnly={isSelecting}
                hideTick={isSelecting}
                onPress={() => openCard(address)}
                onEditIconPress={() => openCard(address)}
                onDeleteIconPress={() => {
                  setAddressToDelete(address.id);
                  setIsDeleting(true);
                }}
              />
            </Fragment>
          ))}
          {addresses.length === 0 && <NoAddress />}
        </ScrollView>
      )}
      <FooterButton title="add_address" footerButtonStyle={styles.foot} onPress={() => void addAddress()} />
      <Loader isVisible={isLoadingCurrentPosition} />
      <VarkoAlert
        visible={isDeleting}
        visibleFun={() => setIsDeleting(false)}
        message="address_warning"
        intlType="address"
        onYesPress={() => addressToDelete && dispatch(MyAddressActions.removeAddressRequest(addressToDelete))}
      />
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 0 },
  loader: { justifyContent: 'center' },
  list: { flexGrow: 1, paddingVertical: 12, paddingHorizontal: 20 },
  divider: { marginVertical: 12 },
  foot: { flexGrow: 0, paddingHorizontal: 20, paddingVertical: 12 },
});
