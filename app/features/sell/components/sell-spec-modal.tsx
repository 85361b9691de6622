import { useRef, useState } from 'react';
import { FlatList, Pressable, StyleSheet } from 'react-native';
import { T } from '#/components/basic';
import { SearchBar } from '#/components/composite';
import { SearchSheet } from '#/components/search-sheet';
import { itemsOf } from '#/core/base/items-of';
import { localText, nameContains } from '#/core/local-name';
import type { SpecAttributeRecord, SpecOption } from '#/core/records';
import { useLanguage } from '#/i18n/use-translation';
import { useWindowSize } from '#/platform/window-size';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { OptionRow } from './option-row';

interface OptionsProps {
  data: SpecAttributeRecord;
  /** Gets the option and its place among those shown. */
  selectingAttribute: (option: SpecOption, position: number) => void;
}

interface SellSpecModalProps extends Pick<OptionsProps, 'selectingAttribute'> {
  visible: boolean;
  visibleFun: () => void;
  /** The attribute to choose for; none until one has been pressed. */
  data?: SpecAttributeRecord | null;
}

/** Offers the values of one attribute: its sizes, its colours. */
export function SellSpecModal({ visible, visibleFun, data, selectingAttribute }: SellSpecModalProps) {
  const language = useLanguage();
  return (
    <SearchSheet
      visible={visible}
      visibleFun={visibleFun}
      title={localText(data?.name, language)}
      titleStyle={styles.title}
    >
      {data && <Options key={data.id} data={data} selectingAttribute={selectingAttribute} />}
    </SearchSheet>
  );
}

function Options({ data, selectingAttribute }: OptionsProps) {
  const options = itemsOf(data.options);
  const language = useLanguage();
  const list = useRef<FlatList<SpecOption>>(null);
  const [shown, setShown] = useState(options);
  const search = (text: string) => {
    const found = options.filter(({ value }) => nameContains(localText(value, language), text));
    // What matches nothing may be a slip of the finger: the options stay.
    if (found.length > 0) setShown(found);
    list.current?.scrollToOffset({ offset: 0, animated: true });
  };
  const isList = data.style === 'list';
  // Three cells and two gaps fill the sheet between its edges.
  const width = (useWindowSize().width - 40 - 2 * cellGap) / 3;
  return (
    <>
      <SearchBar textOnly placeholder="search" onChangeText={search} />
      <FlatList
        ref={list}
        data={shown}
        numColumns={isList ? 1 : 3}
        columnWrapperStyle={isList ? undefined : styles.rowOfCells}
        keyExtractor={({ id }) => id}
        keyboardShouldPersistTaps="handled"
        initialNumToRender={24}
        contentContainerStyle={[styles.options, isList && styles.list, data.style === 'grid' && styles.grid]}
        renderItem={({ item, index }) =>
          isList ? (
            <OptionRow
              isPlain
              title={localText(item.value, language)}
              onPress={() => selectingAttribute(item, index)}
            />
          ) : (
            <Pressable
              role="button"
              style={({ pressed }) => [styles.cell, { width }, pressed && styles.pressed]}
              onPress={() => selectingAttribute(item, index)}
            >
              <T title={localText(item.value, language)} isPlain numberOfLines={2} textStyle={styles.value} />
            </Pressable>
          )
        }
      />
    </>
  );
}

const cellGap = 8;

const styles = StyleSheet.create({
  title: { textTransform: 'capitalize' },
  options: { gap: cellGap, paddingTop: 12, paddingBottom: 40 },
  list: { gap: 0 },
  grid: { alignItems: 'center' },
  rowOfCells: { gap: cellGap },
  cell: {
    ...Mixins.rowCenter,
    minHeight: 60,
    padding: 10,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: Colors.verticalLineColor,
  },
  pressed: { opacity: 0.6 },
  value: { textAlign: 'center' },
});
