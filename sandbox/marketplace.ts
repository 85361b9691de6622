import { randomBytes } from 'node:crypto';
import type {
  AddressRecord,
  DateText,
  Id,
  Language,
  Localised,
  OrderRecord,
  OrderReturn,
  OrderStatus,
  PaymentTransaction,
  SellerBadge,
  WalletTransaction,
  WithdrawalAccount,
} from '#/core/records';
import type { Listener, Talk } from './chat';
import type { Brand } from './data/brands';
import type { Kind } from './data/catalogue';
import type { IdentityRequest } from './identity-routes';
import { seedAccounts } from './seed-accounts';
import { seedHistory } from './seed-history';
import { seedListings } from './seed-listings';
import { seedDesk } from './selling-seed';
import type { StoredObject } from './storage';
import { seedTickets, type Ticket } from './support';
import { seedBankAccounts, seedWallet } from './seed-wallet';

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
  /** The owner has asked to close it, and has not logged in since. */
  isClosing?: boolean;
  seller?: Seller;
}

export interface Seller {
  id: Id;
  account: Account;
  verified: boolean;
  badges: SellerBadge['type'][];
  /** The English names of the departments that the seller sells from. */
  departments: string[];
  /** Sales and followers that are only numbers, as if from before this marketplace started. */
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

/** What a seller tells of an item: all of it in a listing, in a draft as much as there is so far. */
export interface Item {
  kind: Kind;
  brand?: Brand;
  genericBrandName?: Localised;
  title: Localised;
  description: Localised;
  condition: string;
  attributes: { name: Localised; value: Localised }[];
  images: string[];
  video?: string;
  videoThumbnail?: string;
  salePrice: number;
  currency: string;
  currentStock: number;
  acceptOffers: boolean;
  acceptReturns: boolean;
  boxAvailability: boolean;
  itemInWarranty: boolean;
  warrantyNote?: string;
  freeShipping: boolean;
  /** Ids. Without them the kind's usual size and the first method hold. */
  boxSizeId?: Id;
  shippingMethodId?: Id;
  pickupAddress?: AddressRecord;
  /** The seller has sent this many photos to prove that the item is authentic. */
  proofs?: number;
}

export interface Draft extends Partial<Item> {
  id: Id;
  code: string;
  seller: Seller;
  createdOn: DateText;
  modifiedOn: DateText;
}

export interface Listing extends Item {
  id: Id;
  country: string;
  seller: Seller;
  discountedPrice: number;
  authenticProduct: boolean;
  featured: boolean;
  createdOn?: DateText;
  modifiedOn: DateText;
  /** What the reviewers have said; nothing more once they have approved it. */
  review?: 'waiting' | 'rejected';
  rejectionReason?: Localised;
  /** The marketplace itself has taken it off sale. */
  blocked?: boolean;
  promotedTill?: DateText;
  /** Edits that buyers don't see until they are approved. */
  changes?: { status: 'not-submitted' | 'pending' | 'rejected'; fields: Partial<Item> };
}

export interface Order {
  id: Id;
  orderNumber: string;
  buyer: Account;
  listing: Listing;
  /** What the buyer pays in all. */
  price: number;
  currency: string;
  status: OrderStatus;
  date: DateText;
  modifiedOn: DateText;
  /** When each status was reached. */
  dates: Pick<
    OrderRecord,
    | 'paidDate'
    | 'acceptedDate'
    | 'rejectedDate'
    | 'packedDate'
    | 'outForPickupDate'
    | 'pickedDate'
    | 'outForDeliveryDate'
    | 'deliveryDate'
    | 'confirmedDate'
    | 'completedDate'
  >;
  offerId?: Id;
  coupon?: string;
  priceDiscount?: number;
  useWallet?: boolean;
  payments: PaymentTransaction[];
  shippingAddress?: AddressRecord;
  pickupAddress?: AddressRecord;
  pickupSlot?: string;
  rejectionReason?: string;
  ratedOn?: DateText;
  returns: OrderReturn[];
}

/** A price that a buyer has offered for a listing. */
export interface PriceOffer {
  id: Id;
  buyer: Account;
  listing: Listing;
  price: number;
  /** "active" until the seller answers. Once it is accepted, the buyer can pay it. */
  status: 'active' | 'accepted' | 'rejected' | 'paid';
  /** The seller's deadline to answer, and the buyer's to pay. */
  validTill?: DateText;
  checkoutValidTill?: DateText;
}

/** Money that came into a wallet or left it. */
export interface WalletEntry {
  id: Id;
  account: Account;
  type: 'credit' | 'debit';
  date: DateText;
  amount: number;
  currency: string;
  narration: Localised;
  order?: Order;
  /** How far a withdrawal has come. */
  withdrawal?: NonNullable<WalletTransaction['withdrawalRequest']>;
}

/** A bank account that a wallet can pay out to. */
export interface BankAccount extends Omit<WithdrawalAccount, 'rejectionReason'> {
  owner: Account;
  rejectionReason?: Localised;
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
  /** The listings that the shop shows. */
  listings: Listing[];
  /** Listings that only their sellers see: under review, rejected or off sale. */
  hidden: Listing[];
  drafts: Draft[];
  /** The latest first. */
  orders: Order[];
  /** The latest first. */
  walletEntries: WalletEntry[];
  bankAccounts: BankAccount[];
  offers: PriceOffer[];
  /** What buyers and sellers say to each other, who follows it, and whose app is connected. */
  talks: Talk[];
  talkListeners: Set<Listener>;
  online: Set<Id>;
  notifications: Notification[];
  /** What users have asked the support desk. */
  tickets: Ticket[];
  /** The latest last. */
  identityRequests: IdentityRequest[];
  devices: Device[];
  /** The access tokens that were given out, and to whom. */
  sessions: Map<string, Account>;
  uploads: Map<string, Upload>;
  /** What lies in the object storage, by its key. */
  stored: Map<string, StoredObject>;
  captchaTokens: Set<string>;
  /** One-time codes by their receiver, and the requests that they answer. */
  codes: Map<string, { code: string; until: number; tries: number }>;
  codeRequests: Map<Id, { to: string; account?: Account; verified: boolean }>;
  outbox: { to: string; code: string; sentOn: DateText }[];
  /** What the stand-ins of the sign-in providers have issued: tokens, and the identity that each proves. */
  providerTokens: Map<string, string>;
  /** Prints a line for whoever runs the marketplace. */
  print: (line: string) => void;
}

export const newId = (): Id => randomBytes(12).toString('hex');
/** A text that nobody can guess, for access tokens and the like. */
export const newSecret = () => randomBytes(24).toString('base64url');

/** A marketplace of its own, with the people and things of the seed. Kuwait gets `size` listings, the others fewer. */
export function openMarketplace(size = 320, print: Marketplace['print'] = () => undefined): Marketplace {
  const accounts = seedAccounts();
  const listings = seedListings(accounts, size);
  const history = seedHistory(accounts, listings);
  return {
    accounts,
    listings,
    ...seedDesk(accounts, listings),
    ...history,
    tickets: seedTickets(accounts, listings),
    identityRequests: [],
    walletEntries: seedWallet(accounts, history.orders),
    bankAccounts: seedBankAccounts(accounts),
    offers: [],
    talks: [],
    talkListeners: new Set(),
    online: new Set(),
    devices: [],
    sessions: new Map(),
    uploads: new Map(),
    stored: new Map(),
    captchaTokens: new Set(),
    codes: new Map(),
    codeRequests: new Map(),
    outbox: [],
    providerTokens: new Map(),
    print,
  };
}
