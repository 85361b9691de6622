import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { T } from '#/components/text';
import { adjustEvent } from '#/core/base/constants';
import { useLocalDate } from '#/core/local-date';
import { navigate } from '#/core/navigation/navigation-service';
import type { ProductRecord } from '#/core/records';
import { useAdjust } from '#/device/attribution';
import { Colors } from '#/theme/colors';

/** What every card takes beside its product. */
export interface CardProps {
  /** Puts the product on the stack of viewed products, so that its page opens without asking for it. */
  localPush?: () => void;
  mainStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

interface ProductCardProps extends CardProps {
  product: Pick<ProductRecord, 'id' | 'title'>;
  /** Tells the attribution service of the press. */
  isTracked?: boolean;
  children: ReactNode;
}

/**
 * A card that opens its product. The press area lies under the contents, so that hearts and buttons on them stay
 * controls of their own, for screen readers too: whatever only shows something goes into `Shown`.
 */
export function ProductCard({
  product,
  isTracked = false,
  localPush,
  mainStyle,
  containerStyle,
  children,
}: ProductCardProps) {
  const open = () => {
    if (isTracked) useAdjust.trackEvent(adjustEvent.product_detail);
    localPush?.();
    navigate('ProductDetail', localPush ? undefined : { productId: product.id });
  };
  return (
    <View style={mainStyle}>
      <Pressable
        role="button"
        aria-label={product.title}
        style={({ pressed }) => [styles.area, pressed && styles.pressed]}
        onPress={open}
      />
      <View style={[styles.contents, containerStyle]}>{children}</View>
    </View>
  );
}

/** A part of a card that takes no press of its own. */
export const Shown = ({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) => (
  <View style={[styles.shown, style]}>{children}</View>
);

export function ListedDate({ date }: { date: ProductRecord['modifiedOn'] }) {
  const localDate = useLocalDate();
  if (!date) return null;
  return (
    <T
      title="listed_on"
      intlType="product"
      value={localDate(date).format('{date} {month-short}, {year}')}
      size={12}
      color={Colors.iconGrey}
    />
  );
}

const styles = StyleSheet.create({
  area: { ...StyleSheet.absoluteFill, borderRadius: 10 },
  pressed: { backgroundColor: Colors.lightGrey },
  contents: { pointerEvents: 'box-none' },
  shown: { pointerEvents: 'none' },
});
