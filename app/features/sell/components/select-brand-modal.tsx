import { useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { Spinner, T } from '#/components/basic';
import { FailureNote, SearchBar } from '#/components/composite';
import { SearchSheet } from '#/components/search-sheet';
import { nameContains } from '#/core/local-name';
import type { BrandRecord } from '#/core/records';
import { Colors } from '#/theme/colors';
import { Typography } from '#/theme/typography';
import { OptionRow } from './option-row';

interface BrandListProps {
  brandsData: BrandRecord[];
  selectingBrand: (brand: BrandRecord) => void;
  /** The seller's brand is none of those. */
  selectingOtherBrand: () => void;
  /** Asks for every brand of the marketplace. */
  selectingViewAll: () => void;
  /** These are all brands, and not only those of the category. */
  viewAllPressed: boolean;
  isLoading: boolean;
  hasFailed: boolean;
  onRetry: () => void;
}

interface SelectBrandModalProps extends BrandListProps {
  visible: boolean;
  visibleFun: () => void;
}

/** Offers the brands of the category, a search among all brands, and the way out for every other one. */
export function SelectBrandModal({ visible, visibleFun, brandsData, ...rest }: SelectBrandModalProps) {
  // A list that could not be loaded leaves the last one in its place.
  const [known, setKnown] = useState(brandsData);
  if (brandsData.length > 0 && brandsData !== known) setKnown(brandsData);
  return (
    <SearchSheet visible={visible} visibleFun={visibleFun} title="select_brand" intlType="sell">
      <BrandList {...rest} brandsData={known} />
    </SearchSheet>
  );
}

/** Lives only while the sheet shows, so that each opening starts with an empty search. */
function BrandList({
  brandsData,
  selectingBrand,
  selectingOtherBrand,
  selectingViewAll,
  viewAllPressed,
  isLoading,
  hasFailed,
  onRetry,
}: BrandListProps) {
  const [search, setSearch] = useState('');
  const list = useRef<FlatList<BrandRecord>>(null);
  return (
    <>
      <SearchBar
        textOnly
        placeholder="search_brand"
        value={search}
        onFocus={selectingViewAll}
        onChangeText={(text) => {
          setSearch(text);
          list.current?.scrollToOffset({ offset: 0, animated: true });
        }}
      />
      <OptionRow
        title="other_brand"
        intlType="sell"
        color={Colors.primaryColor}
        onPress={selectingOtherBrand}
      />
      {isLoading ? (
        <Spinner size="large" style={styles.loader} />
      ) : (
        <FlatList
          ref={list}
          data={brandsData.filter(({ name }) => nameContains(name, search))}
          keyExtractor={({ id }) => id}
          keyboardShouldPersistTaps="handled"
          initialNumToRender={15}
          renderItem={({ item }) => (
            <OptionRow isPlain title={item.name} onPress={() => selectingBrand(item)} />
          )}
          // A list lays a style of its own over this element, which would take the place of a text's style.
          ListEmptyComponent={
            <View style={styles.empty}>
              {hasFailed ? <FailureNote onRetry={onRetry} /> : <T title="no_brand" intlType="sell" />}
            </View>
          }
          ListFooterComponent={
            <View style={styles.end}>
              {(!viewAllPressed || hasFailed) && (
                <OptionRow
                  title="view_all"
                  color={Colors.primaryColor}
                  textStyle={[Typography.weights.boldU(), styles.viewAll]}
                  onPress={selectingViewAll}
                />
              )}
            </View>
          }
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  loader: { marginTop: 40 },
  empty: { alignItems: 'center', padding: 24 },
  viewAll: { textTransform: 'capitalize' },
  // The last rows can be scrolled above the keyboard.
  end: { paddingBottom: 240 },
});
