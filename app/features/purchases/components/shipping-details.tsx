import { T } from '#/components/basic';
import { AddressCard } from '#/components/composite';
import type { AddressRecord } from '#/core/records';
import { Section } from '#/features/checkout/components/section';
import { Typography } from '#/theme/typography';

interface ShippingDetailsProps {
  data?: AddressRecord;
  /** A key of the namespace "product". */
  title: string;
}

/** Who gets the parcel, and where. */
export const ShippingDetails = ({ data, title }: ShippingDetailsProps) => (
  <Section title={title}>
    <T
      isPlain
      title={[data?.firstName, data?.lastName].filter(Boolean).join(' ')}
      textStyle={Typography.style.subTextBold()}
    />
    {data && <AddressCard readOnly hideTick data={data} />}
  </Section>
);
