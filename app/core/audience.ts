import { select, type Workflow } from './base/workflows';
import { prefrencesRootSelector } from './preference/preference-selectors';
import type { Language } from './records';
import { languageQuery } from './services/list-query';

/** For whom a question is asked: the catalogue answers by country and language. */
export function* audience(): Workflow<{ country?: string; lang: Language }> {
  const { selectedCountry } = yield* select(prefrencesRootSelector);
  return { country: selectedCountry?.alpha2Code, ...languageQuery() };
}
