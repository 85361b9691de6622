import { path } from '#/core/http/client';
import { api } from '#/core/http/clients';
import type { Id } from '#/core/records';
import { unFollowSellerService } from '#/core/services/profile';

/** Who follows whom. Each list comes whole. */

/** Somebody who follows the user's seller account. */
export interface FollowerEntry {
  id: Id;
  displayName?: string;
  profileImage?: string;
}
/** A seller, by the seller's id, whom the user follows. */
export interface FollowedSeller {
  id: Id;
  /** None, if the seller has closed their account. */
  user?: FollowerEntry | null;
}

export const getMyFollowersService = (sellerId: Id) =>
  api.get<FollowerEntry[]>(path`api/Sellers/${sellerId}/followers`);

export const getFollowedSellerService = (userId: Id) =>
  api.get<FollowedSeller[]>(path`api/Users/${userId}/sellers-following`);

export const unfollowService = (userId: Id, sellerId: Id) => unFollowSellerService({ userId, sellerId });
