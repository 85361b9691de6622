import { useEffect, useEffectEvent, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { Button, Spinner } from '#/components/basic';
import { BottomSheet, FailureNote, FilterModalItem, SearchBar } from '#/components/composite';
import { nameContains } from '#/core/local-name';
import type { Id, Named } from '#/core/records';
import type { LookupOptions } from '#/i18n/translate';
import { moderateScale } from '#/theme/scale';
import { ChoiceCount } from './choice-count';

export interface ChoiceSheetProps {
  /** A key of the dictionary. */
  title: string;
  intlType?: LookupOptions['ns'];
  visible: boolean;
  /** Called to close. */
  visibleFun: () => void;
}

interface OwnProps<Item> extends ChoiceSheetProps {
  offered: Item[];
  chosen: Item[];
  /** Asks for what is offered. */
  load: () => void;
  /** How that request stands; nothing once it is answered. */
  request?: 'running' | 'failed';
  choose: (items: Item[]) => void;
  onClear?: () => void;
  /** Shown in a field that narrows the rows down. */
  searchHint?: string;
}

const idsOf = (items: Named[]): ReadonlySet<Id> => new Set(items.map(({ id }) => id));

/**
 * A sheet on which the user marks any number of things. The marks stay while its screen is open, also when the sheet
 * closes, but count only once they are applied.
 */
export function ChoiceSheet<Item extends Named>({
  offered,
  chosen,
  load,
  request,
  choose,
  onClear,
  searchHint,
  ...sheet
}: OwnProps<Item>) {
  const [marks, setMarks] = useState({ of: offered, ids: idsOf(chosen) });
  if (marks.of !== offered) setMarks({ of: offered, ids: idsOf(chosen) });

  const loadMissing = useEffectEvent(() => {
    if (offered.length === 0) load();
  });
  useEffect(() => loadMissing(), []);

  const toggle = (id: Id) => {
    const ids = new Set(marks.ids);
    if (!ids.delete(id)) ids.add(id);
    setMarks({ of: offered, ids });
  };
  const clear = () => {
    choose([]);
    setMarks({ of: offered, ids: new Set() });
    onClear?.();
    sheet.visibleFun();
  };
  const marked = offered.filter(({ id }) => marks.ids.has(id));
  const apply = () => {
    choose(marked);
    sheet.visibleFun();
  };

  return (
    <BottomSheet {...sheet} propagateSwipe isKeyboardAvoidView={Boolean(searchHint)}>
      {offered.length === 0 && request === 'failed' ? (
        <FailureNote onRetry={load} />
      ) : offered.length === 0 && request === 'running' ? (
        <Spinner size="large" style={styles.loader} />
      ) : (
        <ChoiceList offered={offered} ids={marks.ids} searchHint={searchHint} onPress={toggle} />
      )}
      {offered.length > 0 && (
        <View style={styles.buttons}>
          <Button outline title="clear_all" buttonStyle={styles.button} onPress={clear} />
          <Button
            iconRight
            title="apply"
            icon={<ChoiceCount isOnButton count={marked.length} />}
            buttonStyle={styles.button}
            onPress={apply}
          />
        </View>
      )}
    </BottomSheet>
  );
}

interface ChoiceListProps {
  offered: Named[];
  ids: ReadonlySet<Id>;
  searchHint?: string;
  onPress: (id: Id) => void;
}

/** Lives only while the sheet shows, so that each opening starts with an empty search. */
function ChoiceList({ offered, ids, searchHint, onPress }: ChoiceListProps) {
  const [search, setSearch] = useState('');
  return (
    <View style={[styles.area, searchHint !== undefined && styles.searchedArea]}>
      {searchHint !== undefined && (
        <SearchBar textOnly placeholder={searchHint} value={search} onChangeText={setSearch} />
      )}
      <FlatList
        data={offered.filter(({ name }) => nameContains(name, search))}
        extraData={ids}
        keyExtractor={({ id }) => id}
        keyboardShouldPersistTaps="handled"
        initialNumToRender={15}
        style={styles.list}
        renderItem={({ item: { id, name } }) => (
          <FilterModalItem title={name} isChecked={ids.has(id)} onPress={() => onPress(id)} />
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  loader: { margin: 48 },
  area: { flexShrink: 1, marginTop: 12 },
  // Keeps its height, whatever the search leaves.
  searchedArea: { height: moderateScale(520) },
  list: { flexShrink: 1 },
  buttons: { flexDirection: 'row', gap: 16, marginTop: 16 },
  button: { flex: 1 },
});
