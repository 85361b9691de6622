import { use } from 'react';
import { StyleSheet, View } from 'react-native';
import FontAwesome5 from '@expo/vector-icons/FontAwesome5';
import { useRoute, type RouteProp } from '@react-navigation/native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';
import { Button, Spinner, T } from '#/components/basic';
import { navigate } from '#/core/navigation/navigation-service';
import type { MainRoutes } from '#/core/navigation/route-params';
import { addressMapStateSelector } from '#/features/account/state/address-map-selectors';
import { AddressMapActions } from '#/features/account/state/address-map-slice';
import { mapAddressInfo } from '#/features/account/state/map-address-info';
import { useLanguage } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { moderateScale } from '#/theme/scale';
import { Typography } from '#/theme/typography';

/** Says which address lies under the map's pin, and goes on to the form with it. */
export function AddressMapModal() {
  const dispatch = useDispatch();
  const { params } = useRoute<RouteProp<MainRoutes, 'AddressMapScreen'>>();
  const { placeDetails, modalLoader, selectedLocation } = useSelector(addressMapStateSelector);
  const bottom = use(SafeAreaInsetsContext)?.bottom ?? 0;
  const comma = useLanguage() === 'ar' ? '، ' : ', ';
  const info = mapAddressInfo(placeDetails);
  const text = [info.area, info.route, info.block, info.city].filter(Boolean).join(comma);

  const navigateToNextScreen = () => {
    if (params?.editAddress && params.id) navigate('EditAddressScreen', { id: params.id });
    else navigate('AddAddressScreen', { from: params?.from });
    // A map that lies above its form closes here, and takes back what it has chosen: the form gets it only now.
    dispatch(AddressMapActions.addressInfo(info));
    if (selectedLocation) dispatch(AddressMapActions.locationSelected(selectedLocation));
    dispatch(AddressMapActions.modalTogglerFun());
  };
  return (
    <View style={[styles.sheet, { paddingBottom: 16 + bottom }]}>
      <View style={styles.address}>
        <FontAwesome5
          aria-hidden
          name="map-marker-alt"
          size={moderateScale(31)}
          color={Colors.primaryColor}
        />
        {modalLoader ? (
          <Spinner />
        ) : (
          <T title={text} isPlain numberOfLines={2} textStyle={[Typography.style.standardU(), styles.text]} />
        )}
      </View>
      <Button title="continue" onPress={navigateToNextScreen} />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: {
    position: 'absolute',
    bottom: 0,
    start: 0,
    end: 0,
    gap: 12,
    padding: 16,
    borderTopStartRadius: 15,
    borderTopEndRadius: 15,
    backgroundColor: Colors.background,
    boxShadow: '0 -2px 12px rgba(0, 0, 0, 0.15)',
  },
  address: { ...Mixins.rowStart, gap: 12, minHeight: 48 },
  text: { flexShrink: 1 },
});
