import type { SellerProfileRecord, UserProfileRecord } from '#/core/records';

/** What a profile page shows of a user. `id` is the seller's id, which only sellers have. */
export type ShownProfile = Partial<SellerProfileRecord>;

/** The signed-in user's profile in the form in which everybody else's comes. */
export function ownShownProfile(user: UserProfileRecord | null): ShownProfile {
  const { id: userId, seller, displayName, profileImage, bio, registeredOn, following } = user ?? {};
  return { ...seller, userId, displayName, profileImage, bio, registeredOn, following };
}
