import { randomBytes } from 'node:crypto';
import type { AddressRecord, DateText, Id, Language, Localised, SellerBadge } from '#/core/records';
import type { Brand } from './data/brands';
import type { Kind } from './data/catalogue';
import { seedAccounts } from './seed-accounts';
import { seedHistory } from './seed-history';
import { seedListings } from './seed-listings';

export interface Account {
  id: Id;
  displayName: string;
  firstName?: string;
  lastName?: string;
  email?: string;
  /** The dial code without its plus sign. */
  mobileNumberCountryCode?: string;
  mobileNumber?: string;
  password?: string;
  /** The identities at the sign-in providers, as "google:…". */
  identities: string[];
  profileImage?: string;
  bio?: string | Localised;
  gender?: string;
  dob?: DateText;
  country: string;
  /** The language that the account last asked in. */
  language: Language;
  registeredOn: DateText;
  onboarded: boolean;
  address: AddressRecord[];
  /** Product ids, the latest last. */
  favourites: Id[];
  follows: Set<Id>;
  blocked: Set<Id>;
  seller?: Seller;
}

export interface Seller {
  id: Id;
  account: Account;
  verified: boolean;
  badges: SellerBadge['type'][];
  /** The English names of the departments that the seller sells from. */
  departments: string[];
  /** Of a time before this marketplace started. */
  earlier: { followers: number; sales: number };
  reviews: Review[];
}
export interface Review {
  rating: number;
  comment: string | Localised;
  createdOn: DateText;
  author: Account;
  listing: Listing;
}

export interface Listing {
  id: Id;
  country: string;
  kind: Kind;
  brand?: Brand;
  genericBrandName?: Localised;
  title: Localised;
  description: Localised;
  condition: string;
  attributes: { name: Localised; value: Localised }[];
  images: string[];
  video?: string;
  salePrice: number;
  discountedPrice: number;
  currency: string;
  currentStock: number;
  seller: Seller;
  acceptOffers: boolean;
  acceptReturns: boolean;
  boxAvailability: boolean;
  itemInWarranty: boolean;
  authenticProduct: boolean;
  featured: boolean;
  freeShipping: boolean;
  modifiedOn: DateText;
}

export interface Order {
  id: Id;
  orderNumber: string;
  buyer: Account;
  listing: Listing;
  price: number;
  status: 'delivered';
  deliveryDate: DateText;
  rated: boolean;
}

export interface Notification {
  id: Id;
  account: Account;
  isRead: boolean;
  creationDate: DateText;
  title: Localised;
  body: Localised;
  link: string;
}

export interface Device {
  id: Id;
  userId?: Id;
  deviceToken: string;
  deviceType: string;
  appVersion: string;
  language: string;
}

export interface Upload {
  type: string;
  data: Buffer;
}

/** Everything that one marketplace knows, in memory. */
export interface Marketplace {
  accounts: Account[];
  listings: Listing[];
  orders: Order[];
  notifications: Notification[];
  devices: Device[];
  /** The access tokens that were given out, and to whom. */
  sessions: Map<string, Account>;
  uploads: Map<string, Upload>;
  captchaTokens: Set<string>;
  /** One-time codes by their receiver, and the requests that they answer. */
  codes: Map<string, { code: string; until: number; tries: number }>;
  codeRequests: Map<Id, { to: string; account?: Account; verified: boolean }>;
  outbox: { to: string; code: string; sentOn: DateText }[];
  /** What the stand-ins of the sign-in providers have issued: tokens, and the identity that each proves. */
  providerTokens: Map<string, string>;
  /** Where the marketplace tells its operator something. */
  print: (line: string) => void;
}

export const newId = (): Id => randomBytes(12).toString('hex');
/** What can't be guessed: access tokens, captcha tokens and the like. */
export const newSecret = () => randomBytes(24).toString('base64url');

/** A marketplace of its own, with the people and things of the seed. Kuwait gets `size` listings, the others fewer. */
export function openMarketplace(size = 320, print: Marketplace['print'] = () => undefined): Marketplace {
  const accounts = seedAccounts();
  const listings = seedListings(accounts, size);
  return {
    accounts,
    listings,
    ...seedHistory(accounts, listings),
    devices: [],
    sessions: new Map(),
    uploads: new Map(),
    captchaTokens: new Set(),
    codes: new Map(),
    codeRequests: new Map(),
    outbox: [],
    providerTokens: new Map(),
    print,
  };
}
