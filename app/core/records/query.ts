import type { Id, Language } from './common';

/** A related record to embed in each record of a list. */
export interface ListRelation {
  relation: string;
  scope?: { fields?: string[]; include?: ListRelation[] };
}

/** The JSON `filter` of a paged list request. */
export interface ListFilter {
  order?: string;
  limit?: number;
  offset?: number;
  skip?: number;
  where?: Record<string, unknown>;
  include?: ListRelation[];
}

export type ListQuery = {
  /** JSON text of a `ListFilter`. */
  filter?: string;
  lang?: Language;
  country?: string;
};

/** The filter that the filter screen applies to a list. */
export type AppliedFilter = {
  order?: string;
  inStock?: boolean;
  discounted?: boolean;
  authenticProduct?: boolean;
  minPrice?: number;
  maxPrice?: number;
  categories: Id[];
  brands: Id[];
  itemConditions: Id[];
};

/** The flat parameters of the product search. */
export type ProductSearchQuery = Partial<AppliedFilter> & {
  keywords?: string;
  limit?: number;
  offset?: number;
  featured?: boolean;
  country?: string;
  lang?: Language;
};
