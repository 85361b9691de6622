import { select, type Workflow } from '#/core/base/workflows';
import { listAnswer, type ApiResponse } from '#/core/http/response';
import { prefrencesRootSelector } from '#/core/preference/preference-selectors';

/** A wallet holds money of every country where its owner has sold. The app shows that of the chosen country. */
export function* inChosenCurrency<Item extends { currency: string }>(
  response: ApiResponse<Item[]>,
): Workflow<ApiResponse<Item[]>> {
  const { selectedCountry } = yield* select(prefrencesRootSelector);
  const code = selectedCountry?.currency?.[0]?.code;
  const answer = listAnswer(response);
  return answer.ok ? { ...answer, data: answer.data.filter(({ currency }) => currency === code) } : answer;
}
