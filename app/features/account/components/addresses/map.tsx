import { useEffect, useRef } from 'react';
import { Keyboard, Pressable, StyleSheet, View } from 'react-native';
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { useSelector } from 'react-redux';
import { Spinner } from '#/components/basic';
import { later } from '#/components/later';
import { addressMapStateSelector } from '#/features/account/state/address-map-selectors';
import type { MapPoint } from '#/features/account/state/address-map-slice';
import { useTranslation } from '#/i18n/use-translation';
import type { MapHandle, MapViewProps } from '#/platform/map-props';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { moderateScale } from '#/theme/scale';

/** A large library, which nothing else needs. */
const MapView = later<MapViewProps>(
  () => import('#/platform/map'),
  () => <Spinner size="large" style={styles.map} />,
);

interface MapProps extends Pick<MapViewProps, 'onRegionChangeComplete'> {
  /** Where the map is centred. It moves there with each new one. */
  userPosition: MapPoint;
  onTouch: () => void;
}

const cameraAt = ({ lat, lng }: MapPoint) => ({
  center: { latitude: lat, longitude: lng },
  pitch: 2,
  heading: 20,
  altitude: 200,
  zoom: 18,
});
const moving = { duration: 1000 };

/** A map with a way back to where the phone is. */
export function Map({ userPosition, onTouch, ...rest }: MapProps) {
  const t = useTranslation('address');
  const { userCurrentPosition } = useSelector(addressMapStateSelector);
  const map = useRef<MapHandle>(null);
  const drawnAt = useRef(userPosition);

  useEffect(() => {
    if (userPosition === drawnAt.current) return;
    drawnAt.current = userPosition;
    map.current?.animateCamera(cameraAt(userPosition), moving);
  }, [userPosition]);

  const touch = () => {
    Keyboard.dismiss();
    onTouch();
  };
  return (
    <View style={styles.map}>
      <MapView
        ref={map}
        initialCamera={cameraAt(userPosition)}
        style={styles.map}
        onPress={touch}
        onPanDrag={touch}
        {...rest}
      />
      {userCurrentPosition && (
        <Pressable
          role="button"
          aria-label={t('currentLocation')}
          style={({ pressed }) => [styles.back, pressed && styles.pressed]}
          onPress={() => map.current?.animateCamera(cameraAt(userCurrentPosition), moving)}
        >
          <FontAwesome name="location-arrow" size={moderateScale(35)} color={Colors.primaryColor} />
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  map: { flex: 1 },
  back: {
    ...Mixins.circle(moderateScale(60), Colors.background),
    position: 'absolute',
    end: '3%',
    // Above the sheet with the address.
    bottom: moderateScale(185),
    boxShadow: '0 2px 6px rgba(0, 0, 0, 0.2)',
  },
  pressed: { opacity: 0.7 },
});
