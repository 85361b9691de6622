import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Loader, ScrolledContainer } from '#/components/basic';
import { FailureNote, SearchBar } from '#/components/composite';
import { CategoryNotFound } from '#/components/feature';
import { useCountryCode } from '#/core/preference/use-country-code';
import { useSlice } from '#/core/store/use-slice';
import { CategoryTree } from '#/features/browse/components/category-tree';
import { VoiceButton } from '#/features/browse/components/voice-button';
import { categoriesRootSelector } from '#/features/browse/state/categories-selectors';
import { CategoriesActions, categoriesReducer } from '#/features/browse/state/categories-slice';
import { searchCategories } from '#/features/browse/state/category-search';

/** All categories of the shop, and a search among them. */
export default function Categories() {
  useSlice('categories', categoriesReducer);
  const dispatch = useDispatch();
  const country = useCountryCode();
  const { categoryList, hasFailed, isLoading, searchValue } = useSelector(categoriesRootSelector);
  const tree = searchCategories(categoryList, searchValue);

  const load = () => dispatch(CategoriesActions.categoryTreeRequest());
  useEffect(() => {
    dispatch(CategoriesActions.categoryTreeRequest());
  }, [dispatch, country]);
  const search = (keyword: string) => dispatch(CategoriesActions.setKeyword(keyword));
  return (
    <ScrolledContainer containerStyle={styles.page}>
      <SearchBar
        placeholder="search_category"
        value={searchValue}
        searchBarStyle={styles.search}
        rightIcon={<VoiceButton onText={search} />}
        onChangeText={search}
      />
      {hasFailed ? (
        <FailureNote onRetry={load} />
      ) : (
        // Another keyword or country starts from the first tab again, with every row closed.
        <CategoryTree key={`${country} ${searchValue}`} tree={tree} />
      )}
      {searchValue !== '' && !isLoading && !hasFailed && tree.length === 0 && (
        <CategoryNotFound searchValue={searchValue} />
      )}
      <Loader isVisible={isLoading} />
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 0 },
  search: { marginHorizontal: 14, marginBottom: 8 },
});
