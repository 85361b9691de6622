import type { CategoryRecord, SelectedCategory } from '#/core/records';

/** A category as its product list takes it. */
export const selectedCategory = ({
  id,
  name,
  nameI18n,
  childsCount = 0,
}: CategoryRecord): SelectedCategory => ({
  categoryId: id,
  categoryName: name,
  categoryHasChild: childsCount > 0,
  categoryNameI18n: nameI18n,
});
