import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import { NavHeaderRight } from '#/components/basic';
import { navigate } from '#/core/navigation/navigation-service';
import type { MainRoutes } from '#/core/navigation/route-params';
import type { AppliedFilter } from '#/core/records';
import { countChoices } from '#/features/browse/state/applied-filter';
import { Colors } from '#/theme/colors';
import { ChoiceCount } from './choice-count';

type FilterParams = NonNullable<MainRoutes['Filter']> & {
  /** False for a list that has no filter. */
  isShown?: boolean;
  /** What the list is filtered by. */
  filter: Partial<AppliedFilter> | null;
};

/**
 * Puts the button into the header that opens the filter screen. It counts what is chosen there: a filter can come from
 * another list, and the shop would look empty for no reason. `listName` names a list that the filter screen has to
 * load anew. The other lists see for themselves that a filter was applied, and pass none.
 */
export function useFilterButton({
  isShown = true,
  filter,
  listName,
  brandId,
  hideBrands,
  hideCategories,
}: FilterParams) {
  const navigation = useNavigation();
  const count = countChoices(filter);
  useLayoutEffect(() => {
    if (!isShown) return;
    const open = () => navigate('Filter', { listName, brandId, hideBrands, hideCategories });
    navigation.setOptions({
      headerRight: () => (
        <NavHeaderRight
          label="filter"
          aria-selected={count > 0}
          aria-valuetext={count > 0 ? String(count) : undefined}
          onPress={open}
        >
          <Ionicons name="filter" size={25} color={Colors.textColor} />
          {count > 0 && (
            <View style={styles.count}>
              <ChoiceCount count={count} />
            </View>
          )}
        </NavHeaderRight>
      ),
    });
  }, [navigation, isShown, count, listName, brandId, hideBrands, hideCategories]);
}

const styles = StyleSheet.create({ count: { position: 'absolute', top: 0, end: -8 } });
