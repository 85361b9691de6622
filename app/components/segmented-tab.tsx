import { Pressable, StyleSheet, View } from 'react-native';
import type { LookupOptions } from '#/i18n/translate';
import { Colors } from '#/theme/colors';
import { moderateScale } from '#/theme/scale';
import { Typography } from '#/theme/typography';
import { T } from './text';

interface SegmentedTabProps {
  /** Keys of the dictionary, one for each tab. */
  titles: string[];
  intlType?: LookupOptions['ns'];
  selectedIndex: number;
  /** Called by a press on another tab. The caller then changes `selectedIndex`. */
  onTabPress: (index: number) => void;
}

/** A row of tabs that are equally wide, above the parts of a screen. */
export function SegmentedTab({ titles, intlType, selectedIndex, onTabPress }: SegmentedTabProps) {
  return (
    <View role="tablist" style={styles.strip}>
      {titles.map((title, index) => {
        const selected = index === selectedIndex;
        return (
          <Pressable
            key={title}
            role="tab"
            aria-selected={selected}
            style={[styles.tab, selected && styles.selected]}
            onPress={() => !selected && onTabPress(index)}
          >
            <T
              title={title}
              intlType={intlType}
              numberOfLines={1}
              color={selected ? Colors.primaryColor : Colors.textColor}
              textStyle={Typography.style.standardU()}
            />
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', height: moderateScale(50), backgroundColor: Colors.background },
  tab: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderBottomWidth: 2,
    borderColor: 'transparent',
  },
  selected: { borderColor: Colors.linkColor },
});
