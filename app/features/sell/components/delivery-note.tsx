import type { ComponentProps } from 'react';
import { FailureNote, FormErrorMessage } from '#/components/composite';

interface DeliveryNoteProps extends Pick<ComponentProps<typeof FormErrorMessage>, 'errorStyle'> {
  hasBox: boolean;
  /** The marketplace delivers nothing from the seller's country. */
  hasNoMethods: boolean;
  /** The marketplace didn't say whether it delivers from there. */
  hasFailed: boolean;
  onRetry: () => void;
}

/** Says why a parcel can't be sent yet. */
export const DeliveryNote = ({ hasBox, hasNoMethods, hasFailed, onRetry, errorStyle }: DeliveryNoteProps) =>
  hasBox && hasFailed && !hasNoMethods ? (
    <FailureNote onRetry={onRetry} />
  ) : (
    <FormErrorMessage
      errorMessage={hasBox || hasNoMethods ? 'no_delivery' : 'no_box_size'}
      size={14}
      errorStyle={errorStyle}
    />
  );
