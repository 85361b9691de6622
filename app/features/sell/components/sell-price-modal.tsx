import { useDispatch } from 'react-redux';
import { Button } from '#/components/basic';
import { BottomSheet } from '#/components/composite';
import { ShippingOptionsActions } from '#/features/sell/state/shipping-options-slice';
import { SellPriceBreakupSection } from './sell-price-breakup-section';

interface SellPriceModalProps {
  visible: boolean;
  visibleFun: () => void;
}

/** Sums the price up once more before the listing goes out. */
export function SellPriceModal({ visible, visibleFun }: SellPriceModalProps) {
  const dispatch = useDispatch();
  return (
    <BottomSheet visible={visible} visibleFun={visibleFun} title="final_listing_price" intlType="sell">
      <SellPriceBreakupSection />
      <Button
        title="submit"
        buttonStyle={{ marginTop: 20 }}
        onPress={() => dispatch(ShippingOptionsActions.submitSellingForm())}
      />
    </BottomSheet>
  );
}
