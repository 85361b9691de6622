import type { ListingAttribute, SpecAttributeRecord, SpecOption } from '#/core/records';

/** The answer to an attribute, as the marketplace takes it. */
export const chosenValue = (
  { id, name }: SpecAttributeRecord,
  { value, attributeValueSetId }: SpecOption,
): ListingAttribute => ({
  name: { en: name.en, ar: name.ar },
  value: { en: value.en, ar: value.ar },
  attributeId: id,
  attributeValueId: attributeValueSetId,
});
