/*
 * Opens a seller on an account, and checks for other seller routes that the caller is the seller
 * in the path.
 */
import { newId, type Seller } from './marketplace';
import { unprocessable, forbidden } from './refusals';
import type { Call, Routes } from './call';

/** The caller as a seller, who must be the one that the path names. */
export function ownSeller(call: Call): Seller {
  const { seller } = call.signedIn();
  // An account without a seller is refused just like a foreign id.
  if (!seller || seller.id !== call.path.sellerId) throw forbidden();
  return seller;
}

export const sellerAccountRoutes: Routes = {
  'POST api/Users/:userId/activate-seller-account': (call) => {
    const account = call.owner();
    if (account.seller) throw unprocessable('You sell on Varko already.', 'أنت بائع في فاركو بالفعل.');
    // Account and seller refer to each other, so neither can go through `JSON.stringify` as it is.
    account.seller = {
      id: newId(),
      account,
      verified: false,
      badges: [],
      departments: [],
      earlier: { followers: 0, sales: 0 },
      reviews: [],
    };
  },
};
