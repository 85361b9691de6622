import { path } from '#/core/http/client';
import { api } from '#/core/http/clients';
import type { Wrapped } from '#/core/http/response';
import type {
  AddressRecord,
  BrandRecord,
  CategoryNodeRecord,
  DraftBodyRecord,
  Id,
  ListingAttribute,
  ListQuery,
  PickedMedia,
  SellerItemRecord,
  SpecAttributeRecord,
} from '#/core/records';
import { categoryList } from '#/core/services/category-tree';
import { languageQuery } from '#/core/services/list-query';
import { getItemConditionService } from '#/core/services/products';
import { mediaForm } from '#/platform/media-form';

/** From a buyer to a seller, and from an empty draft to a listing under review. */

export const registerSellerService = (userId: Id) =>
  api.post(path`api/Users/${userId}/activate-seller-account`);

// What a seller chooses from

export const getCategoriesTreeService = () =>
  categoryList(api.get<CategoryNodeRecord[]>('api/Products/categories/tree/', languageQuery()));

/** Every brand, whatever the country. */
export const getBrandsService = () => api.get<BrandRecord[]>('api/products/brands', languageQuery());

export const getBrandsAssociatedWithCategories = (categoryId: Id) =>
  api.get<BrandRecord[]>(path`api/Products/categories/${categoryId}/brands`, languageQuery());

export const productAttributesService = (categoryId: Id, brandId: Id) =>
  api.get<SpecAttributeRecord[]>(
    path`api/products/category/${categoryId}/brand/${brandId}/attributes`,
    languageQuery(),
  );

/** What a category asks of an item whose brand the marketplace doesn't know. */
export const productAttributesOtherService = (categoryId: Id) =>
  api.get<SpecAttributeRecord[]>(path`api/products/categories/${categoryId}/attributes`, languageQuery());

export const getAllConditionService = getItemConditionService;

export const getSellerCommissionRate = (sellerId: Id) =>
  api.get<Wrapped<{ commissionRate: number }>>(path`api/Sellers/${sellerId}/commission-rate`);

// Drafts

export const getAllDraftsService = (sellerId: Id, query: ListQuery) =>
  api.get<SellerItemRecord[]>(path`api/Sellers/${sellerId}/draft`, query);

export const getDraftService = (sellerId: Id, draftId: Id) =>
  api.get<SellerItemRecord>(path`api/Sellers/${sellerId}/draft/${draftId}`, languageQuery());

export const createDraftService = (sellerId: Id, body?: DraftBodyRecord) =>
  api.post<SellerItemRecord>(path`api/Sellers/${sellerId}/draft`, body);

export const updateDraftService = (sellerId: Id, draftId: Id, body: DraftBodyRecord) =>
  api.patch(path`api/Sellers/${sellerId}/draft/${draftId}`, body);

export const deleteDraftService = (sellerId: Id, draftId: Id) =>
  api.delete(path`api/Sellers/${sellerId}/draft/${draftId}`);

export const stockDraftService = (sellerId: Id, draftId: Id, stock: number) =>
  api.post(path`api/Sellers/${sellerId}/draft/${draftId}/stock`, { stock });

export const pickUpAddressService = (sellerId: Id, draftId: Id, address: AddressRecord) =>
  api.put(path`api/Sellers/${sellerId}/draft/${draftId}/pickupAddress`, address);

/** Hands the draft over to the marketplace's reviewers; the answer is the listing that it has become. */
export const submitForApprovalService = (sellerId: Id, draftId: Id) =>
  api.post<SellerItemRecord>(path`api/Sellers/${sellerId}/draft/${draftId}/submit`);

// A draft's attributes. An answer that is missing goes out as null.

export const createAttributesServices = (sellerId: Id, draftId: Id, values: (ListingAttribute | null)[]) =>
  api.post(path`api/Sellers/${sellerId}/draft/${draftId}/attribute/multiple`, values);

export const editAttributeService = (sellerId: Id, draftId: Id, attributeId: Id, value: ListingAttribute) =>
  api.put(path`api/Sellers/${sellerId}/draft/${draftId}/attribute/${attributeId}`, value);

export const deleteAttributeService = (sellerId: Id, draftId: Id, attributeId: Id) =>
  api.delete(path`api/Sellers/${sellerId}/draft/${draftId}/attribute/${attributeId}`);

// A draft's files. Photos and videos go to the object storage; only proofs of authenticity come here as files.

export const uploadAuthFilesService = (sellerId: Id, draftId: Id, files: PickedMedia[]) =>
  api.post(path`api/Sellers/${sellerId}/draft/${draftId}/authenticBadgeRequest`, mediaForm(files), {
    query: { documentType: 'images', comment: '_' },
  });

export const removeDraftSellImageService = (sellerId: Id, draftId: Id, addresses: string[]) =>
  api.delete(path`api/Sellers/${sellerId}/draft/${draftId}/remove-photo`, undefined, { body: addresses });

export const removeDraftSellVideoService = (sellerId: Id, draftId: Id) =>
  api.delete(path`api/Sellers/${sellerId}/draft/${draftId}/remove-video`);

export const removeVideoThumbnailVideoDraftService = (sellerId: Id, draftId: Id) =>
  api.delete(path`api/Sellers/${sellerId}/draft/${draftId}/remove-video-thumbnail`);
