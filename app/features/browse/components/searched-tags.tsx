import { StyleSheet, View } from 'react-native';
import { Pill } from '#/components/pill';
import { T } from '#/components/text';
import { navigate } from '#/core/navigation/navigation-service';
import type { TagRecord } from '#/core/records';
import { Typography } from '#/theme/typography';

/** The tags of the shop. Each leads to its products. */
export const SearchedTags = ({ data }: { data: TagRecord[] }) => (
  <View>
    <T title="most_search_tag" intlType="product" textStyle={Typography.style.standardBold()} />
    <View style={styles.tags}>
      {data.map(({ id, name }) => (
        <Pill key={id} onPress={() => navigate('BrandProducts', { tagId: id, tagName: name })}>
          <T title={name} isPlain />
        </Pill>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({ tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 12 } });
