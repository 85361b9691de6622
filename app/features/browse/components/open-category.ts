import { adjustEvent } from '#/core/base/constants';
import { navigate } from '#/core/navigation/navigation-service';
import type { CategoryNodeRecord } from '#/core/records';
import { useAdjust } from '#/device/attribution';
import { listParams } from '#/features/browse/state/selected-category';

/** Shows the products of a category that the user chose from the tree. */
export function openCategory({
  data: { id, name },
  hasChilds,
}: Pick<CategoryNodeRecord, 'data' | 'hasChilds'>) {
  useAdjust.trackEvent(adjustEvent.category_click);
  navigate(
    'CategoryProducts',
    listParams({ categoryId: id, categoryName: name, categoryHasChild: hasChilds }),
  );
}
