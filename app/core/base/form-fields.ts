import type { CountryField } from '#/core/records';

/** A rule of a form field, by the name of yup's method, with its arguments. */
export interface FieldRule {
  type: string;
  params: unknown[];
}

/** One text field of a form that is given as data. */
export interface FormFieldDescriptor {
  fieldName: string;
  /** A dictionary key. */
  placeholder: string;
  type: 'text';
  validationType: string;
  /** The rules, in the order in which they are checked. */
  validations?: FieldRule[];
  required: boolean;
}

const textField = (
  fieldName: string,
  placeholder: string,
  validations?: FieldRule[],
): FormFieldDescriptor => ({
  fieldName,
  placeholder,
  type: 'text',
  validationType: 'string',
  required: Boolean(validations),
  ...(validations && { validations }),
});

/** A required field's message is named after the field. */
export const requiredRule = (fieldName: string): FieldRule => ({
  type: 'required',
  params: [{ text: `${fieldName}_required` }],
});

/** The form that a country's list asks for, field by field; only required fields have rules. */
export const describeFields = (
  fields: CountryField[] | undefined,
  rules: (fieldName: string) => FieldRule[],
): FormFieldDescriptor[] | undefined =>
  fields?.map(({ field, required }) => textField(field, field, required ? rules(field) : undefined));

const optional = textField;
const required = (fieldName: string, placeholder: string) =>
  textField(fieldName, placeholder, [requiredRule(fieldName)]);

/** The address form of a saved address, whatever its country asks for. */
export const addressSchema: FormFieldDescriptor[] = [
  optional('label', 'address_name'),
  required('area', 'area'),
  optional('paci', 'paci'),
  required('block', 'block'),
  required('street', 'street_name'),
  optional('avenue', 'avenue'),
  required('building', 'building_name'),
  optional('apartmentFloor', 'floor'),
  optional('additionalDirection', 'additional_direction'),
];
