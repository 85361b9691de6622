import type { AddressRecord } from './address';
import type { DateText, Id } from './common';

/** The signed-in user. */
export interface UserProfileRecord {
  id: Id;
  firstName?: string;
  lastName?: string;
  displayName?: string;
  email?: string;
  mobileNumber?: string;
  mobileNumberCountryCode?: string;
  profileImage?: string;
  coverImage?: string;
  bio?: string;
  gender?: string;
  dob?: DateText;
  registeredOn?: DateText;
  country?: string;
  currency?: string;
  language?: string;
  /** True once the account set-up is done. */
  onboarded?: boolean;
  following?: number;
  /** Present once the user sells. */
  seller?: {
    id: Id;
    verified?: boolean;
    rating?: number;
    ratingsCount?: number;
    totalListings?: number;
    followersCount?: number;
  };
  address?: AddressRecord[];
}

/** What every way of signing in ends with, and each change of what the user signs in with. */
export interface AuthResponse {
  accessToken: string;
  user: UserProfileRecord;
}

export interface AccountDeletionRequest {
  /** Empty for an account that has none, since it was opened with Google, Facebook or Apple. */
  password: string;
  reason: string;
  note?: '';
}

/** Another user's public profile. */
export interface SellerProfileRecord {
  id: Id;
  userId: Id;
  displayName?: string;
  profileImage?: string;
  bio?: string;
  registeredOn?: DateText;
  verified?: boolean;
  rating?: number;
  ratingsCount?: number;
  totalListings?: number;
  followersCount?: number;
  following?: number;
  followed?: boolean;
  blocked?: boolean;
}

export interface UserSearchEntry {
  id: Id;
  displayName: string;
  profileImage?: string;
  seller?: { id: Id; totalListings?: number; totalSales?: number };
}

export interface SellerReview {
  rating?: number | null;
  comment?: string;
  createdOn?: DateText;
  user?: { displayName?: string };
  product?: { title?: string; images?: string[] };
}
export interface SellerBadge {
  type: 'fast_responder' | 'reliable' | 'quick_shipper' | 'social_verified';
}

/** This device's push registration, as the marketplace returned it. */
export interface DeviceRegistrationRecord {
  id?: Id;
  userId?: Id | null;
  deviceToken?: string;
  deviceType?: string;
  appVersion?: string;
  language?: string;
}

/** What users can change of their own profile. */
export type ProfileChanges = Partial<
  Pick<UserProfileRecord, 'firstName' | 'lastName' | 'bio' | 'displayName' | 'gender' | 'dob'>
>;
