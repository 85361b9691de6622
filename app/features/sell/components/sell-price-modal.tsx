import { useDispatch, useSelector } from 'react-redux';
import { Button } from '#/components/basic';
import { BottomSheet } from '#/components/composite';
import shippingOptionsStateSelector from '#/features/sell/state/shipping-options-selectors';
import { ShippingOptionsActions } from '#/features/sell/state/shipping-options-slice';
import { SellPriceBreakupSection } from './sell-price-breakup-section';

interface SellPriceModalProps {
  visible: boolean;
  visibleFun: () => void;
}

/** Sums the price up once more before the listing goes out. */
export function SellPriceModal({ visible, visibleFun }: SellPriceModalProps) {
  const dispatch = useDispatch();
  const { patchPrice, patchPriceData, isPatchCalling } = useSelector(shippingOptionsStateSelector);
  return (
    <BottomSheet visible={visible} visibleFun={visibleFun} title="final_listing_price" intlType="sell">
      <SellPriceBreakupSection
        breakdown={patchPriceData}
        isLoading={isPatchCalling}
        onRetry={() => dispatch(ShippingOptionsActions.pricePatchCall(patchPrice))}
      />
      <Button
        title="submit"
        buttonStyle={{ marginTop: 20 }}
        onPress={() => dispatch(ShippingOptionsActions.submitSellingForm())}
      />
    </BottomSheet>
  );
}
