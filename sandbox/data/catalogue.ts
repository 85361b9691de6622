import { readFileSync } from 'node:fs';
import type { Id, Localised } from '#/core/records';
import { idOf } from './deterministic';

export interface Category {
  id: Id;
  parent?: Category;
  nameI18n: Localised;
  picture: string;
}
/** A category of the lowest level, with what its listings are made from. */
export interface Kind extends Category {
  price: [low: number, high: number];
  boxSize: string;
  attributes: string[];
  items: Localised[];
}

const both = (text: string): Localised => {
  const [en, ar] = text.split(' = ');
  return { en: en.trim(), ar: ar.trim() };
};

/** Reads the outline of `catalogue.txt`. */
function readCatalogue() {
  const categories: Category[] = [];
  const kinds: Kind[] = [];
  const path: Category[] = [];
  const add = <T extends Omit<Category, 'id' | 'parent'>>(level: number, category: T) => {
    const parent = path[level - 2];
    const added = { ...category, parent, id: idOf('category', parent?.id ?? '', category.nameI18n.en ?? '') };
    path.splice(level - 1, 3, added);
    categories.push(added);
    return added;
  };
  for (const line of readFileSync(new URL('./catalogue.txt', import.meta.url), 'utf8').split('\n')) {
    const [, marks, picture, rest] = /^(#+) (\S+) (.+)$/.exec(line) ?? [];
    if (marks === '###') {
      const [figures, name] = rest.split(' : ');
      const [price, boxSize, attributes] = figures.split(' ');
      const [low, high] = price.split('-').map(Number);
      const kind = {
        nameI18n: both(name),
        picture,
        price: [low, high] as Kind['price'],
        boxSize,
        attributes: attributes.split(','),
        items: [],
      };
      kinds.push(add(3, kind));
    } else if (marks) {
      add(marks.length, { nameI18n: both(rest), picture });
    } else if (kinds.length > 0 && line) {
      kinds[kinds.length - 1].items.push(both(line));
    }
  }
  return { categories, kinds };
}

export const { categories, kinds } = readCatalogue();

/** The category and what stands above it, from the top. */
export const pathOf = (category: Category): Category[] => [
  ...(category.parent ? pathOf(category.parent) : []),
  category,
];
export const childrenOf = (parent?: Category) => categories.filter((category) => category.parent === parent);
