import { Fragment } from 'react';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { VarkooDivider } from '#/components/basic';
import { SortByItem } from '#/components/composite';
import { selectSortBy } from '#/features/browse/state/filter-selectors';
import { FilterActions } from '#/features/browse/state/filter-slice';
import type { ProductOrder } from '#/features/product/state/product-search';
import { FilterHeading } from './filter-heading';

const chosenOrder = selectSortBy();
const titles: Record<ProductOrder, string> = {
  relevence: 'relevance',
  latest: 'latest',
  price_LH: 'price_low_to_high',
  price_HL: 'price_high_to_low',
};

/** The orders that a list can have. Another press on the chosen one takes it off. */
export function SortBy() {
  const dispatch = useDispatch();
  const sortBy = useSelector(chosenOrder);
  return (
    <View>
      <FilterHeading title="sort_by" />
      {Object.entries(titles).map(([order, title], index) => (
        <Fragment key={order}>
          {index > 0 && <VarkooDivider small noMargin />}
          <SortByItem
            title={title}
            intlType="filter"
            isChecked={sortBy === order}
            onPress={() => dispatch(FilterActions.setSortBy(sortBy === order ? '' : order))}
          />
        </Fragment>
      ))}
    </View>
  );
}
