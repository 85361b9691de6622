import type { Ref } from 'react';
import MapView, { PROVIDER_GOOGLE } from 'react-native-maps';
import type { MapViewProps } from './map-props';

/** Google's map, with a dot where the device is. */
export default function PhoneMap({ ref, ...rest }: MapViewProps) {
  return (
    <MapView
      ref={ref as Ref<MapView>}
      provider={PROVIDER_GOOGLE}
      showsUserLocation
      showsMyLocationButton={false}
      toolbarEnabled={false}
      // The centre that Android tells of a tilted map lies up to 100 metres beside the one that the user sees.
      pitchEnabled={false}
      {...rest}
    />
  );
}
