import type { APIRequestContext } from '@playwright/test';
import type { SellerItemRecord } from '#/core/records';
import { addAddress, openAccount, signIn } from './new-account';

/** Opens a new account that sells, and whose parcels are collected at home. */
export async function openSellerAccount(request: APIRequestContext) {
  const account = await openAccount(request);
  const buyer = await signIn(request, account);
  await buyer.post(`address/${await addAddress(request, buyer)}/set-default`);
  await buyer.post('activate-seller-account');
  const { user, headers } = await signIn(request, account);
  const sellerId = user.seller!.id;

  /** What the marketplace holds of the seller's unfinished listings, and of the others. */
  const items = (kind: string) => async () =>
    (await (await request.get(`/api/Sellers/${sellerId}/${kind}`, { headers })).json()) as SellerItemRecord[];
  const beginDraft = async () =>
    (await (await request.post(`/api/Sellers/${sellerId}/draft`, { headers })).json()) as SellerItemRecord;
  /** Changes a draft without the app: `changeDraft(id, 'patch', { categoryId })`. */
  const changeDraft = (id: string, method: string, data: object, below = '') =>
    request.fetch(`/api/Sellers/${sellerId}/draft/${id}${below}`, { method, headers, data });
  return { ...account, drafts: items('draft'), listings: items('listings'), beginDraft, changeDraft };
}
