import { useState } from 'react';
import { AccordionSection, type AccordionSectionProps } from './accordion-section';

interface AccordionListItemProps extends AccordionSectionProps {
  /** Starts the row open. */
  stateToggler?: boolean;
  buttonPress?: () => void;
}

/** A row that opens and closes its body at each press. */
export function AccordionListItem({ stateToggler = false, buttonPress, ...section }: AccordionListItemProps) {
  const [open, setOpen] = useState(stateToggler);
  const toggle = () => {
    buttonPress?.();
    setOpen(!open);
  };
  return <AccordionSection {...section} open={open} onPress={toggle} />;
}
