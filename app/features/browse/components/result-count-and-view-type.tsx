import type { ComponentProps } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { T } from '#/components/basic';
import type { ListView } from '#/core/base/paged-list';
import type { ViewType } from '#/features/product/state/product-list-rules';
import { useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';

interface ResultCountAndViewTypeProps {
  /** Undefined while it is not known: the line is empty then, and keeps its height. */
  count?: number;
  hideCount?: boolean;
  viewType?: ViewType;
  onGridIconClick?: () => void;
  onListIconClick?: () => void;
  hideButtons?: boolean;
}

/** How many there are, once that is known. */
export const resultCount = ({ items, isLoading, isRefreshing, hasFailed }: ListView<unknown>) =>
  isLoading || isRefreshing || (hasFailed && items.length === 0) ? undefined : items.length;

/** The line over a product list: how many there are, and the switch between grid and list. */
export const ResultCountAndViewType = ({
  count,
  hideCount = false,
  viewType,
  onGridIconClick,
  onListIconClick,
  hideButtons = false,
}: ResultCountAndViewTypeProps) => (
  <View style={styles.row}>
    <View aria-hidden={count === undefined} style={count === undefined && styles.unknown}>
      {!hideCount && <T title="result_count" intlType="product" value={count} />}
    </View>
    {!hideButtons && (
      <View style={styles.buttons}>
        <ViewButton
          icon="grid-outline"
          size={20}
          label="grid_view"
          isChosen={viewType === 'grid'}
          onPress={onGridIconClick}
        />
        <ViewButton
          icon="list-outline"
          size={30}
          label="list_view"
          isChosen={viewType === 'list'}
          onPress={onListIconClick}
        />
      </View>
    )}
  </View>
);

interface ViewButtonProps {
  icon: ComponentProps<typeof Ionicons>['name'];
  size: number;
  label: string;
  isChosen: boolean;
  onPress?: () => void;
}

function ViewButton({ icon, size, label, isChosen, onPress }: ViewButtonProps) {
  const t = useTranslation();
  return (
    <Pressable
      role="radio"
      aria-label={t(label)}
      aria-checked={isChosen}
      style={styles.button}
      onPress={() => !isChosen && onPress?.()}
    >
      <Ionicons name={icon} size={size} color={isChosen ? Colors.linkColor : Colors.iconGrey} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    ...Mixins.rowBetween,
    paddingHorizontal: 10,
    paddingBottom: 8,
    borderBottomWidth: 2,
    borderColor: Colors.dividerColor,
  },
  unknown: { opacity: 0 },
  buttons: { flexDirection: 'row' },
  button: { ...Mixins.columnCenter, width: 44, height: 44 },
});
