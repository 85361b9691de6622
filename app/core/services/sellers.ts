import { path } from '#/core/http/client';
import { api } from '#/core/http/clients';
import type { Confirmation, Wrapped } from '#/core/http/response';
import type {
  AddressRecord,
  DateText,
  DraftBodyRecord,
  Id,
  ListingAttribute,
  ListQuery,
  OrderStatus,
  PickedMedia,
  PriceBreakdown,
  ProductRecord,
  SellerBadge,
  SellerItemRecord,
  SellerProfileRecord,
  SellerReview,
} from '#/core/records';
import { mediaForm } from '#/platform/media-form';
import { languageQuery } from './list-query';

/** A seller's listings with their media and prices, and what everybody sees of a seller. */

interface Promotion {
  name: string;
  startDate: DateText;
  endDate: DateText;
  promotionMode: string;
  discountPercentage: number;
}
/** What the price of a listing depends on beside the seller's own price. */
interface PriceTerms {
  boxSizeId?: Id;
  shippingMethodId?: Id;
  areaId?: Id;
  currency?: string;
}

// The seller's listings

/** For an answer that takes the place of a row in the seller's list, where the others are in the user's language. */
const inOwnLanguage = () => ({ query: languageQuery() });

export const getSellerAllListedItemsService = (sellerId: Id, query: ListQuery) =>
  api.get<SellerItemRecord[]>(path`api/Sellers/${sellerId}/listings`, query);

export const getSellerListedItemService = (sellerId: Id, listingId: Id) =>
  api.get<SellerItemRecord>(path`api/Sellers/${sellerId}/listings/${listingId}`, languageQuery());

export const editSellerListedService = (sellerId: Id, listingId: Id, changes: DraftBodyRecord) =>
  api.patch(path`api/Sellers/${sellerId}/listings/${listingId}`, changes);

export const stockListService = (sellerId: Id, listingId: Id, stock: number) =>
  api.post(path`api/Sellers/${sellerId}/listings/${listingId}/stock`, { stock });

export const editListedPickupAddressService = (sellerId: Id, listingId: Id, address: AddressRecord) =>
  api.put(path`api/Sellers/${sellerId}/listings/${listingId}/pickupAddress`, address);

/** Publishes a listing, or takes it off sale. */
export const changeListedItemPublishStatus = (sellerId: Id, listingId: Id, status: boolean) =>
  api.post<Confirmation>(path`api/Sellers/${sellerId}/listings/${listingId}/publishing-status`, undefined, {
    query: { status },
  });

export const submitUpdatesService = (sellerId: Id, listingId: Id) =>
  api.post<SellerItemRecord>(
    path`api/Sellers/${sellerId}/listings/${listingId}/submit-updates`,
    undefined,
    inOwnLanguage(),
  );

export const submitRejectedItemUpdatesService = (sellerId: Id, listingId: Id) =>
  api.post<SellerItemRecord>(
    path`api/Sellers/${sellerId}/listings/${listingId}/submit-rejected`,
    undefined,
    inOwnLanguage(),
  );

/** Drops the changes that wait to be submitted. */
export const deleteUpdatesService = (sellerId: Id, listingId: Id) =>
  api.delete<SellerItemRecord>(path`api/Sellers/${sellerId}/listings/${listingId}/updates`, languageQuery());

export const removeListeditemService = (sellerId: Id, listingId: Id) =>
  api.delete(path`api/Sellers/${sellerId}/listings/${listingId}`);

// Specification rows of a listing

export const createAttributesServicesListing = (sellerId: Id, listingId: Id, list: ListingAttribute[]) =>
  api.post(path`api/Sellers/${sellerId}/listings/${listingId}/attribute/multiple`, list);

export const createAttributeServiceListing = (sellerId: Id, listingId: Id, attribute: ListingAttribute) =>
  api.post(path`api/Sellers/${sellerId}/listings/${listingId}/attribute`, attribute);

export const editAttributeServiceListing = (
  sellerId: Id,
  listingId: Id,
  attributeId: Id,
  attribute: ListingAttribute,
) => api.put(path`api/Sellers/${sellerId}/listings/${listingId}/attribute/${attributeId}`, attribute);

export const deleteAttributeServiceListing = (sellerId: Id, listingId: Id, attributeId: Id) =>
  api.delete(path`api/Sellers/${sellerId}/listings/${listingId}/attribute/${attributeId}`);

// Media of listings and drafts. Photos and videos go to the object storage, and their addresses are registered here;
// only proofs of authenticity reach the marketplace as files.

/** The id of the listing's open change set, which uploaded objects carry. */
export const getProductUpdateIdService = (sellerId: Id, listingId: Id) =>
  api.get<Wrapped<{ productUpdateId: Id }>>(
    path`api/Sellers/${sellerId}/listings/${listingId}/pending-update-id`,
  );

export const tempPhotosService = (sellerId: Id, listingId: Id, addresses: string[]) =>
  api.post(path`api/Sellers/${sellerId}/listings/${listingId}/temp-photos`, addresses);

export const tempVideoService = (sellerId: Id, listingId: Id, videoUrl: string) =>
  api.post(path`api/Sellers/${sellerId}/listings/${listingId}/temp-video`, undefined, {
    query: { videoUrl },
  });

export const tempVideoThumbnailService = (sellerId: Id, listingId: Id, videoThumbnailUrl: string) =>
  api.post(path`api/Sellers/${sellerId}/listings/${listingId}/temp-video-thumbnail`, undefined, {
    query: { videoThumbnailUrl },
  });

export const removeListedImageService = (sellerId: Id, listingId: Id, addresses: string[]) =>
  api.delete(path`api/Sellers/${sellerId}/listings/${listingId}/remove-photo`, undefined, {
    body: addresses,
  });

export const removeListedVideoService = (sellerId: Id, listingId: Id) =>
  api.delete(path`api/Sellers/${sellerId}/listings/${listingId}/remove-video`);

export const removeVideoThumbnailVideoListingService = (sellerId: Id, listingId: Id) =>
  api.delete(path`api/Sellers/${sellerId}/listings/${listingId}/remove-video-thumbnail`);

export const uploadListedAuthFilesService = (sellerId: Id, listingId: Id, files: PickedMedia[]) =>
  api.post(path`api/Sellers/${sellerId}/listings/${listingId}/authenticBadgeRequest`, mediaForm(files), {
    query: { documentType: 'images', comment: '_' },
  });

export const uploadListedImageService = (sellerId: Id, listingId: Id, files: PickedMedia[]) =>
  api.post(path`api/Sellers/${sellerId}/listings/${listingId}/upload-multiple-photo`, mediaForm(files));

export const uploadListedVideoService = (sellerId: Id, listingId: Id, video: PickedMedia) =>
  api.post(path`api/Sellers/${sellerId}/listings/${listingId}/upload-video`, mediaForm([video]));

export const uploadVideoThumbnailListedService = (sellerId: Id, listingId: Id, thumbnail: PickedMedia) =>
  api.post(
    path`api/Sellers/${sellerId}/listings/${listingId}/upload-video-thumbnail`,
    mediaForm([thumbnail]),
  );

export const tempPhotosDraftService = (sellerId: Id, draftId: Id, addresses: string[]) =>
  api.post(path`api/Sellers/${sellerId}/draft/${draftId}/temp-photos`, addresses);

export const tempVideoDraftService = (sellerId: Id, draftId: Id, videoUrl: string) =>
  api.post(path`api/Sellers/${sellerId}/draft/${draftId}/temp-video`, undefined, { query: { videoUrl } });

export const tempVideoThumbnailDraftService = (sellerId: Id, draftId: Id, videoThumbnailUrl: string) =>
  api.post(path`api/Sellers/${sellerId}/draft/${draftId}/temp-video-thumbnail`, undefined, {
    query: { videoThumbnailUrl },
  });

// Promotion, prices and counts

export const promoteSellerServices = (sellerId: Id, listingId: Id, body: Promotion) =>
  api.post<SellerItemRecord>(
    path`api/Sellers/${sellerId}/listings/${listingId}/promote`,
    body,
    inOwnLanguage(),
  );

export const cancelPromoteSellerServices = (sellerId: Id, listingId: Id) =>
  api.post<SellerItemRecord>(
    path`api/Sellers/${sellerId}/listings/${listingId}/cancel-promotion`,
    undefined,
    inOwnLanguage(),
  );

export const calculatePriceService = (sellerId: Id, body: PriceTerms & { salePrice: number }) =>
  api.post<PriceBreakdown>(path`api/Sellers/${sellerId}/calculate-prices`, body);

/** The lowest price that the marketplace lets a seller ask. */
export const minimumListingPriceService = (sellerId: Id, body: PriceTerms) =>
  api.post<Wrapped<{ price: number }>>(path`api/Sellers/${sellerId}/minimum-listing-price`, body);

export const orderCountService = (sellerId: Id, query: { status: OrderStatus }) =>
  api.get<number>(path`api/Sellers/${sellerId}/orders-count`, query);

// What everybody sees of a seller

export const getSellerProfileService = (sellerId: Id) =>
  api.get<SellerProfileRecord>(path`api/Sellers/${sellerId}/profile`);

export const getSellerReviewService = (sellerId: Id, query: ListQuery) =>
  api.get<SellerReview[]>(path`api/Sellers/${sellerId}/reviews`, query);

export const getBadgesServices = (sellerId: Id) =>
  api.get<SellerBadge[]>(path`api/Sellers/${sellerId}/badges`);

export const getSellerProductsItemsService = (sellerId: Id) =>
  api.get<ProductRecord[]>(path`api/Products/seller/${sellerId}/products`);

export const getTopSeller = () => api.get('api/Sellers/top-seller');
