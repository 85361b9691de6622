import { itemsOf } from '#/core/base/items-of';
import { nameContains } from '#/core/local-name';
import type { Area, City } from '#/core/records';

/** The cities that have such areas, each with those alone. Without a text, every city that has areas with a name. */
export const searchAreas = <Section extends { data: Area[] }>(sections: Section[], text: string) =>
  sections
    .map((section) => ({ ...section, data: section.data.filter(({ name }) => nameContains(name, text)) }))
    .filter(({ data }) => data.length > 0);

/** The first area whose name holds the given one, as other services name it. */
export const findArea = (cities: City[], name?: string | null) =>
  name
    ? cities.flatMap(({ area }) => itemsOf(area)).find((area) => nameContains(area.name, name))
    : undefined;
