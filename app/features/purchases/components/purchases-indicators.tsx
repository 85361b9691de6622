import { IndicatorPoint } from '#/components/composite';
import { navigate } from '#/core/navigation/navigation-service';
import type { OrderRecord } from '#/core/records';
import { orderSteps } from '#/features/purchases/state/order-steps';

interface PurchasesIndicatorsProps {
  selectedItem: OrderRecord;
  /** Leaves out that the driver is on the way to the seller. */
  hideIndicator4?: boolean;
  /** When the seller refused the order, which ends its way there. */
  isOrderRejected?: string | boolean | null;
}

/** The steps that an order has taken, and those that are still to come, as its buyer sees them. */
export const PurchasesIndicators = ({
  selectedItem,
  hideIndicator4 = false,
  isOrderRejected,
}: PurchasesIndicatorsProps) =>
  orderSteps(selectedItem, { hidesPickup: hideIndicator4, isRejected: Boolean(isOrderRejected) }).map(
    ({ text, date, opensReturn = false }, index, steps) => (
      <IndicatorPoint
        key={text}
        intlType="statuses"
        indicatorText={text}
        indicatorDate={date}
        final={index === steps.length - 1}
        button={{
          show: opensReturn,
          text: 'view',
          onPress: () => navigate('ReturnRefundDetail', { data: selectedItem }),
        }}
      />
    ),
  );
