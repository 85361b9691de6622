import { MoreOptionModal } from '#/components/composite';
import { navigate } from '#/core/navigation/navigation-service';
import type { Id, OrderRecord } from '#/core/records';

interface ReturnProductModalProps {
  visible: boolean;
  /** Opens the menu, or closes it. */
  visibleFun: () => void;
  productDetails: NonNullable<OrderRecord['productDetails']>;
  orderId: Id;
}

/** What a buyer can do with a delivered order. */
export const ReturnProductModal = ({
  visible,
  visibleFun,
  productDetails,
  orderId,
}: ReturnProductModalProps) => (
  <MoreOptionModal
    visible={visible}
    visibleFun={visibleFun}
    options={[
      {
        title: 'return_item',
        isImmediate: true,
        onPress: () => navigate('ReturnRequest', { data: productDetails, orderId }),
      },
    ]}
  />
);
