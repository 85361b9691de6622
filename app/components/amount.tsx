import { useSelector } from 'react-redux';
import { prefrencesRootSelector } from '#/core/preference/preference-selectors';
import { useTranslation } from '#/i18n/use-translation';
import { isRTL } from '#/platform/direction';
import { T, type TProps } from './text';

type State = Parameters<typeof prefrencesRootSelector>[0];

/** The currency of a price: that of the chosen country, unless the price names another one. */
export function currencyOf(state: State, code?: string) {
  const { selectedCountry, countries } = prefrencesRootSelector(state);
  const chosen = selectedCountry?.currency?.[0];
  if (!code || code === chosen?.code) return chosen;
  return countries.flatMap(({ currency }) => currency ?? []).find((one) => one.code === code) ?? chosen;
}

export const useCurrency = (code?: string) => useSelector((state: State) => currencyOf(state, code));

/**
 * Makes the currency follow its amount in the direction in which the language reads. A line of figures and Latin letters
 * would run from left to right in Arabic, too, unlike the amounts around it.
 */
export const inReadingOrder = (amount: string) => (isRTL() ? `\u200f${amount}` : amount);

interface Price {
  price: number | string;
  /** The currency's code, as the marketplace sends it with the price. */
  currencyCode?: string;
  /** Writes the currency as its code, as in "KWD", and not as its symbol. */
  withCode?: boolean;
  /** The number of decimals, for a currency that doesn't say how many it has. */
  fallbackDecimals?: number;
}

/** A price with its currency, as a text. There is none without a country, nor for a price that the marketplace left out. */
export function useAmount({ price, currencyCode, withCode, fallbackDecimals = 0 }: Price) {
  const t = useTranslation();
  const currency = useCurrency(currencyCode);
  const known = parseFloat(String(price));
  if (!currency || Number.isNaN(known)) return;
  const value = known.toFixed(currency.digitsAfterDecimal || fallbackDecimals);
  return t('money_dynamic', { value, value2: withCode ? currency.code : currency.symbol });
}

interface AmountProps extends Price, Omit<TProps, 'title' | 'value' | 'value2'> {
  /** It costs less now: the price is crossed out, and screen readers call it a former one. */
  isFormer?: boolean;
}

export function Amount({
  price,
  currencyCode,
  withCode,
  fallbackDecimals,
  isFormer,
  textStyle,
  ...rest
}: AmountProps) {
  const t = useTranslation();
  const amount = useAmount({ price, currencyCode, withCode, fallbackDecimals });
  if (!amount) return null;
  return (
    <T
      aria-label={isFormer ? t('former_price', { value: amount }) : undefined}
      {...rest}
      isPlain
      title={amount}
      textStyle={[wholeLine, isFormer && crossedOut, textStyle]}
    />
  );
}

/** Beside a long text, browsers would break the line between the amount and its currency. */
const wholeLine = { flexShrink: 0 } as const;
const crossedOut = { textDecorationLine: 'line-through' } as const;
