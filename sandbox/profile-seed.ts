import { chanceFrom } from './data/deterministic';
import { reviewTexts } from './data/phrases';
import type { Account, Listing } from './marketplace';
import { daysAgo } from './seed-accounts';

/** Enough for several pages. */
const manyReviews = 128;

/**
 * What the sample accounts find on their own pages: the buyer's details, and for the seller many reviews and followers.
 * Their followers can be listed, so none of them are only a number.
 */
export function seedProfiles(accounts: Account[], listings: Listing[]) {
  const [buyer, { seller }] = accounts;
  Object.assign(buyer, {
    gender: 'female',
    dob: '1994-05-17T00:00:00.000Z',
    bio: { en: 'I read on paper and pass it on.', ar: 'أقرأ على الورق ثم أهديه لغيري.' },
  });
  if (!seller) return;
  const chance = chanceFrom('profiles');
  const others = accounts.filter((account) => account.firstName && account.seller !== seller);
  const sold = listings.filter((listing) => listing.seller === seller);
  for (const other of others) other.follows.add(seller.id);
  seller.earlier.followers = 0;
  for (let index = seller.reviews.length; index < manyReviews && sold.length > 0; index++) {
    const rating = chance.pick([5, 5, 5, 5, 4, 4, 3]);
    seller.reviews.push({
      rating,
      comment: chance.pick(reviewTexts[rating]),
      createdOn: daysAgo(120 + index * 7),
      author: chance.pick(others),
      listing: chance.pick(sold),
    });
  }
}
