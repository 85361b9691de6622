/*
 * Answers what anyone can ask about a seller: the best rated ones, a profile, badges and reviews.
 * The sellers are collected from the accounts on each call, and `sellerOf` looks up the one named
 * in the path. Reviews are cut to a page first and then put into the caller's language.
 */
import type { SellerReview } from '#/core/records';
import { find, type Call, type Routes } from './call';
import { ratingOf, sellerProfileRecord, userEntry } from './records';

/**
 * Accounts without a seller add nothing. `flatMap` builds a new array, so the sort by rating below
 * leaves the marketplace's accounts in their order.
 */
const sellers = (call: Call) => call.market.accounts.flatMap(({ seller }) => seller ?? []);
const sellerOf = (call: Call) => find(sellers(call), call.path.sellerId);

export const sellerRoutes: Routes = {
  'GET api/Sellers/top-seller': (call) =>
    sellers(call)
      .sort((a, b) => ratingOf(b) - ratingOf(a))
      .slice(0, 8)
      .map(({ account }) => userEntry(call, account)),
  'GET api/Sellers/:sellerId/profile': (call) => sellerProfileRecord(call, sellerOf(call)),
  'GET api/Sellers/:sellerId/badges': (call) => sellerOf(call).badges.map((type) => ({ type })),
  'GET api/Sellers/:sellerId/reviews': (call) =>
    call
      .page(sellerOf(call).reviews)
      .map(({ rating, comment, createdOn, author, listing }): SellerReview => ({
        rating,
        comment: call.say(comment),
        createdOn,
        user: { displayName: author.displayName },
        product: { title: call.say(listing.title), images: listing.images },
      })),
};
