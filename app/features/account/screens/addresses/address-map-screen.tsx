import { lazy, Suspense, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import FontAwesome5 from '@expo/vector-icons/FontAwesome5';
import { useSelector } from 'react-redux';
import { T } from '#/components/basic';
import { useSlice } from '#/core/store/use-slice';
import { AddressMapModal } from '#/features/account/components/addresses/address-map-modal';
import { Map } from '#/features/account/components/addresses/map';
import { PlacesBox } from '#/features/account/components/addresses/places-box';
import { usePin } from '#/features/account/components/addresses/use-pin';
import { addressMapStateSelector } from '#/features/account/state/address-map-selectors';
import { addressMapReducer } from '#/features/account/state/address-map-slice';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { moderateScale } from '#/theme/scale';
import { Typography } from '#/theme/typography';

/** A large icon set, which is needed only where there is no map. */
const MaterialCommunityIcons = lazy(() => import('@expo/vector-icons/MaterialCommunityIcons'));

/** Finds the place of an address: by its name, or by moving the map under a pin. */
export default function AddressMap() {
  useSlice('addressMap', addressMapReducer);
  const { movingPosition } = useSelector(addressMapStateSelector);
  const { handleOnRegionChangeComplete, handleGoogleAutoCompleteOnPress } = usePin();
  const [isSearching, setIsSearching] = useState(false);
  if (movingPosition?.lat === undefined || movingPosition.lng === undefined) return <NoMap />;
  return (
    <View style={styles.page}>
      <Map
        userPosition={movingPosition}
        onRegionChangeComplete={handleOnRegionChangeComplete}
        onTouch={() => setIsSearching(false)}
      />
      <View style={styles.centre}>
        <FontAwesome5 name="map-marker-alt" size={pinSize} color={Colors.primaryColor} style={styles.pin} />
      </View>
      <AddressMapModal />
      <PlacesBox isOpen={isSearching} setIsOpen={setIsSearching} onPick={handleGoogleAutoCompleteOnPress} />
    </View>
  );
}

const NoMap = () => (
  <View style={[styles.page, styles.noMap]}>
    <Suspense>
      <MaterialCommunityIcons name="map-marker-off" size={moderateScale(100)} color={Colors.iconGrey} />
    </Suspense>
    <T
      title="Map is not available please try again"
      isPlain
      textStyle={[Typography.style.standardU(), styles.noMapText]}
    />
  </View>
);

const pinSize = moderateScale(50);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  centre: { ...Mixins.indicator, pointerEvents: 'none' },
  // The tip stands on the middle of the map.
  pin: { height: 2 * pinSize, lineHeight: pinSize },
  noMap: { ...Mixins.columnCenter, gap: 16, padding: 24 },
  noMapText: { textAlign: 'center' },
});
