import { T } from '#/components/basic';
import type { OrderRecord, OrderStatus } from '#/core/records';
import { ItemRow } from '#/features/checkout/components/item-row';
import { Section } from '#/features/checkout/components/section';
import { OrderStatusLine } from './order-status-line';

interface DeliveryDetailProps {
  data: NonNullable<OrderRecord['productDetails']>;
  freeShipping?: boolean;
  status: OrderStatus;
}

/** What was ordered, how it comes and how far it is. */
export const DeliveryDetail = ({ data, freeShipping, status }: DeliveryDetailProps) => (
  <Section title={freeShipping ? 'free_shipping' : 'varkoo_shipping'}>
    <ItemRow data={data}>
      <T title="sold_by" intlType="product" value={data.user?.displayName} />
      <OrderStatusLine status={status} />
    </ItemRow>
  </Section>
);
