import { useLayoutEffect } from 'react';
import { useNavigation } from '@react-navigation/native';
import { NavHeaderRight } from '#/components/basic';
import { navigate } from '#/core/navigation/navigation-service';
import type { MainRoutes } from '#/core/navigation/route-params';

type FilterParams = NonNullable<MainRoutes['Filter']> & {
  /** False for a list that has no filter. */
  isShown?: boolean;
};

/**
 * Puts the button into the header that opens the filter screen. `listName` names a list that the filter screen has to
 * load anew. The other lists see for themselves that a filter was applied, and pass none.
 */
export function useFilterButton({
  isShown = true,
  listName,
  brandId,
  hideBrands,
  hideCategories,
}: FilterParams = {}) {
  const navigation = useNavigation();
  useLayoutEffect(() => {
    if (!isShown) return;
    const open = () => navigate('Filter', { listName, brandId, hideBrands, hideCategories });
    navigation.setOptions({
      headerRight: () => <NavHeaderRight icon="filter" size={25} label="filter" onPress={open} />,
    });
  }, [navigation, isShown, listName, brandId, hideBrands, hideCategories]);
}
