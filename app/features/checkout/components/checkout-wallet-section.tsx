import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { T } from '#/components/basic';
import type { ProductRecord } from '#/core/records';
import { checkoutStateSelector } from '#/features/checkout/state/checkout-selectors';
import { CheckoutActions } from '#/features/checkout/state/checkout-slice';
import { useTranslation } from '#/i18n/use-translation';
import { ChoiceRow } from './choice-row';
import { Section } from './section';
import { useAmounts } from './use-amounts';

interface CheckoutWalletSectionProps {
  data: ProductRecord;
  offerPrice?: number;
}

/** Whether the buyer pays with what the wallet holds, as far as it goes. */
export function CheckoutWalletSection({ data, offerPrice }: CheckoutWalletSectionProps) {
  const dispatch = useDispatch();
  const t = useTranslation('product');
  const { isLocked } = useSelector(checkoutStateSelector);
  const { walletPart, balance, usesWallet, billed } = useAmounts(data, offerPrice);
  const text = t('use_amount_of_your_available_amount', {
    value: billed(walletPart),
    value2: billed(balance),
  });
  return (
    <Section title="wallet">
      <ChoiceRow
        role="checkbox"
        isChosen={usesWallet}
        disabled={isLocked}
        onPress={() => dispatch(CheckoutActions.toggleWalletBalance(!usesWallet))}
      >
        <T title={text} isPlain textStyle={styles.text} />
      </ChoiceRow>
    </Section>
  );
}

const styles = StyleSheet.create({ text: { flex: 1 } });
