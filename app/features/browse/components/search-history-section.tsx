import { Pressable, View } from 'react-native';
import { T } from '#/components/basic';
import { Colors } from '#/theme/colors';
import { SectionRow } from './section-row';

interface SearchHistorySectionProps {
  /** What was searched for, the newest last. */
  data: string[];
  onChoose: (keyword: string) => void;
  onClear: () => void;
}

export const SearchHistorySection = ({ data, onChoose, onClear }: SearchHistorySectionProps) => (
  <View>
    {[...new Set(data)].reverse().map((keyword, index, { length }) => (
      <SectionRow key={keyword} isLast={index === length - 1} onPress={() => onChoose(keyword)}>
        <T title={keyword} isPlain />
      </SectionRow>
    ))}
    <Pressable role="button" hitSlop={8} onPress={onClear}>
      <T title="clear_search_history" color={Colors.primaryColor} />
    </Pressable>
  </View>
);
