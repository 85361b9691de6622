import { useState } from 'react';
import type { PickedMedia } from '#/core/records';
import type { ItemTerms } from '#/features/sell/state/item-name-slice';
import { useQuantity } from './quantity-row';
import { useMediaSheet } from './use-media-sheet';

interface StartingTerms extends ItemTerms {
  /** Only new things come in numbers, and can be sent back. */
  isNew: boolean;
  /** Photos that prove the item authentic. */
  proofs: PickedMedia[];
}

/** What the item form asks for beside its texts. The page of the item keeps it, and the form shows and changes it. */
export function useItemTerms({ isNew, proofs: initialProofs, quantity, ...flags }: StartingTerms) {
  const held = useQuantity(quantity);
  const [agreed, setAgreed] = useState(flags);
  const proofs = useMediaSheet(initialProofs);
  return {
    isNew,
    held,
    agreed,
    setAgreed,
    proofs,
    terms: { ...agreed, quantity: held.quantity },
    images: proofs.picker.imageSource,
  };
}
