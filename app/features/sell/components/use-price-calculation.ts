import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import type { AddressRecord, Id } from '#/core/records';
import { ShippingOptionsActions } from '#/features/sell/state/shipping-options-slice';

/** Sellers type on: the marketplace is asked once the price has stood still for so long. */
const typingPause = 1500;

interface PriceCalculation {
  /** Nothing to calculate with, without one. */
  price: number | undefined;
  /** Another box, method or address changes what the delivery costs. */
  boxSizeId?: Id;
  shippingMethodId?: Id;
  pickupAddress?: AddressRecord | null;
}

/** Has the marketplace calculate what the seller earns, each time that the answer may have changed. */
export function usePriceCalculation({ price, boxSizeId, shippingMethodId, pickupAddress }: PriceCalculation) {
  const dispatch = useDispatch();
  useEffect(() => {
    if (price === undefined) return;
    const timer = setTimeout(() => dispatch(ShippingOptionsActions.pricePatchCall(price)), typingPause);
    return () => clearTimeout(timer);
  }, [dispatch, price, boxSizeId, shippingMethodId, pickupAddress]);
}
