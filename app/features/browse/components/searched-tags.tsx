import { StyleSheet, View } from 'react-native';
import { Pill, T } from '#/components/basic';
import { adjustEvent } from '#/core/base/constants';
import { navigate } from '#/core/navigation/navigation-service';
import type { TagRecord } from '#/core/records';
import { useAdjust } from '#/device/attribution';
import { Typography } from '#/theme/typography';

function openTag({ id, name }: TagRecord) {
  useAdjust.trackEvent(adjustEvent.click_tag);
  navigate('BrandProducts', { tagId: id, tagName: name });
}

/** The tags of the shop. Each leads to its products. */
export const SearchedTags = ({ data }: { data: TagRecord[] }) => (
  <View>
    <T title="most_search_tag" intlType="product" textStyle={Typography.style.standardBold()} />
    <View style={styles.tags}>
      {data.map((tag) => (
        <Pill key={tag.id} onPress={() => openTag(tag)}>
          <T title={tag.name} isPlain />
        </Pill>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({ tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 12 } });
