import { audience } from './audience';
import type { AnyAction } from './base/reducer';
import { endedBy, put, type Registration, type Workflow } from './base/workflows';
import { listAnswer, serverMessage, type ApiResponse } from './http/response';
import type { ListQuery } from './records';
import { listQuery } from './services/list-query';

interface PageWorkers {
  /** Whatever starts the list: its first page, a refresh, a filter. */
  first: Registration[];
  next?: Registration;
  /** Whatever else makes pages void: the list is emptied, or gives its place to another. */
  reset?: { type: string } | { type: string }[];
}

/**
 * The workers of one list, for its feature's `watcher`. A reset, a refresh and each new first page make the pages
 * void that are still under way, so that no page of one list is ever added to another.
 */
export function pageWorkers({ first, next, reset = [] }: PageWorkers): Registration[] {
  const voiding = [first, reset].flat().map(({ type }) => type);
  return [...first, ...(next ? [next] : [])].map((registration) => endedBy(voiding, registration));
}

interface Outcomes<Item> {
  loaded: (data: Item[]) => AnyAction;
  /** Where an empty page has an action of its own. */
  ended?: () => AnyAction;
  failed: (errorMessage?: string) => AnyAction;
}

/** Says how a page went. What is no list counts as a failure. Hands back the items that came. */
export function* endPage<Item>(
  response: ApiResponse<Item[]>,
  { loaded, ended, failed }: Outcomes<Item>,
): Workflow<Item[] | undefined> {
  const answer = listAnswer(response);
  if (!answer.ok) {
    yield* put(failed(serverMessage(answer)));
    return undefined;
  }
  yield* put(ended && answer.data.length === 0 ? ended() : loaded(answer.data));
  return answer.data;
}

/** The query of a page of what changed last, in the country and language of the user. */
export function* latestFirst(limit: number, offset = 0): Workflow<ListQuery> {
  const { country } = yield* audience();
  return listQuery({ order: 'modifiedOn DESC', limit, offset }, country);
}
