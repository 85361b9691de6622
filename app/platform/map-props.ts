import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface Coordinates {
  latitude: number;
  longitude: number;
}

/** From where a map is looked at. Browsers know only flat maps with the north above: they go by centre and zoom. */
export interface MapCamera {
  center: Coordinates;
  pitch: number;
  heading: number;
  altitude: number;
  zoom: number;
}

export interface MapHandle {
  animateCamera: (camera: MapCamera, options: { duration: number }) => void;
}

export interface MapViewProps {
  ref?: Ref<MapHandle>;
  initialCamera: MapCamera;
  /** Gets the centre of the map each time it has come to rest. Some phones count the first picture as such a time. */
  onRegionChangeComplete?: (center: Coordinates) => void;
  onPress?: () => void;
  onPanDrag?: () => void;
  style?: StyleProp<ViewStyle>;
}
