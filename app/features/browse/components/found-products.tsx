import { Pressable, StyleSheet, View } from 'react-native';
import { T } from '#/components/basic';
import { navigate } from '#/core/navigation/navigation-service';
import type { ProductRecord } from '#/core/records';
import { Colors } from '#/theme/colors';
import { NotFound } from './not-found';
import { SearchInCategorySection, type SearchCategoryItem } from './search-in-category-section';

interface FoundProductsProps {
  products: ProductRecord[];
  isWithoutProducts: boolean;
  searchValue: string;
}

/** The categories of some products, each name once, in the order of the products. */
export function currentAvailableCategories(products: ProductRecord[]): SearchCategoryItem[] {
  const found = new Map<string, SearchCategoryItem>();
  for (const { category } of products) {
    if (category && !found.has(category.name)) {
      found.set(category.name, { categoryName: category.name, categoryId: category.id });
    }
  }
  return [...found.values()];
}

/** Leads to everything that a keyword finds, or to what it finds in one category. */
export function FoundProducts({ products, isWithoutProducts, searchValue }: FoundProductsProps) {
  if (isWithoutProducts) return <NotFound title="we_cant_find_category" searchValue={searchValue} />;
  return (
    <View>
      <Pressable
        role="link"
        hitSlop={12}
        style={styles.all}
        onPress={() => navigate('SearchResult', { keyword: searchValue })}
      >
        <T title="view_all" color={Colors.primaryColor} textStyle={styles.allText} />
      </Pressable>
      <SearchInCategorySection data={currentAvailableCategories(products)} searchValue={searchValue} />
    </View>
  );
}

const styles = StyleSheet.create({
  all: { alignSelf: 'flex-end' },
  allText: { textTransform: 'capitalize' },
});
