import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { FilterByItem, PriceRangeSeekbar } from '#/components/composite';
import { filterStateSelector } from '#/features/browse/state/filter-selectors';
import { FilterHeading } from './filter-heading';

interface FilterByProps {
  /** Each opens the sheet of its row. */
  catModalShow: () => void;
  brandModalShow: () => void;
  itemConditionModalShow: () => void;
  hideBrands?: boolean;
  hideCategories?: boolean;
}

export function FilterBy({
  catModalShow,
  brandModalShow,
  itemConditionModalShow,
  hideBrands = false,
  hideCategories = false,
}: FilterByProps) {
  const { selectedCategoryData, selectedBrandData, selectedItemConditionData } =
    useSelector(filterStateSelector);
  return (
    <View>
      <FilterHeading title="filter_by" />
      <PriceRangeSeekbar />
      {!hideCategories && (
        <FilterByItem
          title="categories"
          intlType="filter"
          selectedItems={selectedCategoryData}
          onPress={catModalShow}
        />
      )}
      {!hideBrands && (
        <FilterByItem
          title="brands"
          intlType="filter"
          selectedItems={selectedBrandData}
          onPress={brandModalShow}
        />
      )}
      <FilterByItem
        title="item_condition"
        intlType="filter"
        selectedItems={selectedItemConditionData}
        onPress={itemConditionModalShow}
      />
    </View>
  );
}
