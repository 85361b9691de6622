import { itemsOf } from '#/core/base/items-of';
import type { ApiResponse } from '#/core/http/response';
import type { CategoryNodeRecord } from '#/core/records';

/**
 * The categories of a list, at every level, that can be chosen. One that came without its record would break the page that
 * offers the others.
 */
const choosable = (nodes: CategoryNodeRecord[] | null): CategoryNodeRecord[] =>
  itemsOf(nodes)
    .filter(({ data }) => data?.id)
    .map((node) => ({ ...node, children: choosable(node.children) }));

/** A list of categories with what lies below them. An answer of another shape stays as it is: its caller judges it. */
export async function categoryList(
  call: Promise<ApiResponse<CategoryNodeRecord[]>>,
): Promise<ApiResponse<CategoryNodeRecord[]>> {
  const answer = await call;
  return answer.ok && Array.isArray(answer.data) ? { ...answer, data: choosable(answer.data) } : answer;
}

/** The same for one category, of which its caller only needs what lies below it. */
export async function categoryNode(
  call: Promise<ApiResponse<CategoryNodeRecord>>,
): Promise<ApiResponse<CategoryNodeRecord>> {
  const answer = await call;
  return answer.ok && answer.data?.children
    ? { ...answer, data: { ...answer.data, children: choosable(answer.data.children) } }
    : answer;
}
