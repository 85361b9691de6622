import { useState } from 'react';
import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { Image, T } from '#/components/basic';
import { Strip } from '#/components/strip';
import { adjustEvent } from '#/core/base/constants';
import { localName } from '#/core/local-name';
import { navigate } from '#/core/navigation/navigation-service';
import { prefrencesRootSelector } from '#/core/preference/preference-selectors';
import type { BrandRecord, CategoryRecord } from '#/core/records';
import { useAdjust } from '#/device/attribution';
import { logMarketingEvent } from '#/device/marketing';
import { listParams, selectedCategory } from '#/features/browse/state/selected-category';
import { useLanguage } from '#/i18n/use-translation';
import { largestTightLetters } from '#/platform/letter-size';
import { Colors } from '#/theme/colors';

const mostWithoutScrolling = 4;

interface HorizontalCategoryListProps {
  data?: (CategoryRecord & BrandRecord)[] | null;
  type: 'Category' | 'Brand';
  showHeader?: boolean;
  showCategoryName?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  itemInnerContainerStyle?: StyleProp<ViewStyle>;
}

type State = Parameters<typeof prefrencesRootSelector>[0];
const countryName = (state: State) => prefrencesRootSelector(state).selectedCountry?.name;

/** Round pictures that lead to the products of a category or of a brand. */
export function HorizontalCategoryList({
  data,
  type,
  showHeader = false,
  showCategoryName = true,
  containerStyle,
  itemInnerContainerStyle,
}: HorizontalCategoryListProps) {
  const language = useLanguage();
  const country = useSelector(countryName);
  const [isLong] = useState(() => (data?.length ?? 0) > mostWithoutScrolling);
  if (!data?.length) return null;

  const open = (item: CategoryRecord & BrandRecord) => {
    if (type !== 'Category') {
      navigate('BrandProducts', { brandId: item.id, brandName: item.name, filter: false });
      return;
    }
    useAdjust.trackEvent(adjustEvent.category_click);
    logMarketingEvent('Home Category Clicked', {
      'Category Name': item.name,
      Country: country,
      // The marketing reports know the attribute by this misspelt name.
      langauge: language,
    });
    navigate('CategoryProducts', listParams(selectedCategory(item)));
  };

  return (
    <Strip
      items={data}
      drawnAtOnce={5}
      title={showHeader ? 'featured_brands' : undefined}
      intlType="product"
      scrollEnabled={isLong}
      style={containerStyle}
      contentStyle={[styles.row, showHeader && styles.lowRow]}
      renderItem={(item) => {
        const name = localName(item, language);
        return (
          <Pressable
            key={item.id}
            role="link"
            aria-label={name}
            style={({ pressed }) => [styles.item, itemInnerContainerStyle, pressed && styles.pressed]}
            onPress={() => open(item)}
          >
            <Image source={type === 'Category' ? item.icon : item.image} style={styles.picture} />
            {showCategoryName && (
              <T
                title={name}
                isPlain
                size={12}
                numberOfLines={2}
                maxFontSizeMultiplier={largestTightLetters}
                textStyle={styles.name}
              />
            )}
          </Pressable>
        );
      }}
    />
  );
}

const styles = StyleSheet.create({
  row: { gap: 10, paddingHorizontal: 20 },
  lowRow: { paddingTop: 14 },
  item: { alignItems: 'center', gap: 8, width: 80 },
  pressed: { opacity: 0.6 },
  picture: {
    width: 60,
    height: 60,
    borderWidth: 1,
    borderColor: Colors.borderGrey,
    borderRadius: 30,
    backgroundColor: Colors.lightGrey,
  },
  // Browsers centre a cut line without its dots: these need room beside it.
  name: { maxWidth: 92, marginHorizontal: -6, paddingHorizontal: 6, textAlign: 'center' },
});
