import { lazy, Suspense, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import FontAwesome5 from '@expo/vector-icons/FontAwesome5';
import { useSelector } from 'react-redux';
import { T } from '#/components/basic';
import { SafePage } from '#/components/safe-page';
import { useSlice } from '#/core/store/use-slice';
import { AddressMapModal } from '#/features/account/components/addresses/address-map-modal';
import { Map } from '#/features/account/components/addresses/map';
import { PlacesBox } from '#/features/account/components/addresses/places-box';
import { usePin } from '#/features/account/components/addresses/use-pin';
import { addressMapStateSelector } from '#/features/account/state/address-map-selectors';
import { addressMapReducer } from '#/features/account/state/address-map-slice';
import { Colors, quietTextColor } from '#/theme/colors';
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
  return (
    <SafePage>
      <View style={styles.page}>
        {movingPosition ? (
          <>
            <Map
              userPosition={movingPosition}
              onRegionChangeComplete={handleOnRegionChangeComplete}
              onTouch={() => setIsSearching(false)}
            />
            <View style={styles.centre}>
              <FontAwesome5
                name="map-marker-alt"
                size={pinSize}
                color={Colors.primaryColor}
                style={styles.pin}
              />
            </View>
            <AddressMapModal />
          </>
        ) : (
          <NoMap />
        )}
        <PlacesBox
          isOpen={isSearching || !movingPosition}
          setIsOpen={setIsSearching}
          onPick={handleGoogleAutoCompleteOnPress}
        />
      </View>
    </SafePage>
  );
}

/** Some phones never find their position. Without an address, their users could neither buy nor sell: they search for it. */
const NoMap = () => (
  <ScrollView contentContainerStyle={styles.noMap}>
    <Suspense>
      <MaterialCommunityIcons
        aria-hidden
        name="map-marker-off"
        size={moderateScale(100)}
        color={Colors.iconGrey}
      />
    </Suspense>
    <T title="no_map" intlType="address" textStyle={[Typography.style.standardBold(), styles.noMapText]} />
    <T title="no_map_hint" intlType="address" color={quietTextColor} textStyle={styles.noMapText} />
  </ScrollView>
);

const pinSize = moderateScale(50);

const styles = StyleSheet.create({
  page: { flex: 1 },
  centre: { ...Mixins.indicator, pointerEvents: 'none' },
  // The tip stands on the middle of the map.
  pin: { height: 2 * pinSize, lineHeight: pinSize },
  // The search lies above it.
  noMap: { ...Mixins.columnCenter, flexGrow: 1, gap: 16, padding: 24, paddingTop: 130 },
  noMapText: { textAlign: 'center' },
});
