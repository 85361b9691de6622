import type { FormFieldDescriptor } from '#/core/base/constants';
import { rules, text, type Rule, type SchemaFields } from './text-rules';

const rulesByName = rules as Record<string, (...params: never[]) => Rule>;

/** Adds the field that a descriptor describes to the fields of a schema. Unknown kinds and rules are skipped. */
export function createYupSchema(fields: SchemaFields, descriptor: FormFieldDescriptor) {
  const { fieldName, validationType, validations = [] } = descriptor;
  if (validationType === 'string') {
    const known = validations.filter(({ type }) => Object.hasOwn(rulesByName, type));
    fields[fieldName] = text(...known.map(({ type, params }) => rulesByName[type](...(params as never[]))));
  }
  return fields;
}
