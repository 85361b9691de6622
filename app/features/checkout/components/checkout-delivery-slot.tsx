import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { DropDownPicker } from '#/components/basic';
import type { DeliverySlot } from '#/core/records';
import { CheckoutActions } from '#/features/checkout/state/checkout-slice';
import { Section } from './section';

/** The choice of a delivery time, for an order that carries one. */
export function CheckoutDeliverySlot({ data }: { data: DeliverySlot[] }) {
  const dispatch = useDispatch();
  const [isOpen, setIsOpen] = useState(false);
  const [chosen, setChosen] = useState<DeliverySlot | null>(null);
  return (
    <Section title="select_preferred_time_slot">
      <DropDownPicker
        placeholder="select"
        items={data.map((slot) => ({ label: `${slot.value} (${slot.displayName})`, value: slot }))}
        open={isOpen}
        setOpen={setIsOpen}
        value={chosen}
        setValue={setChosen}
        onChangeValue={(slot) => dispatch(CheckoutActions.selectDeliverySlot(slot))}
      />
    </Section>
  );
}
