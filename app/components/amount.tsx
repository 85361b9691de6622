import { useSelector } from 'react-redux';
import { prefrencesRootSelector } from '#/core/preference/preference-selectors';
import { T, type TProps } from './text';

type State = Parameters<typeof prefrencesRootSelector>[0];

/** The currency of the chosen country, unless a thing from another country is priced in its own. */
function currencyOf(state: State, code?: string) {
  const { selectedCountry, countries } = prefrencesRootSelector(state);
  const chosen = selectedCountry?.currency?.[0];
  if (!code || code === chosen?.code) return chosen;
  return countries.flatMap(({ currency }) => currency ?? []).find((one) => one.code === code) ?? chosen;
}

interface AmountProps extends Omit<TProps, 'title' | 'value' | 'value2'> {
  price: number | string;
  /** What the price is in, as the marketplace names it. */
  currencyCode?: string;
  /** Where the currency names no decimals of its own. */
  fallbackDecimals?: number;
}

/** A price with its currency. Nothing shows while no country is chosen. */
export function Amount({ price, currencyCode, fallbackDecimals = 0, ...rest }: AmountProps) {
  const currency = useSelector((state: State) => currencyOf(state, currencyCode));
  if (!currency) return null;
  const amount = Number(price).toFixed(currency.digitsAfterDecimal || fallbackDecimals);
  return <T {...rest} title="money_dynamic" value={amount} value2={currency.symbol} />;
}
