import { StyleSheet, View } from 'react-native';
import { Input, T } from '#/components/basic';
import { FormErrorMessage } from '#/components/composite';
import { InfoButton } from '#/components/info-button';
import type { InputProps } from '#/components/input';
import { Config } from '#/core/base/config';
import { ConvertNumbers } from '#/core/base/converters';
import { useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';

/** The number at the start of a typed text, whatever digits and decimal sign it is written with. Without one, `NaN`. */
export const readPrice = (text: string) => Number.parseFloat(ConvertNumbers(text) ?? '');

/** An empty field and a zero are no price yet. */
export const isPrice = (price: number) => Boolean(price);

export const isOutOfRange = (price: number, minimum: number) =>
  isPrice(price) && (price < minimum || price > Config.MAX_PRICE);

interface PriceFieldProps extends Pick<
  InputProps,
  'placeholder' | 'intlValue' | 'disabled' | 'value' | 'onChangeText'
> {
  /** Stands at the end of the field. */
  currency?: string;
}

/** Asks for what the buyer will pay. `readPrice` tells what the text stands for. */
export function PriceField({ placeholder = 'enter_new_price', currency, ...rest }: PriceFieldProps) {
  const t = useTranslation('sell');
  return (
    <View>
      <View style={styles.heading}>
        <T title="price" intlType="sell" textStyle={[Typography.style.header3(), styles.title]} />
        <InfoButton info="price" />
      </View>
      <Input
        {...rest}
        aria-label={t('price')}
        placeholder={placeholder}
        intlType="sell"
        keyboardType="decimal-pad"
        returnKeyType="done"
        maxLength={7}
        rightIcon={<T title={currency} isPlain color={Colors.iconGrey} />}
      />
    </View>
  );
}

interface PriceRangeMessageProps {
  minimum: number;
  currency?: string;
}

/** Tells which prices the marketplace takes. */
export const PriceRangeMessage = ({ minimum, currency }: PriceRangeMessageProps) => (
  <FormErrorMessage
    title="price_validation"
    value={minimum}
    value2={Config.MAX_PRICE}
    value3={currency}
    size={14}
    errorStyle={styles.message}
  />
);

const styles = StyleSheet.create({
  heading: { ...Mixins.rowStart, gap: 8 },
  title: { textTransform: 'capitalize' },
  message: { marginTop: 16 },
});
