import { useDeferredValue, type ReactElement } from 'react';
import { Pressable, ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';
import { T, type TProps } from './text';

interface StripProps<Item> extends Pick<TProps, 'title' | 'intlType' | 'isPlain'> {
  items: readonly Item[];
  /** Draws an item, with a key. */
  renderItem: (item: Item, index: number) => ReactElement;
  /** As many as a window shows. */
  drawnAtOnce: number;
  /** Adds the link to the whole list. */
  onViewAll?: () => void;
  scrollEnabled?: boolean;
  style?: StyleProp<ViewStyle>;
  headerStyle?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
}

/** Things side by side under a title, for a finger to push along. */
export function Strip<Item>({
  items,
  renderItem,
  drawnAtOnce,
  title,
  onViewAll,
  scrollEnabled,
  style,
  headerStyle,
  contentStyle,
  ...text
}: StripProps<Item>) {
  // The items out of sight are drawn when there is time for them.
  const drawn = useDeferredValue(Infinity, drawnAtOnce);
  return (
    <View style={[styles.strip, style]}>
      {title ? (
        <View style={[styles.header, headerStyle]}>
          <T
            {...text}
            role="heading"
            title={title}
            numberOfLines={1}
            textStyle={[Typography.style.standardBold(), styles.title]}
          />
          {onViewAll && (
            <Pressable role="link" style={styles.link} onPress={onViewAll}>
              <T title="view_all" color={Colors.primaryColor} />
            </Pressable>
          )}
        </View>
      ) : null}
      <ScrollView
        horizontal
        scrollEnabled={scrollEnabled}
        showsHorizontalScrollIndicator={false}
        overScrollMode="never"
        contentContainerStyle={contentStyle}
      >
        {items.slice(0, drawn).map(renderItem)}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { paddingVertical: 10, backgroundColor: Colors.background },
  header: { ...Mixins.rowBetween, gap: 10, paddingHorizontal: 10 },
  title: { flexShrink: 1 },
  // As high as a fingertip, without the room that this takes.
  link: { justifyContent: 'center', height: 44, marginVertical: -10 },
});
