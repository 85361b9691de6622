import type { AddressRecord } from './address';
import type { DateText, Id, Localised, Named, WrittenText } from './common';
import type { BoxSize, ItemCondition, ShippingMethod } from './settings';

/** A row of a product's specification. In the seller's own listings it also names what was chosen. */
export interface ProductAttribute {
  name: string;
  value: string;
  id?: Id;
  attributeId?: Id;
  attributeValueId?: Id;
}

/** A catalogue product, the same in every list and on its own page. */
export interface ProductRecord {
  id: Id;
  title: string;
  description?: string;
  /** A second title line that the marketplace generates. */
  autoTitle?: string;
  slug?: string;
  /** In display order, the cover first. */
  images?: string[];
  video?: string;
  videoThumbnail?: string;
  salePrice: number;
  /** What the buyer pays now. */
  discountedPrice: number;
  sellerPrice?: number;
  currency?: string;
  country?: string;
  currentStock?: number;
  sold?: boolean;
  brand?: Named | null;
  genericBrandName?: string | null;
  category?: Named;
  /** The ancestors of `category`, from the top. */
  categoryTree?: Named[];
  attribute?: ProductAttribute[];
  itemCondition?: ItemCondition;
  boxSize?: BoxSize;
  boxSizeId?: Id;
  shippingMethodId?: Id;
  acceptOffers?: boolean;
  acceptReturns?: boolean;
  boxAvailability?: boolean;
  itemInWarranty?: boolean;
  authenticProduct?: boolean;
  featured?: boolean;
  featuredOn?: DateText;
  featuredTill?: DateText;
  promoted?: boolean;
  freeShipping?: boolean;
  shippingByVarkoo?: boolean;
  modifiedOn?: DateText;
  userId?: Id;
  sellerId?: Id;
  user?: { displayName?: string; profileImage?: string };
  seller?: ProductSeller;
  /** Not empty when the signed-in user has the product among the favourites. */
  wishlist?: unknown[];
}

export interface ProductSeller {
  id: Id;
  name?: string;
  displayName?: string;
  rating?: number;
  ratingsCount?: number;
  feedbacksCount?: number;
  followersCount?: number;
  totalListings?: number;
  totalSales?: number;
}

/** How far the seller's changes to a published listing have come. */
export type ListingUpdateStatus = 'up-to-date' | 'not-submitted' | 'pending' | 'rejected';

/** The seller's own listing or draft. */
export interface SellerItemRecord extends ProductRecord {
  createdOn?: DateText;
  approved?: boolean;
  published?: boolean;
  /** A listing taken off sale carries one of these two flags. */
  unPublished?: boolean;
  unpublished?: boolean;
  rejected?: boolean;
  rejectionReason?: string;
  updates?: { status?: ListingUpdateStatus };
  authenticBadgeRequest?: { verified?: boolean }[];
  draft?: boolean;
  draftCode?: string;
  price?: number;
  promotedTill?: DateText;
  sellerEarning?: number;
  commissionAmount?: number;
  pickupAddress?: AddressRecord;
  shippingMethod?: ShippingMethod;
  categoryId?: Id;
  brandId?: Id | null;
  itemConditionId?: Id;
  warrantyNote?: string;
}

/** What a seller writes into a draft or a listing. A change sends only the members that it sets. */
export interface DraftBodyRecord {
  categoryId?: Id;
  /** Null for a brand that the marketplace doesn't know, which `genericBrandName` then names. */
  brandId?: Id | null;
  genericBrandName?: string | null;
  title?: WrittenText;
  description?: WrittenText;
  itemConditionId?: Id;
  /** The whole record, which saved drafts carry beside its id. */
  boxSize?: BoxSize;
  boxSizeId?: Id;
  shippingMethodId?: Id;
  acceptOffers?: boolean;
  acceptReturns?: boolean;
  boxAvailability?: boolean;
  itemInWarranty?: boolean;
  warrantyNote?: string | null;
  originalBuyingPrice?: number | string;
  freeShipping?: boolean;
  shippingByVarkoo?: boolean;
  currentStock?: number;
  price?: number;
  currency?: string;
  pickupFrom?: AddressRecord | null;
}

/** An attribute that the seller chose, as the attribute calls take it. */
export interface ListingAttribute {
  attributeId: Id;
  attributeValueId: Id;
  name: Localised;
  value: Localised;
}

/** What the marketplace asks of every item of a category, or of a category and brand: a size, a colour. */
export interface SpecAttributeRecord {
  id: Id;
  name: Localised;
  /** "list" puts the options below each other; any other style puts three in a row. */
  style?: string;
  options: SpecOption[];
}
export interface SpecOption {
  id: Id;
  value: Localised;
  attributeValueSetId: Id;
}

/** What the marketplace reckons from a seller's price. */
export interface PriceBreakdown {
  salePrice: number;
  commissionAmount: number;
  shippingPrice: number;
  /** The seller's earning. */
  price: number;
}
