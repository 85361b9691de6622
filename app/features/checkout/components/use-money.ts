import { inReadingOrder, useCurrency } from '#/components/amount';
import { amountInWords, roundOff } from '#/features/checkout/state/amounts';
import { useTranslation } from '#/i18n/use-translation';

/** Some amounts arrive as texts. */
type Amount = number | string | null | undefined;

/** No line ends between an amount and its currency. */
const join = (amount: string | number, symbol: string) => inReadingOrder(`${amount}\u00a0${symbol}`);

/** Within a text from right to left, a minus sign would move behind its number. */
const keepSign = (amount: string) => (amount.startsWith('-') ? `\u2066${amount}\u2069` : amount);

/**
 * Writes amounts of a currency, or of the chosen country's one where none is named. An amount that the marketplace left
 * out stays empty: a zero would say that it costs nothing.
 */
export function useMoney(currencyCode?: string) {
  const { digitsAfterDecimal: decimals = 0, symbol = '' } = useCurrency(currencyCode) ?? {};
  const t = useTranslation();
  const write = (amount: Amount, how: (amount: number) => string) => {
    const known = parseFloat(String(amount));
    return Number.isFinite(known) ? how(known) : '';
  };
  return {
    money: (amount: Amount) => write(amount, (known) => amountInWords(t, known, decimals, symbol)),
    /** For the lines of a bill, which begin with the amount in every language. */
    billed: (amount: Amount) => write(amount, (known) => join(keepSign(roundOff(known, decimals)), symbol)),
    /** The same for an amount that is shown as the marketplace sent it. */
    asSent: (amount: Amount) => write(amount, (known) => join(known, symbol)),
  };
}
