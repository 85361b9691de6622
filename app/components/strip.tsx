import { useDeferredValue, type ReactElement } from 'react';
import { Pressable, ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';
import { T, type TProps } from './text';

interface StripProps<Item> extends Pick<TProps, 'title' | 'intlType' | 'isPlain'> {
  items: readonly Item[];
  /** Draws an item. What it returns needs a `key`. */
  renderItem: (item: Item, index: number) => ReactElement;
  /** How many items the window shows at once. */
  drawnAtOnce: number;
  /** Adds the link to the whole list. */
  onViewAll?: () => void;
  scrollEnabled?: boolean;
  style?: StyleProp<ViewStyle>;
  headerStyle?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
}

/** A row of items under a title, which scrolls sideways. */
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
  // The items outside the window are drawn later, when there is time.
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
  // Above the items, which would otherwise cover the lower edge of the link.
  header: { ...Mixins.rowBetween, zIndex: 1, gap: 10, paddingHorizontal: 10 },
  title: { flexShrink: 1 },
  // As high as a fingertip. The margins give the additional height back, so that nothing moves.
  link: { justifyContent: 'center', height: 44, marginVertical: -10 },
});
