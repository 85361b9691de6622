import { useSelector } from 'react-redux';
import { prefrencesRootSelector } from '#/core/preference/preference-selectors';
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

interface AmountProps extends Omit<TProps, 'title' | 'value' | 'value2'> {
  price: number | string;
  /** The currency's code, as the marketplace sends it with the price. */
  currencyCode?: string;
  /** Writes the currency as its code, as in "KWD", and not as its symbol. */
  withCode?: boolean;
  /** The number of decimals, for a currency that doesn't say how many it has. */
  fallbackDecimals?: number;
}

/** A price with its currency. Nothing shows while no country is chosen, nor for a price that the marketplace left out. */
export function Amount({
  price,
  currencyCode,
  withCode,
  fallbackDecimals = 0,
  textStyle,
  ...rest
}: AmountProps) {
  const currency = useCurrency(currencyCode);
  const known = parseFloat(String(price));
  if (!currency || Number.isNaN(known)) return null;
  const amount = known.toFixed(currency.digitsAfterDecimal || fallbackDecimals);
  return (
    <T
      {...rest}
      title="money_dynamic"
      value={amount}
      value2={withCode ? currency.code : currency.symbol}
      textStyle={[wholeLine, textStyle]}
    />
  );
}

/** Beside a long text, browsers would break the line between the amount and its currency. */
const wholeLine = { flexShrink: 0 } as const;
