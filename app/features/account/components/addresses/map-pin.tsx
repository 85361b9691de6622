import { Pressable, StyleSheet } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { useSelector } from 'react-redux';
import { Spinner } from '#/components/basic';
import { screenInFront } from '#/core/navigation/in-front';
import { navigateAbove } from '#/core/navigation/navigation-service';
import type { MainRoutes } from '#/core/navigation/route-params';
import { usePermissions } from '#/device/hooks';
import { addressMapStateSelector } from '#/features/account/state/address-map-selectors';
import { useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { useLocate } from './use-locate';

interface MapPinProps {
  params: MainRoutes['AddressMapScreen'];
  disabled?: boolean;
}

/** Opens the map above the form, which stays as it is and gets the place that was found. */
export function MapPin({ params, disabled }: MapPinProps) {
  const t = useTranslation();
  const { movingPosition, isLoadingCurrentPosition } = useSelector(addressMapStateSelector);
  const { checkForLocationPermission } = usePermissions();
  const locate = useLocate();

  const openMap = async () => {
    const isStillThere = screenInFront();
    if (!(await checkForLocationPermission(true))) return;
    // The map opens where it was last, and the first time in this run where the phone is. It also opens without a position.
    if (!movingPosition) await locate();
    if (isStillThere()) navigateAbove('AddressMapScreen', params);
  };
  if (isLoadingCurrentPosition) return <Spinner />;
  return (
    <Pressable
      role="button"
      aria-label={t('location')}
      disabled={disabled}
      style={styles.pin}
      onPress={() => void openMap()}
    >
      <Ionicons name="location" size={24} color={Colors.primaryColor} />
    </Pressable>
  );
}

const styles = StyleSheet.create({ pin: { ...Mixins.columnCenter, width: 44, height: 44 } });
