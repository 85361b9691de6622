import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { ProductImageOptimized, T, VarkooDivider } from '#/components/basic';
import { useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { scale } from '#/theme/scale';
import { Typography } from '#/theme/typography';

export interface ItemButtonEditProps {
  /** A key of the namespace "myitems", with the number for its {{value}}. */
  title: string;
  intlValue?: number;
  images?: string[];
  /** What the marketplace holds, which is never looked up. */
  value?: string | null;
  /** An amount with its decimals, and its currency. */
  moneyValue?: string;
  currencyValue?: string;
  /** Nothing is missing here. */
  validate: boolean;
  onPress: () => void;
}

/** One side of an item as it stands, with a mark where something is missing, and the way to change it. */
export function ItemButtonEdit({
  title,
  intlValue,
  images = [],
  value,
  moneyValue,
  currencyValue,
  validate,
  onPress,
}: ItemButtonEditProps) {
  const t = useTranslation('myitems');
  const name = t(title, { value: intlValue });
  return (
    <View>
      <Pressable
        role="button"
        aria-label={validate ? name : `${name}, ${t('missing_data')}`}
        style={({ pressed }) => [styles.heading, pressed && styles.pressed]}
        onPress={onPress}
      >
        <View style={styles.name}>
          <T title={name} isPlain textStyle={[Typography.style.header3(), styles.title]} />
          {!validate && <Ionicons aria-hidden name="warning" size={20} color={Colors.dangerRed} />}
        </View>
        <T title="edit" color={Colors.linkColor} textStyle={styles.edit} />
      </Pressable>
      {images.length > 0 && (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={[styles.content, styles.strip]}
        >
          {images.map((image) => (
            <ProductImageOptimized key={image} isThumb useFallback url={image} style={styles.photo} />
          ))}
        </ScrollView>
      )}
      {value ? (
        <View style={styles.content}>
          <T title={value} isPlain />
        </View>
      ) : null}
      {moneyValue && moneyValue !== 'NaN' ? (
        <View style={styles.content}>
          {Number(moneyValue) === 0 ? (
            <T title="enter_new_price" intlType="sell" />
          ) : (
            <T title="money_dynamic" value={moneyValue} value2={currencyValue} />
          )}
        </View>
      ) : null}
      <VarkooDivider small noMargin />
    </View>
  );
}

const side = scale(77);
const styles = StyleSheet.create({
  heading: { ...Mixins.rowBetween, gap: 12, minHeight: 56, paddingVertical: 10, paddingHorizontal: 20 },
  pressed: { opacity: 0.6 },
  name: { ...Mixins.rowStart, flexShrink: 1, gap: 8 },
  title: { flexShrink: 1 },
  edit: { textTransform: 'capitalize' },
  content: { paddingBottom: 16, paddingHorizontal: 20 },
  strip: { gap: 10 },
  photo: { width: side, height: side, borderRadius: 4 },
});
