import { useEffect, useRef, useState } from 'react';
import { Keyboard, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { useSelector } from 'react-redux';
import { Spinner, T } from '#/components/basic';
import { SearchBar } from '#/components/composite';
import { addressMapStateSelector } from '#/features/account/state/address-map-selectors';
import type { MapPoint } from '#/features/account/state/address-map-slice';
import { Colors, quietTextColor } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { useLocate } from './use-locate';
import { usePlaceSearch } from './use-place-search';

interface PlacesBoxProps {
  /** Whether the places show under the field. */
  isOpen: boolean;
  setIsOpen: (isOpen: boolean) => void;
  onPick: (point: MapPoint) => void;
}

/** Finds places by name, and the one where the phone is. */
export function PlacesBox({ isOpen, setIsOpen, onPick }: PlacesBoxProps) {
  const { isLoadingCurrentPosition } = useSelector(addressMapStateSelector);
  const { places, search, locate } = usePlaceSearch();
  const locatePhone = useLocate();
  const [text, setText] = useState('');
  const latestPick = useRef(0);
  // Whoever has left the map wants no place any more.
  useEffect(() => () => void (latestPick.current = -1), []);

  const pick = async (name: string, find: () => Promise<MapPoint | undefined>) => {
    const own = ++latestPick.current;
    setText(name);
    setIsOpen(false);
    Keyboard.dismiss();
    const point = await find();
    if (point && own === latestPick.current) onPick(point);
  };
  return (
    <View style={styles.box}>
      <SearchBar
        textOnly
        placeholder="search"
        intlType="address"
        value={text}
        searchBarStyle={styles.field}
        inputContainerStyle={styles.line}
        onFocus={() => setIsOpen(true)}
        onChangeText={(typed) => {
          setText(typed);
          search(typed);
        }}
      />
      {isOpen && (
        <ScrollView keyboardShouldPersistTaps="handled" style={styles.places}>
          <Pressable
            role="button"
            disabled={isLoadingCurrentPosition}
            style={styles.place}
            onPress={() => void pick('', locatePhone)}
          >
            <Ionicons aria-hidden name="locate" size={20} color={Colors.primaryColor} />
            <T title="currentLocation" intlType="address" color={Colors.primaryColor} />
            {isLoadingCurrentPosition && <Spinner />}
          </Pressable>
          {places.map((place) => {
            const { mainText, secondaryText } = place.structuredFormat;
            return (
              <Pressable
                key={place.placeId}
                role="button"
                style={styles.place}
                onPress={() => void pick(mainText.text, () => locate(place))}
              >
                <Ionicons aria-hidden name="location-outline" size={20} color={Colors.textColor} />
                <View style={styles.names}>
                  <T title={mainText.text} isPlain numberOfLines={1} />
                  {secondaryText && (
                    <T
                      title={secondaryText.text}
                      isPlain
                      numberOfLines={1}
                      size={12}
                      color={quietTextColor}
                    />
                  )}
                </View>
              </Pressable>
            );
          })}
        </ScrollView>
      )}
    </View>
  );
}

const shadow = { boxShadow: '0 2px 8px rgba(0, 0, 0, 0.2)', backgroundColor: Colors.background } as const;

const styles = StyleSheet.create({
  box: { position: 'absolute', top: 12, start: 12, end: 12, gap: 6 },
  field: { ...shadow, paddingHorizontal: 12, borderRadius: 8 },
  line: { borderBottomWidth: 0, marginBottom: 0 },
  places: { ...shadow, maxHeight: 260, borderRadius: 8 },
  place: { ...Mixins.rowStart, gap: 12, minHeight: 48, paddingVertical: 8, paddingHorizontal: 14 },
  names: { flex: 1 },
});
