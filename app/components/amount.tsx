import { useSelector } from 'react-redux';
import { prefrencesRootSelector } from '#/core/preference/preference-selectors';
import { T, type TProps } from './text';

type State = Parameters<typeof prefrencesRootSelector>[0];
const currencyOf = (state: State) => prefrencesRootSelector(state).selectedCountry?.currency?.[0];

interface AmountProps extends Omit<TProps, 'title' | 'value' | 'value2'> {
  price: number | string;
  /** Where the currency names no decimals of its own. */
  fallbackDecimals?: number;
}

/** A price in the currency of the chosen country. Nothing shows while there is none. */
export function Amount({ price, fallbackDecimals = 0, ...rest }: AmountProps) {
  const currency = useSelector(currencyOf);
  if (!currency) return null;
  const amount = Number(price).toFixed(currency.digitsAfterDecimal || fallbackDecimals);
  return <T {...rest} title="money_dynamic" value={amount} value2={currency.symbol} />;
}
