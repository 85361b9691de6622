import { useEffect } from 'react';
import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { useRoute, type RouteProp } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import { Loader, ScrolledContainer, T } from '#/components/basic';
import { FailureNote } from '#/components/composite';
import { navigateBack } from '#/core/navigation/navigation-service';
import type { MainRoutes } from '#/core/navigation/route-params';
import type { CategoryNodeRecord } from '#/core/records';
import { useSlice } from '#/core/store/use-slice';
import { CategoryProductsActions } from '#/features/browse/state/category-products-slice';
import { selectCategoryRootSelector } from '#/features/browse/state/select-category-selectors';
import { SelectCategoryActions, selectCategoryReducer } from '#/features/browse/state/select-category-slice';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';

/** Leads the product list below one level down. */
export default function SelectCategory() {
  useSlice('selectCategory', selectCategoryReducer);
  const dispatch = useDispatch();
  const { params } = useRoute<RouteProp<MainRoutes, 'SelectCategory'>>();
  const { categoryId } = params.selectedCategory;
  const { categoryData, hasFailed, isLoading } = useSelector(selectCategoryRootSelector);

  const load = () => dispatch(SelectCategoryActions.subCategoryRequest(categoryId));
  useEffect(() => {
    dispatch(SelectCategoryActions.subCategoryRequest(categoryId));
  }, [dispatch, categoryId]);
  const choose = ({ data: { id, name }, hasChilds }: CategoryNodeRecord) => {
    dispatch(
      CategoryProductsActions.pushCategory({
        categoryId: id,
        categoryName: name,
        categoryHasChild: hasChilds,
      }),
    );
    dispatch(CategoryProductsActions.categoryProductRequest({ categories: [id], limit: 20, offset: 0 }));
    navigateBack();
  };
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={styles.page}>
      {hasFailed && categoryData.length === 0 ? (
        <FailureNote onRetry={load} />
      ) : (
        <ScrollView>
          {categoryData.map((node) => (
            <Pressable key={node.data.id} role="button" style={styles.row} onPress={() => choose(node)}>
              <T title={node.data.name} isPlain textStyle={styles.name} />
            </Pressable>
          ))}
        </ScrollView>
      )}
      <Loader isVisible={isLoading} />
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 0 },
  row: { ...Mixins.columnCenter, minHeight: 52, borderBottomWidth: 1, borderColor: Colors.borderListColor },
  name: { textAlign: 'center' },
});
