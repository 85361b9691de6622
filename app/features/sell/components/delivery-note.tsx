import type { ComponentProps } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { FormErrorMessage } from '#/components/composite';
import { FailureNote } from '#/components/failure-note';
import type { AddressRecord } from '#/core/records';
import shippingOptionsStateSelector from '#/features/sell/state/shipping-options-selectors';
import { ShippingOptionsActions } from '#/features/sell/state/shipping-options-slice';

interface DeliveryNoteProps extends Pick<ComponentProps<typeof FormErrorMessage>, 'errorStyle'> {
  /** Where the parcel is collected. */
  address: AddressRecord | null | undefined;
}

/** Says why a parcel can't be sent yet. */
export function DeliveryNote({ address, errorStyle }: DeliveryNoteProps) {
  const dispatch = useDispatch();
  const { boxSize, shipMethod, hasNoMethods, hasDeliveryFailed } = useSelector(shippingOptionsStateSelector);
  if (boxSize && hasDeliveryFailed && !hasNoMethods) {
    const ask = () => dispatch(ShippingOptionsActions.fetchDeliveryCharges(address, shipMethod, boxSize));
    return <FailureNote onRetry={ask} />;
  }
  return (
    <FormErrorMessage
      errorMessage={boxSize || hasNoMethods ? 'no_delivery' : 'no_box_size'}
      size={14}
      errorStyle={errorStyle}
    />
  );
}
