import { useDispatch } from 'react-redux';
import { showFlashMessage } from '#/core/flash-messages';
import { getGeoInfo } from '#/device/position';
import { AddressMapActions } from '#/features/account/state/address-map-slice';

/** Finds out where the phone is and centres the map there. Completes with the point, or nothing once the user was told. */
export function useLocate() {
  const dispatch = useDispatch();
  return async () => {
    dispatch(AddressMapActions.currentPositionStart());
    try {
      const point = await getGeoInfo();
      dispatch(AddressMapActions.currentPosition(point));
      return point;
    } catch {
      dispatch(AddressMapActions.currentPositionFinish());
      showFlashMessage({ type: 'danger', message: 'position_not_found', ns: 'address' });
    }
  };
}
