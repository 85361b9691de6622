import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { T, VarkooDivider } from '#/components/basic';
import type { UnratedOrder } from '#/core/records';
import { Colors } from '#/theme/colors';
import { Typography } from '#/theme/typography';
import { BottomModal } from './rating-sheet';
import { RateSellerCard } from './rate-seller-card';

interface HomeRateSellerProps {
  data?: UnratedOrder[];
  orderLoader: boolean;
}

/** The delivered orders whose sellers the user has not rated yet. */
export function HomeRateSeller({ data = [], orderLoader }: HomeRateSellerProps) {
  const [isOpen, setIsOpen] = useState(false);
  const [selectedOrder, setSelectedOrder] = useState<UnratedOrder>();
  if (data.length === 0) return null;
  return (
    <View style={styles.section}>
      <T title="recent_orders" textStyle={[Typography.style.standardBold(), styles.title]} />
      <ScrollView horizontal showsHorizontalScrollIndicator={false} overScrollMode="never">
        {data.map((order) => (
          <RateSellerCard
            key={order.id}
            item={order}
            onCardPress={() => {
              setSelectedOrder(order);
              setIsOpen(true);
            }}
          />
        ))}
      </ScrollView>
      <VarkooDivider noMargin marginStyle={styles.divider} />
      <BottomModal
        // What was written about one seller must not go to another.
        key={selectedOrder?.id}
        visible={isOpen}
        visibleFun={() => setIsOpen(false)}
        selectedOrder={selectedOrder}
        loading={orderLoader}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { padding: 10, backgroundColor: Colors.background },
  title: { marginBottom: 10 },
  divider: { marginTop: 10 },
});
