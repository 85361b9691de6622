import { View } from 'react-native';
import { T } from '#/components/text';
import type { CategoryNodeRecord } from '#/core/records';
import { Typography } from '#/theme/typography';
import { openCategory } from './open-category';
import { SectionRow } from './section-row';

/** The categories of the search screen. */
export const SearchByCategorySection = ({ data }: { data: CategoryNodeRecord[] }) => (
  <View>
    <T title="by_category" textStyle={Typography.style.standardBold()} />
    {data.map((node, index) => (
      <SectionRow key={node.data.id} isLast={index === data.length - 1} onPress={() => openCategory(node)}>
        <T title={node.data.name} isPlain />
      </SectionRow>
    ))}
  </View>
);
