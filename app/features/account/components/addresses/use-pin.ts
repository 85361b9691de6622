import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import { useLeaving } from '#/core/navigation/use-leaving';
import { addressMapStateSelector } from '#/features/account/state/address-map-selectors';
import { AddressMapActions, type MapPoint } from '#/features/account/state/address-map-slice';
import type { Coordinates } from '#/platform/map-props';

/** A tilted map comes to rest some metres beside the point that it was sent to. */
const tolerance = 0.00005;
const liesOn = (point: MapPoint | undefined, { latitude, longitude }: Coordinates) =>
  point !== undefined &&
  Math.abs(point.lat - latitude) < tolerance &&
  Math.abs(point.lng - longitude) < tolerance;

/** Keeps the point under the map's pin, and has its address looked up. */
export function usePin() {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const { movingPosition, selectedLocation } = useSelector(addressMapStateSelector);
  const [chosenBefore] = useState(selectedLocation);
  const resting = useRef<Coordinates>(undefined);
  /** The map is still on its way to this point, whose address has been asked for already. */
  const ahead = useRef<MapPoint>(undefined);

  const choose = (point: MapPoint) => {
    dispatch(AddressMapActions.reverseGeoLocation({ latitude: point.lat, longitude: point.lng }));
    dispatch(AddressMapActions.locationSelected(point));
  };
  const chooseAhead = (point: MapPoint) => {
    ahead.current = point;
    resting.current = { latitude: point.lat, longitude: point.lng };
    choose(point);
  };
  const handleOnRegionChangeComplete = (region: Coordinates) => {
    resting.current = region;
    // A form, or another map, can lie above this one.
    if (!navigation.isFocused()) return;
    dispatch(AddressMapActions.clearAddressInfo());
    const isKnown = liesOn(ahead.current, region);
    ahead.current = undefined;
    if (!isKnown) choose({ lat: region.latitude, lng: region.longitude });
  };

  // "Continue" can be pressed before the map is drawn, and must not go on with an earlier point.
  const open = useEffectEvent(() => {
    if (movingPosition) chooseAhead(movingPosition);
  });
  useEffect(() => open(), []);

  // Whoever comes back from the form finds the map as it was, and its pin counts again.
  const countAgain = useEffectEvent(() => {
    if (resting.current) handleOnRegionChangeComplete(resting.current);
  });
  useEffect(() => navigation.addListener('focus', () => countAgain()), [navigation]);

  // Whoever goes back has chosen nothing: a form below keeps its point.
  useLeaving(() => {
    dispatch(AddressMapActions.clearAddressInfo());
    if (chosenBefore) dispatch(AddressMapActions.locationSelected(chosenBefore));
  });

  return {
    handleOnRegionChangeComplete,
    /** Takes the map to a place that was found by its name. */
    handleGoogleAutoCompleteOnPress(point: MapPoint) {
      dispatch(AddressMapActions.movingPosition(point));
      chooseAhead(point);
    },
  };
}
