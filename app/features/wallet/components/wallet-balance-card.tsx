import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Spinner, T } from '#/components/basic';
import { inReadingOrder, useCurrency } from '#/components/amount';
import { useLocalDate } from '#/core/local-date';
import { webEngageSetAttribute } from '#/device/marketing';
import { walletStateSelector } from '#/features/wallet/state/wallet-selectors';
import { useWindowSize } from '#/platform/window-size';
import { Colors } from '#/theme/colors';
import { moderateScale } from '#/theme/scale';
import { Typography } from '#/theme/typography';
import { useCountUp } from './use-count-up';

/** What the wallet holds in the money of the chosen country, and when that was last asked for. */
export function WalletBalanceCard({ loading = false }: { loading?: boolean }) {
  const { walletData, lastUpdated, isLoading } = useSelector(walletStateSelector);
  // Without an answer, nobody knows that there is nothing.
  const isUnknown = lastUpdated === null;
  const { symbol = '', digitsAfterDecimal = 0 } = useCurrency() ?? {};
  const localDate = useLocalDate();
  const balance = Number(walletData[0]?.amount) || 0;
  const counted = useCountUp(balance);
  const write = (amount: number) => `${amount.toFixed(digitsAfterDecimal)} ${symbol}`;
  const written = () => {
    if (isUnknown) return '–';
    if (!balance) return `${symbol} 0`;
    return inReadingOrder(write(counted));
  };

  const lineWidth = useWindowSize().width - 2 * (edge.margin + edge.padding);
  // Large amounts are written smaller, so that one line holds them.
  const longest = write(Math.max(balance, counted)).length;
  const fontSize = Math.min(moderateScale(34), lineWidth / (longest * figureWidth));

  const tellMarketing = useEffectEvent(() => webEngageSetAttribute('wallet amount', balance));
  useEffect(() => tellMarketing(), []);

  return (
    <View style={styles.card}>
      <T title="current_balance" intlType="wallet" color={Colors.white} size={16} />
      {loading || (isUnknown && isLoading) ? (
        <Spinner size="large" color={Colors.white} style={styles.amount} />
      ) : (
        <T
          isPlain
          title={written()}
          color={Colors.white}
          textStyle={[Typography.style.header1(), styles.amount, styles.figures, { fontSize }]}
        />
      )}
      <T
        title="last_updated"
        intlType="wallet"
        value={isUnknown ? '' : localDate(lastUpdated).format('{date} {month-short}, {year}')}
        color={Colors.white}
        size={12}
        aria-hidden={isUnknown}
        textStyle={isUnknown && styles.dateless}
      />
    </View>
  );
}

const edge = { margin: 20, padding: 24 };
/** The width of a figure by the size of its font, with a little room. */
const figureWidth = 0.65;

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: 10,
    marginHorizontal: edge.margin,
    padding: edge.padding,
    borderRadius: 16,
    backgroundColor: Colors.primaryColor,
  },
  amount: { minHeight: moderateScale(46) },
  // Keeps its place, so that the card has its height from the start.
  dateless: { opacity: 0 },
  // Figures of one width don't tremble while they count.
  figures: { lineHeight: moderateScale(46), fontVariant: ['tabular-nums'] },
});
