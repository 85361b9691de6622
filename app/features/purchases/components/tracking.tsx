import { StyleSheet, View } from 'react-native';
import { T } from '#/components/basic';
import { useLocalDate } from '#/core/local-date';
import type { OrderRecord } from '#/core/records';
import { Section } from '#/features/checkout/components/section';
import { quietTextColor } from '#/theme/colors';
import { PurchasesIndicators } from './purchases-indicators';

/** The way of an order, from the payment to its end. */
export function Tracking({ data }: { data: OrderRecord }) {
  const localDate = useLocalDate();
  return (
    <Section title="tracking">
      {data.paidDate && (
        <T
          isDate
          title={localDate(data.paidDate).format('{day}, {date-ordinal} {month-short}, {year}')}
          color={quietTextColor}
        />
      )}
      <View style={styles.steps}>
        <PurchasesIndicators hideIndicator4 selectedItem={data} isOrderRejected={data.rejectedDate} />
      </View>
    </Section>
  );
}

const styles = StyleSheet.create({ steps: { marginTop: 16 } });
