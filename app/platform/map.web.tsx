import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View, type ViewInstance } from 'react-native';
import { circleMarker, map as openMap, tileLayer, type LatLngTuple, type Map } from 'leaflet';
import 'leaflet/dist/leaflet.css';
import { buildSettings } from './build-settings';
import { localMarketplace } from './local-marketplace';
import type { Coordinates, MapViewProps } from './map-props';
import { position } from './position';
import { prefersLessMotion } from './reduced-motion';

const tiles = buildSettings.MAP_TILES || `${localMarketplace}tiles/{z}/{x}/{y}.png`;
const pair = ({ latitude, longitude }: Coordinates): LatLngTuple => [latitude, longitude];

/** A flat map with a dot where the browser is. */
export default function BrowserMap({
  ref,
  initialCamera,
  onRegionChangeComplete,
  onPress,
  onPanDrag,
  style,
}: MapViewProps) {
  const box = useRef<ViewInstance>(null);
  const map = useRef<Map>(undefined);

  const open = useEffectEvent(() => {
    const opened = openMap(box.current as unknown as HTMLElement, {
      center: pair(initialCamera.center),
      zoom: initialCamera.zoom,
      zoomControl: false,
    });
    tileLayer(tiles, { maxZoom: 19, attribution: '© OpenStreetMap' }).addTo(opened);
    map.current = opened;
    return opened;
  });
  const rest = useEffectEvent(() => {
    const { lat, lng } = map.current!.getCenter();
    onRegionChangeComplete?.({ latitude: lat, longitude: lng });
  });
  const press = useEffectEvent(() => onPress?.());
  const drag = useEffectEvent(() => onPanDrag?.());

  useEffect(() => {
    const opened = open();
    opened.on('moveend', () => rest());
    opened.on('click', () => press());
    opened.on('drag', () => drag());
    position.current(60_000).then(
      ({ lat, lng }) => map.current === opened && circleMarker([lat, lng], dot).addTo(opened),
      () => undefined,
    );
    return () => {
      map.current = undefined;
      // It would still tell of a size that it has just got.
      opened.remove().off();
    };
  }, []);

  useImperativeHandle(ref, () => ({
    animateCamera: ({ center, zoom }, { duration }) => {
      if (prefersLessMotion()) map.current?.setView(pair(center), zoom, { animate: false });
      else map.current?.flyTo(pair(center), zoom, { duration: duration / 1000 });
    },
  }));

  // The library itself only notices a new size of the window. A message above the map takes room from it, too.
  const fit = () => map.current?.invalidateSize({ debounceMoveend: true });
  return <View ref={box} style={[style, flat]} onLayout={fit} />;
}

const dot = { radius: 8, weight: 3, color: 'white', fillColor: '#2e96f2', fillOpacity: 1 };

/** The library reckons from the left, and lays its parts on each other by figures that must not reach the page. */
const flat = { direction: 'ltr', zIndex: 0 } as const;
