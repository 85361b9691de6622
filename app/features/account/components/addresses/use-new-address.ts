import { useEffect, useEffectEvent, useRef } from 'react';
import { useDispatch } from 'react-redux';
import { screenInFront } from '#/core/navigation/in-front';
import { navigate } from '#/core/navigation/navigation-service';
import type { AddressCaller } from '#/core/navigation/route-params';
import { usePermissions } from '#/device/hooks';
import { getGeoInfo } from '#/device/position';
import { AddressMapActions } from '#/features/account/state/address-map-slice';
import { MyAddressActions } from '#/features/account/state/my-addresses-slice';
import { useLocate } from './use-locate';

interface NewAddress {
  /** Who gets the new address. The address book keeps it for itself. */
  from?: AddressCaller;
  /** The same for item editing, whose steps lie in a stack of their own. */
  param?: 'edit';
  /** Looks where the phone is as soon as the page shows. Whoever needs no new address isn't told if that fails. */
  looksAhead?: boolean;
}

/**
 * Opens the map for a new address where the phone is. If it doesn't know, or may not tell, the user reads so, and the next
 * press opens the map all the same: there, a place can be found by its name.
 */
export function useNewAddress({ from, param, looksAhead = false }: NewAddress) {
  const dispatch = useDispatch();
  const { checkForLocationPermission } = usePermissions();
  const locate = useLocate();
  const hasLooked = useRef(false);
  const wasRefused = useRef(false);

  const lookAhead = useEffectEvent(async (isShown: () => boolean) => {
    const isAllowed = await checkForLocationPermission(true);
    if (!isShown()) return;
    wasRefused.current = !isAllowed;
    if (!isAllowed) return;
    const point = await getGeoInfo().catch(() => undefined);
    hasLooked.current = true;
    if (point) dispatch(AddressMapActions.currentPosition(point));
  });
  useEffect(() => {
    if (!looksAhead) return undefined;
    let isShown = true;
    void lookAhead(() => isShown);
    return () => {
      isShown = false;
    };
  }, [looksAhead]);

  return async () => {
    const isStillThere = screenInFront();
    dispatch(MyAddressActions.addressRouteParams({ param }));
    if (!hasLooked.current) {
      // Whoever has refused reads once where to change that, and may have done so by now.
      const wasTold = wasRefused.current;
      const isAllowed = await checkForLocationPermission(!wasTold);
      wasRefused.current = !isAllowed;
      hasLooked.current = Boolean(isAllowed);
      if (isAllowed ? !(await locate()) : !wasTold) return;
      if (!isStillThere()) return;
    }
    navigate('AddressMapScreen', { from });
  };
}
