/**
 * Every slice of the store, by its key, and whose data it holds. The store empties a slice of the `user` when that user
 * leaves; one of the `app` stays. A new slice needs its line here first.
 */
export const sliceOwners = {
  root: 'app',
  preference: 'app',
  home: 'app',
  socket: 'user',
  productDetail: 'app',
  newNotification: 'user',
  OAuth: 'app',

  login: 'app',
  signup: 'app',
  forgetPassword: 'app',
  settings: 'app',

  categories: 'app',
  categoryProducts: 'app',
  selectCategory: 'app',
  search: 'app',
  searchResult: 'app',
  filter: 'app',
  commonProductListWithFilter: 'app',
  brandProducts: 'app',
  viewAllReducer: 'app',
  favourite: 'user',

  myAddresses: 'user',
  addAddress: 'user',
  addressMap: 'user',
  closeAccount: 'user',
  contactUs: 'user',
  contactUsDetail: 'user',
  newContactUsTicket: 'user',
  guestContactUs: 'user',

  firstTimeSell: 'user',
  uploadSellItems: 'user',
  sellSelectCategory: 'user',
  itemSpecs: 'user',
  condition: 'user',
  itemName: 'user',
  shippingOptions: 'user',
  marketplaceAnswers: 'user',

  myItems: 'user',
  myListItems: 'user',
  myDrafts: 'user',
  mySoldItems: 'user',
  orderDetails: 'user',
  promote: 'user',

  chatDetail: 'user',

  checkout: 'user',
  paymentWebview: 'user',
  couponCode: 'user',
  availableCoupon: 'user',
  myPurchases: 'user',
  orderFilter: 'user',
  orderDetail: 'user',
  returnRequest: 'user',
  returnRefundDetail: 'user',
  sellerFeedback: 'user',

  wallet: 'user',
  walletHistory: 'user',
  walletWithdrawal: 'user',
  walletPaymentAccounts: 'user',
  walletAddBankAccount: 'user',
  KYC: 'user',

  profile: 'user',
  editProfile: 'user',
  changePassword: 'user',
  follow: 'user',
  badges: 'user',
} as const;

export type SliceKey = keyof typeof sliceOwners;

/** Whether a slice is emptied when its user leaves. */
export const isUsersOwn = (key: string) =>
  (sliceOwners as Record<string, string | undefined>)[key] === 'user';

/** The store dispatches this once for each user who signs out, or is signed out, right after `root` has changed. */
export const userLeft = { type: '@@session/USER_LEFT' };
