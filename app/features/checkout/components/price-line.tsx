import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { T } from '#/components/basic';
import { Mixins } from '#/theme/mixins';

interface PriceLineProps {
  /** A key of the namespace "product". */
  title: string;
  /** The value for {{value}} in the title. */
  value?: string | number;
  /** The amount as it is shown. */
  amount: string;
  textStyle?: StyleProp<TextStyle>;
  amountStyle?: StyleProp<TextStyle>;
}

/** One of the amounts that make up a price. */
export const PriceLine = ({ title, value, amount, textStyle, amountStyle }: PriceLineProps) => (
  <View style={styles.line}>
    <T title={title} intlType="product" value={value} textStyle={[styles.label, textStyle]} />
    <T title={amount} isPlain textStyle={[textStyle, amountStyle]} />
  </View>
);

const styles = StyleSheet.create({
  line: { ...Mixins.rowBetween, gap: 16, minHeight: 32 },
  label: { flexShrink: 1 },
});
