import { StyleSheet, View } from 'react-native';
import { T } from '#/components/basic';
import type { ProductRecord } from '#/core/records';
import { Colors } from '#/theme/colors';
import { Typography } from '#/theme/typography';
import { ItemRow } from './item-row';
import { Section } from './section';
import { useMoney } from './use-money';

interface CheckoutProductSectionProps {
  data: ProductRecord | null;
  offerPrice?: number;
}

/** What is being bought. */
export function CheckoutProductSection({ data, offerPrice }: CheckoutProductSectionProps) {
  const { asSent } = useMoney(data?.currency);
  if (!data) return null;
  return (
    <Section>
      <ItemRow data={data} />
      {offerPrice !== undefined && (
        <View style={styles.offer}>
          <T title="accepted_offer_price_by_seller" intlType="product" textStyle={styles.label} />
          <T
            isPlain
            title={asSent(offerPrice)}
            color={Colors.primaryColor}
            textStyle={Typography.style.subTextBold()}
          />
        </View>
      )}
    </Section>
  );
}

const styles = StyleSheet.create({
  offer: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: 12,
    marginTop: 16,
    padding: 12,
    borderRadius: 8,
    backgroundColor: Colors.lightGrey,
  },
  label: { flexShrink: 1 },
});
