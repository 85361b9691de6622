import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { Button } from '#/components/basic';
import type { AppliedFilter } from '#/core/records';
import { isNarrowing } from '#/features/browse/state/applied-filter';
import { FilterActions } from '#/features/browse/state/filter-slice';
import { NoProducts } from '#/features/product/components/product-list';

/** Says that nothing was found. Where a filter can be the reason, it can be taken away right here. */
export function NoMatches({ filter }: { filter: Partial<AppliedFilter> | null }) {
  const dispatch = useDispatch();
  return (
    <View style={styles.note}>
      <NoProducts />
      {isNarrowing(filter) && (
        <Button
          outline
          title="reset_all"
          buttonStyle={styles.button}
          onPress={() => dispatch(FilterActions.resetAll())}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ note: { alignItems: 'center' }, button: { minWidth: 180 } });
