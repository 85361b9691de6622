import type { ComponentType } from 'react';
import { createSelector } from 'reselect';
import { homeRootSelector } from '#/features/browse/state/home-selectors';
import type { HomeState } from '#/features/browse/state/home-slice';

export interface HomeSection {
  key: string;
  /** Loaded when the section first shows: `lazy(() => import(…))`. */
  component: ComponentType;
  /** Whether the feed has anything for it. Without this the section is always there. */
  isListed?: (feed: HomeState) => boolean;
}

/** The sections of the home feed, in their order. */
const homeSections: HomeSection[] = [];

/** The sections that the feed shows now. */
export const listedSections = createSelector(
  homeRootSelector,
  (feed) => homeSections.filter(({ isListed }) => !isListed || isListed(feed)),
  // Most changes of the feed leave the list of sections as it was.
  { memoizeOptions: { resultEqualityCheck: sameSections } },
);

function sameSections(before: HomeSection[], after: HomeSection[]) {
  return before.length === after.length && before.every((section, index) => section === after[index]);
}
