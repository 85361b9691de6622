import { createContext, use, type ReactNode } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useNavigation } from '@react-navigation/native';
import { T } from '#/components/basic';
import { adjustEvent } from '#/core/base/constants';
import { useLocalDate } from '#/core/local-date';
import { navigate } from '#/core/navigation/navigation-service';
import type { ProductRecord } from '#/core/records';
import { useAdjust } from '#/device/attribution';
import { quietTextColor } from '#/theme/colors';

/** What every card takes beside its product. */
export interface CardProps {
  /** Puts the product on the stack of viewed products, so that its page opens without asking for it. */
  localPush?: () => void;
  mainStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

interface ProductCardProps extends CardProps {
  product: Pick<ProductRecord, 'id'>;
  /** Tells the attribution service of the press. */
  isTracked?: boolean;
  children: ReactNode;
}

const OpenProduct = createContext<() => void>(() => undefined);

/**
 * A card whose `OpeningPart`s open its product. Hearts and buttons stand beside them, not inside: one press area
 * around them all would hide them from screen readers.
 */
export function ProductCard({
  product,
  isTracked = false,
  localPush,
  mainStyle,
  containerStyle,
  children,
}: ProductCardProps) {
  const navigation = useNavigation();
  const open = () => {
    // A second tap comes when the page is open already, and would open it twice.
    if (!navigation.isFocused()) return;
    if (isTracked) useAdjust.trackEvent(adjustEvent.product_detail);
    localPush?.();
    navigate('ProductDetail', localPush ? undefined : { productId: product.id });
  };
  return (
    <OpenProduct value={open}>
      <View style={mainStyle}>
        <View style={containerStyle}>{children}</View>
      </View>
    </OpenProduct>
  );
}

interface OpeningPartProps {
  /** Opens the product for screen readers, too. The other parts only help the finger. */
  isMain?: boolean;
  /** What screen readers say of the main part, in place of its texts. */
  label?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

export function OpeningPart({ label, isMain = Boolean(label), style, children }: OpeningPartProps) {
  const open = use(OpenProduct);
  return (
    <Pressable
      role={isMain ? 'button' : undefined}
      aria-label={label}
      accessible={isMain}
      tabIndex={isMain ? 0 : -1}
      style={({ pressed }) => [style, pressed && styles.pressed]}
      onPress={open}
    >
      {children}
    </Pressable>
  );
}

export function ListedDate({ date }: { date: ProductRecord['modifiedOn'] }) {
  const localDate = useLocalDate();
  if (!date) return null;
  return (
    <T
      title="listed_on"
      intlType="product"
      value={localDate(date).format('{date} {month-short}, {year}')}
      size={12}
      color={quietTextColor}
    />
  );
}

const styles = StyleSheet.create({ pressed: { opacity: 0.7 } });
