import { View } from 'react-native';
import { T } from '#/components/basic';
import { localName } from '#/core/local-name';
import type { CategoryNodeRecord } from '#/core/records';
import { useLanguage } from '#/i18n/use-translation';
import { Typography } from '#/theme/typography';
import { openCategory } from './open-category';
import { SectionRow } from './section-row';

/** The categories of the search screen. They are asked for without a language, and bring their names in both. */
export function SearchByCategorySection({ data }: { data: CategoryNodeRecord[] }) {
  const language = useLanguage();
  return (
    <View>
      <T title="by_category" textStyle={Typography.style.standardBold()} />
      {data.map(({ data: category, hasChilds }, index) => {
        const name = localName(category, language);
        return (
          <SectionRow
            key={category.id}
            isLast={index === data.length - 1}
            onPress={() => openCategory({ data: { ...category, name }, hasChilds })}
          >
            <T title={name} isPlain />
          </SectionRow>
        );
      })}
    </View>
  );
}
