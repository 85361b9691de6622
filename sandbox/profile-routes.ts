/*
 * Answers both sides of following from one source, the set of seller ids that each account keeps
 * in `follows`.
 */
import type { Routes } from './call';
import { ownSeller } from './selling-seller';

/** Who follows whom. */
export const profileRoutes: Routes = {
  'GET api/Sellers/:sellerId/followers': (call) => {
    const seller = ownSeller(call);
    return call.market.accounts
      .filter(({ follows }) => follows.has(seller.id))
      .map(({ id, displayName, profileImage }) => ({ id, displayName, profileImage }));
  },
  'GET api/Users/:userId/sellers-following': (call) => {
    const { follows } = call.owner();
    // Walks the accounts, not the set, so the result has their order and accounts without a seller
    // drop out.
    return call.market.accounts.flatMap(({ id, displayName, profileImage, seller }) =>
      seller && follows.has(seller.id) ? [{ id: seller.id, user: { id, displayName, profileImage } }] : [],
    );
  },
};
