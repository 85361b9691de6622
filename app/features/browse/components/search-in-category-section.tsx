import { Text, View } from 'react-native';
import { Spinner, T } from '#/components/basic';
import { navigate } from '#/core/navigation/navigation-service';
import type { Id } from '#/core/records';
import { Colors } from '#/theme/colors';
import { Typography } from '#/theme/typography';
import { SectionRow } from './section-row';

/** A category in which a keyword can be searched. */
export interface SearchCategoryItem {
  categoryName: string;
  categoryId: Id;
}

interface SearchInCategorySectionProps {
  data: SearchCategoryItem[];
  searchValue: string;
  isLoading?: boolean;
}

/** Offers what was typed within one category: "phone in Electronics". */
export function SearchInCategorySection({
  data,
  searchValue,
  isLoading = false,
}: SearchInCategorySectionProps) {
  if (isLoading) return <Spinner />;
  return (
    <View>
      {data.map((category, index) => (
        <SectionRow
          key={category.categoryId}
          isLast={index === data.length - 1}
          onPress={() => navigate('SearchResult', { keyword: searchValue, category })}
        >
          <T
            reactComponent={
              <>
                <Text style={Typography.weights.boldU()}>{searchValue}</Text>
                {' in '}
                <Text style={{ color: Colors.primaryColor }}>{category.categoryName}</Text>
              </>
            }
          />
        </SectionRow>
      ))}
    </View>
  );
}
