import type { ComponentType } from 'react';
import { createSelector } from 'reselect';
import {
  HomeAuthenticList,
  HomeBanners,
  HomeBrands,
  HomeCategoryProductList,
  HomeCategorySection,
  HomeDiscountedSection,
  HomeFeaturedProducts,
  HomePromotionalProductList,
  LatestProductList,
} from '#/components/feature';
import { homeRootSelector } from '#/features/browse/state/home-selectors';
import type { HomeState } from '#/features/browse/state/home-slice';

export interface HomeSection {
  key: string;
  component: ComponentType;
  /** Whether the feed has anything for it. Without this the section is always there. */
  isListed?: (feed: HomeState) => boolean;
}

/** The sections of the home feed, in their order. */
const homeSections: HomeSection[] = [
  {
    key: 'categories',
    component: HomeCategorySection,
    isListed: ({ categoriesData, hasFailed }) => !!categoriesData || !hasFailed,
  },
  { key: 'banners', component: HomeBanners },
  { key: 'brands', component: HomeBrands },
  { key: 'featured', component: HomeFeaturedProducts, isListed: (feed) => feed.featuredData.length > 0 },
  {
    key: 'promotional',
    component: HomePromotionalProductList,
    isListed: (feed) => feed.promotionalCatProducts.length > 0,
  },
  {
    key: 'latest',
    component: LatestProductList,
    isListed: ({ latestData, hasFailed }) => !!latestData || !hasFailed,
  },
  {
    key: 'discounted',
    component: HomeDiscountedSection,
    // A single product would look lost under a heading of its own.
    isListed: (feed) => (feed.discountedData?.length ?? 0) > 1,
  },
  {
    key: 'authentic',
    component: HomeAuthenticList,
    isListed: (feed) => (feed.authenticData?.length ?? 0) > 0,
  },
  {
    key: 'featuredCategories',
    component: HomeCategoryProductList,
    isListed: (feed) => feed.featuredCategoryProducts.length > 0,
  },
];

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
