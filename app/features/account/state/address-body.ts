import type { AddressRecord, Area } from '#/core/records';
import type { AddressFormValues } from './my-addresses-slice';

/** How a form shows both names as one. */
export const fullNameOf = (person?: Pick<AddressRecord, 'firstName' | 'lastName'> | null) =>
  [person?.firstName, person?.lastName].filter(Boolean).join(' ');

/** The first word is the first name, everything after it the last name. */
function splitName(fullName = '') {
  const [firstName, ...others] = fullName.trim().split(/\s+/);
  return { firstName, lastName: others.join(' ') || undefined };
}

/** What the form's values become on their way to the server. Without a chosen area they keep the one that they have. */
export const addressBody = (values: AddressFormValues, chosen: Area | null) => ({
  ...values,
  ...(chosen && { cityId: chosen.cityId, areaId: chosen.id }),
  ...splitName(values.fullName),
  // These are of the form alone; the server goes by the ids.
  fullName: undefined,
  city: undefined,
  area: undefined,
});
