import { countries } from './data/countries';

const currencyOf = (code: string) =>
  countries.flatMap(({ currency }) => currency).find((currency) => currency.code === code);

/** An amount with as many decimals as its currency has. */
export const written = (amount: number, code: string) => amount.toFixed(currencyOf(code)?.digitsAfterDecimal);

export const symbolOf = (code: string) => currencyOf(code)?.symbol ?? code;
