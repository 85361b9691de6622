import { useState } from 'react';
import { Keyboard, Pressable, SectionList, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Spinner, T } from '#/components/basic';
import { FailureNote, SearchBar } from '#/components/composite';
import { SearchSheet } from '#/components/search-sheet';
import type { Area, City, Id } from '#/core/records';
import { searchAreas } from '#/features/account/state/find-areas';
import { myAddressesStateSelector } from '#/features/account/state/my-addresses-selectors';
import { MyAddressActions } from '#/features/account/state/my-addresses-slice';
import { Colors } from '#/theme/colors';
import { Typography } from '#/theme/typography';

interface AreaListProps {
  /** A key of the namespace "address". */
  searchPlaceholder: string;
  metaData: City[];
  sectionMetaData: { id: Id; name: string; data: Area[] }[];
  selectFunc: (area: Area) => void;
}
interface AddressMetaModalProps extends AreaListProps {
  title: string;
  visible: boolean;
  visibleFun: () => void;
}

/** Offers the areas of the country by their cities. */
export const AddressMetaModal = ({ title, visible, visibleFun, ...list }: AddressMetaModalProps) => (
  <SearchSheet visible={visible} visibleFun={visibleFun} title={title} intlType="address">
    <AreaList {...list} />
  </SearchSheet>
);

/** Lives only while the sheet shows, so that each opening starts with every area. */
function AreaList({ searchPlaceholder, metaData, sectionMetaData, selectFunc }: AreaListProps) {
  const dispatch = useDispatch();
  const { citiesFailed } = useSelector(myAddressesStateSelector);
  const [text, setText] = useState('');
  if (metaData.length === 0) {
    return citiesFailed ? (
      <FailureNote onRetry={() => dispatch(MyAddressActions.addressMetaRequest())} />
    ) : (
      <Spinner size="large" style={styles.loader} />
    );
  }
  return (
    <>
      <SearchBar
        textOnly
        placeholder={searchPlaceholder}
        intlType="address"
        value={text}
        onChangeText={setText}
      />
      <SectionList
        sections={searchAreas(sectionMetaData, text)}
        keyExtractor={({ id }) => id}
        stickySectionHeadersEnabled={false}
        keyboardShouldPersistTaps="handled"
        onScrollBeginDrag={Keyboard.dismiss}
        renderSectionHeader={({ section }) => (
          <T
            role="heading"
            title={section.name}
            isPlain
            textStyle={[Typography.style.standardBold(), styles.city]}
          />
        )}
        renderItem={({ item }) => (
          <Pressable
            role="button"
            style={({ pressed }) => [styles.area, pressed && styles.pressed]}
            onPress={() => selectFunc(item)}
          >
            <T title={item.name} isPlain textStyle={Typography.style.standardU()} />
          </Pressable>
        )}
        ListEmptyComponent={
          <View style={styles.none}>
            <T title="no_city" intlType="address" />
          </View>
        }
      />
    </>
  );
}

const line = { borderBottomWidth: 1, borderColor: Colors.borderListColor };

const styles = StyleSheet.create({
  loader: { marginTop: 40 },
  city: { ...line, paddingTop: 20, paddingBottom: 10 },
  area: { ...line, justifyContent: 'center', minHeight: 48, paddingHorizontal: 10 },
  pressed: { opacity: 0.6 },
  none: { alignItems: 'center', padding: 24 },
});
