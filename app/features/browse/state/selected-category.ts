import { localName } from '#/core/local-name';
import type { CategoryRecord, SelectedCategory } from '#/core/records';
import { i18n } from '#/i18n/i18n';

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

/** The same for a category that a link names. No list has shown it in the user's language before. */
export const linkedCategory = (category: CategoryRecord): SelectedCategory => ({
  ...selectedCategory(category),
  categoryName: localName(category, i18n.language),
});

/** The parameters with which the list of a category opens. A browser can load its page again by the id alone. */
export const listParams = (category: SelectedCategory) => ({
  selectedCategory: category,
  categoryId: category.categoryId,
});
