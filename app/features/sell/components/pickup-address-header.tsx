import { useEffect, useEffectEvent } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { NavHeaderRight, Spinner } from '#/components/basic';
import { navigate } from '#/core/navigation/navigation-service';
import { usePermissions } from '#/device/hooks';
import { getGeoInfo } from '#/device/position';
import { addressMapStateSelector } from '#/features/account/state/address-map-selectors';
import { AddressMapActions } from '#/features/account/state/address-map-slice';
import { MyAddressActions } from '#/features/account/state/my-addresses-slice';
import { Colors } from '#/theme/colors';

/** A new address comes back to selling, and not to the address book. */
const forSelling = () => MyAddressActions.addressRouteParams({ param: 'sell' });

/** Leads to the map on which a new pickup address is found. The map opens where the phone is, if it may tell. */
export function PickupAddressHeader() {
  const dispatch = useDispatch();
  const { isLoadingCurrentPosition } = useSelector(addressMapStateSelector);
  const { checkForLocationPermission } = usePermissions();

  const locate = useEffectEvent(async () => {
    dispatch(AddressMapActions.currentPositionStart());
    try {
      if (!(await checkForLocationPermission())) throw new Error('The position is not for this app');
      // Before the position comes: by then the seller may have gone on to the address book, which keeps its own.
      dispatch(forSelling());
      dispatch(AddressMapActions.currentPosition(await getGeoInfo()));
    } catch {
      dispatch(AddressMapActions.currentPositionFinish());
    }
  });
  useEffect(() => void locate(), []);

  if (isLoadingCurrentPosition) return <Spinner />;
  return (
    <NavHeaderRight
      title="add_address"
      titleStyle={{ color: Colors.linkColor }}
      onPress={() => {
        dispatch(forSelling());
        navigate('AddressMapScreen');
      }}
    />
  );
}
