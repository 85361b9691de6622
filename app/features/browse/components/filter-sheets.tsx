import { useDispatch, useSelector } from 'react-redux';
import { filterStateSelector } from '#/features/browse/state/filter-selectors';
import { FilterActions } from '#/features/browse/state/filter-slice';
import { ChoiceSheet, type ChoiceSheetProps } from './choice-sheet';

export function FilterCategoriesModal(sheet: ChoiceSheetProps) {
  const dispatch = useDispatch();
  const { categoryData, selectedCategoryData, requests } = useSelector(filterStateSelector);
  return (
    <ChoiceSheet
      {...sheet}
      offered={categoryData}
      chosen={selectedCategoryData}
      load={() => dispatch(FilterActions.filterCategoryRequest())}
      request={requests.categories}
      choose={(categories) => dispatch(FilterActions.selectCategories(categories))}
    />
  );
}

export function FilterBrandModal(sheet: ChoiceSheetProps) {
  const dispatch = useDispatch();
  const { brandData, selectedBrandData, requests } = useSelector(filterStateSelector);
  const load = () => dispatch(FilterActions.brandRequest());
  return (
    <ChoiceSheet
      {...sheet}
      searchHint="Search Brand"
      offered={brandData}
      chosen={selectedBrandData}
      load={load}
      request={requests.brands}
      choose={(brands) => dispatch(FilterActions.selectBrands(brands))}
      onClear={load}
    />
  );
}

export function FilterItemConditionModal(sheet: ChoiceSheetProps) {
  const dispatch = useDispatch();
  const { itemConditionData, selectedItemConditionData, requests } = useSelector(filterStateSelector);
  return (
    <ChoiceSheet
      {...sheet}
      offered={itemConditionData}
      chosen={selectedItemConditionData}
      load={() => dispatch(FilterActions.itemConditionRequest())}
      request={requests.conditions}
      choose={(conditions) => dispatch(FilterActions.selectItemConditions(conditions))}
    />
  );
}
