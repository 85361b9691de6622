import { useEffectEvent, useLayoutEffect, useMemo, useState } from 'react';
import { useRoute, type RouteProp } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import { addressSchema } from '#/core/base/constants';
import type { StoreState } from '#/core/base/selectors';
import type { MainRoutes } from '#/core/navigation/route-params';
import { useLeaving } from '#/core/navigation/use-leaving';
import { useSlice } from '#/core/store/use-slice';
import { useYup } from '#/device/hooks';
import { AddressFormPage } from '#/features/account/components/addresses/address-form-page';
import { addAddressStateSelector } from '#/features/account/state/add-address-selectors';
import { AddAddressActions, addAddressReducer } from '#/features/account/state/add-address-slice';
import { fullNameOf } from '#/features/account/state/address-body';
import { AddressMapActions } from '#/features/account/state/address-map-slice';
import { myAddressSelector } from '#/features/account/state/my-addresses-selectors';
import { MyAddressActions } from '#/features/account/state/my-addresses-slice';

const emptyFields = Object.fromEntries(addressSchema.map(({ fieldName }) => [fieldName, '']));

/** A saved address, to change it. */
export default function EditAddress() {
  useSlice('addAddress', addAddressReducer);
  const dispatch = useDispatch();
  const { id } = useRoute<RouteProp<MainRoutes, 'EditAddressScreen'>>().params;
  const [addressOf] = useState(myAddressSelector);
  const address = useSelector((state: StoreState) => addressOf(state, id));
  const { addressFormSchemaServer } = useSelector(addAddressStateSelector);
  const { addressFormSchema } = useYup();
  // A rule for a field that the country doesn't have could never be met.
  const schema = useMemo(
    () => addressFormSchema.pick(addressFormSchemaServer?.map(({ fieldName }) => fieldName) ?? []),
    [addressFormSchema, addressFormSchemaServer],
  );

  const open = useEffectEvent(() => {
    const { areaId, cityId, area } = address;
    dispatch(
      MyAddressActions.selectAreaEditAddress(areaId ? { id: areaId, cityId, name: area?.name ?? '' } : null),
    );
    dispatch(AddAddressActions.paciResponse(null));
  });
  useLayoutEffect(() => open(), []);
  useLeaving(() => dispatch(AddressMapActions.clearAddressInfo()));

  return (
    <AddressFormPage
      editAddress
      addressData={address}
      schema={schema}
      initialValues={{
        ...emptyFields,
        ...address,
        area: address.area?.name ?? '',
        fullName: fullNameOf(address),
        mobileNumber: address.mobileNumber ?? '',
      }}
      onSubmit={(values) => dispatch(MyAddressActions.editAddressRequest(id, values))}
    />
  );
}
