import { useLayoutEffect, useMemo } from 'react';
import { useRoute, type RouteProp } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import type { MainRoutes } from '#/core/navigation/route-params';
import { useLeaving } from '#/core/navigation/use-leaving';
import { marketSelector } from '#/core/preference/preference-selectors';
import { selectUserProfile } from '#/core/session/root-selectors';
import { useSlice } from '#/core/store/use-slice';
import { useYup } from '#/device/hooks';
import { AddressFormPage } from '#/features/account/components/addresses/address-form-page';
import { addAddressStateSelector } from '#/features/account/state/add-address-selectors';
import { AddAddressActions, addAddressReducer } from '#/features/account/state/add-address-slice';
import { fullNameOf } from '#/features/account/state/address-body';
import { AddressMapActions } from '#/features/account/state/address-map-slice';
import { MyAddressActions, myAddressesReducer } from '#/features/account/state/my-addresses-slice';

const userProfileOf = selectUserProfile();

/** A new address, by the list of what its country wants to know. */
export default function AddAddress() {
  useSlice('addAddress', addAddressReducer);
  useSlice('myAddresses', myAddressesReducer);
  const dispatch = useDispatch();
  const from = useRoute<RouteProp<MainRoutes, 'AddAddressScreen'>>().params?.from;
  const profile = useSelector(userProfileOf);
  const country = useSelector(marketSelector);
  const { addressFormSchemaServer = [] } = useSelector(addAddressStateSelector);
  const { addressValidationSchema } = useYup();
  // The form asks for both as one, and won't do without.
  const schema = useMemo(
    () => addressValidationSchema?.omit(['firstName', 'lastName']),
    [addressValidationSchema],
  );

  // Takes over nothing of an earlier form.
  useLayoutEffect(() => {
    dispatch(AddAddressActions.selectArea(null));
    dispatch(AddAddressActions.paciResponse(null));
    dispatch(MyAddressActions.addressMetaRequest());
  }, [dispatch]);
  useLeaving(() => dispatch(AddressMapActions.clearAddressInfo()));

  return (
    <AddressFormPage
      from={from}
      schema={schema}
      initialValues={{
        ...Object.fromEntries(addressFormSchemaServer.map(({ fieldName }) => [fieldName, ''])),
        country,
        label: '',
        default: false,
        fullName: fullNameOf(profile),
        mobileNumber: profile?.mobileNumber ?? '',
      }}
      onSubmit={(values) => dispatch(AddAddressActions.addingAddress(values, from))}
    />
  );
}
