import { useLayoutEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Loader, ScrolledContainer, TabButton, VarkooDivider } from '#/components/basic';
import { FailureNote, SearchBar, SearchByCategorySection, VerticalUserList } from '#/components/composite';
import { adjustEvent } from '#/core/base/constants';
import { useCountryCode } from '#/core/preference/use-country-code';
import { useSlice } from '#/core/store/use-slice';
import { useAdjust } from '#/device/attribution';
import { FoundProducts } from '#/features/browse/components/found-products';
import { VoiceButton } from '#/features/browse/components/voice-button';
import { searchRootSelector, selectUserList } from '#/features/browse/state/search-selectors';
import { SearchActions, searchReducer } from '#/features/browse/state/search-slice';
import { storeKeyword } from '#/features/browse/state/stored-keywords';
import { Colors } from '#/theme/colors';

type Tab = 'products' | 'users';
const tabs: Tab[] = ['products', 'users'];
const events = { products: adjustEvent.search_product, users: adjustEvent.search_user };
const sellersOf = selectUserList();

/** Finds products and sellers while the user types. */
export default function Search() {
  useSlice('search', searchReducer);
  const dispatch = useDispatch();
  const country = useCountryCode();
  const { searchValue, productData, isWithoutProducts, categoryData, isFindingUsers, isLoading, hasFailed } =
    useSelector(searchRootSelector);
  const sellers = useSelector(sellersOf);
  const [tab, setTab] = useState<Tab>('products');

  const loadCategories = () => dispatch(SearchActions.categoryRequest());
  useLayoutEffect(() => {
    dispatch(SearchActions.categoryRequest());
  }, [dispatch, country]);
  // Before the first frame, which would show the keyword of the last visit.
  useLayoutEffect(() => {
    dispatch(SearchActions.selectKeyword(''));
  }, [dispatch]);

  const find = (keywords: string) => {
    if (keywords === '') return;
    dispatch(SearchActions.searchProductRequest({ keywords }));
    dispatch(SearchActions.searchUserRequest({ keywords }));
  };
  const change = (text: string) => {
    dispatch(SearchActions.selectKeyword(text));
    find(text);
  };
  const submit = () => {
    if (searchValue !== '') void storeKeyword(searchValue);
    find(searchValue);
  };
  const choose = (chosen: Tab) => {
    useAdjust.trackEvent(events[chosen]);
    setTab(chosen);
  };
  return (
    <ScrolledContainer containerStyle={{ paddingTop: 0 }}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <SearchBar
          autoFocus
          placeholder="search_products_and_users"
          intlType="product"
          value={searchValue}
          rightIcon={<VoiceButton onText={change} />}
          onChangeText={change}
          onSubmitEditing={submit}
        />
        {searchValue !== '' && (
          <>
            <View role="tablist" style={styles.tabs}>
              {tabs.map((name) => (
                <View key={name} style={styles.tab}>
                  <TabButton
                    name={name}
                    isActive={name === tab}
                    activeColor={Colors.primaryColor}
                    containerStyle={styles.tabLabel}
                    click={() => choose(name)}
                  />
                </View>
              ))}
            </View>
            {hasFailed[tab] ? (
              <FailureNote onRetry={() => find(searchValue)} />
            ) : tab === 'products' ? (
              <FoundProducts {...{ searchValue, isWithoutProducts }} products={productData} />
            ) : (
              <VerticalUserList data={sellers} searchValue={searchValue} isLoading={isFindingUsers} />
            )}
          </>
        )}
        <VarkooDivider marginStyle={styles.divider} />
        {tab === 'products' &&
          (hasFailed.categories && categoryData.length === 0 ? (
            <FailureNote onRetry={loadCategories} />
          ) : (
            <SearchByCategorySection data={categoryData} />
          ))}
      </ScrollView>
      <Loader isVisible={isLoading} />
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 14, paddingBottom: 20 },
  tabs: { flexDirection: 'row', marginVertical: 16 },
  tab: { flex: 1 },
  tabLabel: { alignItems: 'center' },
  divider: { marginHorizontal: -14 },
});
