import { itemsOf } from '#/core/base/items-of';
import { nameContains } from '#/core/local-name';
import type { CategoryNodeRecord } from '#/core/records';

/**
 * The tree with what a keyword finds, and what leads there. A category that is found by its own name keeps only those
 * below it that are found too.
 */
export function searchCategories(tree: CategoryNodeRecord[], keyword: string): CategoryNodeRecord[] {
  if (keyword === '') return tree;
  return tree.flatMap((node) => {
    const children = searchCategories(itemsOf(node.children), keyword);
    const isFound = children.length > 0 || nameContains(node.data.name, keyword);
    return isFound ? [{ ...node, children }] : [];
  });
}
