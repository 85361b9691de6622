/*
 * Keeps a seller's unfinished items, from an empty draft to its submission. The lookups start from
 * `draftsOf`, which holds the caller's own drafts, so another seller's draft is not found by its
 * id. Changes go straight into the stored draft and renew its `modifiedOn`, by which the list is
 * sorted. The routes for the parts of an item come from `itemRoutes`, which is handed `draftOf`
 * and `change`.
 */
import { find, type Call, type Routes } from './call';
import { itemRoutes } from './edit-item-routes';
import { newId, type Draft, type Item, type Marketplace } from './marketplace';
import { itemChanges } from './selling-item';
import { draftRecord, listingRecord } from './selling-records';
import { submitDraft } from './selling-review';
import { ownSeller } from './selling-seller';

/** The number after the highest one, so that no two drafts have the same. */
const newCode = ({ drafts }: Marketplace) =>
  `D-${Math.max(999, ...drafts.map(({ code }) => Number(code.slice(2)))) + 1}`;

const emptyDraft = (call: Call): Draft => ({
  id: newId(),
  code: newCode(call.market),
  seller: ownSeller(call),
  createdOn: new Date().toISOString(),
  modifiedOn: new Date().toISOString(),
  images: [],
  attributes: [],
  currentStock: 1,
  acceptOffers: true,
  acceptReturns: true,
  boxAvailability: false,
  itemInWarranty: false,
  freeShipping: false,
});

const draftsOf = (call: Call) => {
  const seller = ownSeller(call);
  return call.market.drafts.filter((draft) => draft.seller === seller);
};
const draftOf = (call: Call) => find(draftsOf(call), call.path.draftId);

const change = (call: Call, fields: Partial<Item>) =>
  draftRecord(call, Object.assign(draftOf(call), fields, { modifiedOn: new Date().toISOString() }));

export const draftRoutes: Routes = {
  'GET api/Sellers/:sellerId/draft': (call) =>
    call
      .page(draftsOf(call).sort((a, b) => b.modifiedOn.localeCompare(a.modifiedOn)))
      .map((one) => draftRecord(call, one)),
  'POST api/Sellers/:sellerId/draft': (call) => {
    // A body that `itemChanges` turns down throws here, before the push, so no half-made draft
    // stays behind.
    const created = Object.assign(emptyDraft(call), itemChanges(call));
    call.market.drafts.push(created);
    return draftRecord(call, created);
  },
  'GET api/Sellers/:sellerId/draft/:draftId': (call) => draftRecord(call, draftOf(call)),
  'DELETE api/Sellers/:sellerId/draft/:draftId': (call) => {
    const gone = draftOf(call);
    // Puts a new array in place of the old one; whoever kept the old one still sees the draft.
    call.market.drafts = call.market.drafts.filter((one) => one !== gone);
  },
  ...itemRoutes('api/Sellers/:sellerId/draft/:draftId', { itemOf: draftOf, change }),

  'POST api/Sellers/:sellerId/draft/:draftId/submit': (call) =>
    listingRecord(call, submitDraft(call.market, draftOf(call))),
};
