import type {
  AppliedFilter,
  Id,
  OrderRecord,
  PaymentMethod,
  ProductRecord,
  ProductSearchQuery,
  SelectedCategory,
} from '#/core/records';

/**
 * The list for which the filter screen was opened, and which it tells of a new filter: "brands", "categories" or the
 * type of a view-all list. The other lists follow the applied filter by themselves, and give no name.
 */
export type FilteredList = 'brands' | 'categories' | (string & {});

/** A route inside another navigator: which of its screens to open, and with what. */
type Nested<Routes> = { [Name in keyof Routes]: { screen: Name; params?: Routes[Name] } }[keyof Routes];

export type TabRoutes = {
  HomeStack: { category?: string; brands?: string } | undefined;
  CategoriesStack: undefined;
  Sell: undefined;
  Chat: undefined;
  MyAccount: undefined;
};

export type AuthRoutes = {
  Login: { myAccountLogin?: boolean } | undefined;
  AuthOAuth: undefined;
  Forgetpassword: undefined;
  Newpassword: undefined;
};

/** The steps of selling, in their order. Nobody opens them but selling itself: others open "SellModal". */
export type SellRoutes = {
  sellAccountAuth: undefined;
  FirstTimeSell: undefined;
  CameraSellScreen: undefined;
  SelectCategoryScreen: undefined;
  ItemSpecsScreen: undefined;
  ConditionScreen: undefined;
  ItemNameScreen: undefined;
  ShippingOptionsScreen: undefined;
  PickupAddressScreen: undefined;
};

/** The page of a stored item, and the steps in which its seller changes it. They work on the current item of `myItems`. */
export type EditItemRoutes = {
  /**
   * The item and whether it is a draft, as a link names them. `isPicked`: the seller has just picked the item from a
   * list, so it needn't be loaded.
   */
  EditItem: { itemId?: Id; meta?: 'draft' | 'listed'; isPicked?: boolean } | undefined;
  EditCameraSellScreen: undefined;
  EditSelectCategoryScreen: undefined;
  /** The category to which the item is just being moved. */
  EditItemSpecsScreen: { newCategoryId: Id } | undefined;
  EditConditionScreen: undefined;
  EditItemInfoScreen: undefined;
  EditShippingOptionsScreen: undefined;
  EditPickupAddressScreen: undefined;
};

/** A seller's items and orders. */
export type MyItemsRoutes = {
  /** A link says "sold" to open the sold items, and the menu `showSoldTab`. */
  MyItems: { route?: string; showSoldTab?: boolean } | undefined;
  DraftList: undefined;
  /**
   * A link names the order, and can say "acceptOrder" or "rejectOrder". Without a number, the current order shows.
   * `isPicked` as for `EditItem`.
   */
  ViewOrderDetails: { orderNumber?: string; orderAction?: string; isPicked?: boolean } | undefined;
  ReturnDetails: { orderNumber?: string; isPicked?: boolean } | undefined;
  PromoteScreen: undefined;
  /** The address of the document, on the phone or on the web. */
  InvoiceWebView: { filePath: string };
} & EditItemRoutes;

/**
 * Who gets a new address by the route that opened the address book. Selling and item editing say so with
 * `MyAddressActions.addressRouteParams` before they open the map.
 */
export type AddressCaller = 'Checkout';

/** The check of the user's identity. */
export type IdentityRoutes = {
  KYCStatusScreen: undefined;
  KYCFirstScreen: undefined;
  KYCSecondScreen: undefined;
};

export type OnboardingRoutes = {
  splash: undefined;
  AppTransparency: undefined;
  Setup: undefined;
  IntermSetup: undefined;
};

/** Every route above the tabs, with its parameters. A route joins when its screen exists. */
export type MainRoutes = {
  MainTab: Nested<TabRoutes> | undefined;
  MyAccountLogin: Nested<AuthRoutes> | undefined;
  Signup: { fromLoginScreen?: boolean; myAccountSignup?: boolean } | undefined;
  OTP: { social?: boolean } | undefined;
  OAuth: undefined;
  Newpassword: undefined;
  Forgetpassword: undefined;
  SellModal: undefined;
  MyItemsStack: Nested<MyItemsRoutes> | undefined;
  Search: undefined;
  SearchResult: { keyword?: string; category?: { categoryId: Id; categoryName: string } };
  CategoryProducts: { selectedCategory?: SelectedCategory; categoryId?: Id };
  SelectCategory: { selectedCategory: SelectedCategory };
  Filter:
    { listName?: FilteredList; brandId?: Id; hideBrands?: boolean; hideCategories?: boolean } | undefined;
  BrandProducts: {
    brandId?: Id;
    brandName?: string;
    tagId?: Id;
    tagName?: string;
    filter?: boolean;
  };
  ViewAllScreen: {
    type: string;
    filter?: boolean;
    sellerId?: Id;
    productId?: Id;
    categoryId?: Id;
    promotionalCategoryId?: Id;
  };
  CommonProductListWithFilter: { queryParamsData: Partial<ProductSearchQuery & AppliedFilter> };
  ProductDetail: { productId?: Id } | undefined;
  /** A product's photos, or the one picture of a chat message. */
  ImageViewerScreen: { images?: string[]; index?: number; videoURL?: string; singleImage?: string };
  /** `isShowDelete`: the conversation was opened from the list when its product was no longer available. */
  ChatDetailScreen: { conversationId?: Id; isShowDelete?: boolean } | undefined;
  Favourite: undefined;
  /** With an accepted offer, that is paid and not the product's own price. A link brings the price as a text. */
  Checkout: { productId: Id; offerId?: Id; offerPrice?: number | string };
  PaymentWebview: {
    orderId: Id;
    productDetail: ProductRecord;
    selectedPaymentMethod: PaymentMethod;
    accessToken: string;
    offerPrice?: number;
  };
  CouponCode: { productId: Id };
  AvailableCoupon: undefined;
  MyPurchases: undefined;
  OrderFilter: undefined;
  OrderDetail: { orderId: Id };
  TrackShipment: { data: OrderRecord };
  /** `data`: what was bought. */
  ReturnRequest: { data: ProductRecord; orderId: Id };
  ReturnTermAndCondition: undefined;
  ReturnRefundDetail: { data: OrderRecord };
  /** A link names the order; whoever has it hands it over. */
  SellerFeedback: { data?: OrderRecord; orderId?: Id };
  /** Without a user, one's own profile. */
  ProfileScreen: { userId?: Id; sellerId?: Id } | undefined;
  ReportUser: { userId: Id };
  /** `name` or `param`: the tab to open. A link and the menus say `param`. */
  FollowerScreen: { name?: string; param?: string } | undefined;
  BadgesScreen: undefined;
  BadgeInfoScreen: { badge: string; earned?: boolean; visitor?: boolean };
  EditProfileScreen: undefined;
  ChangeEmailScreen: undefined;
  ChangeMobileNumberScreen: undefined;
  /** What the one-time code confirms. */
  OTPProfileScreen: { route: 'email' | 'mobile' };
  ChangePassword: undefined;
  NewNotificationList: undefined;
  EmailNotificationsScreen: undefined;
  PushNotificationsScreen: undefined;
  SettingsScreen: undefined;
  TermsAndConditionScreen: undefined;
  PrivacyPolicyScreen: undefined;
  FAQScreen: undefined;
  LiveChat: undefined;
  HelpCenterScreen: undefined;
  HelpCenterDetailScreen: undefined;
  AboutTheAppScreen: undefined;
  CloseAccountScreen: undefined;
  /** The address book, or the choice of an address for the checkout. */
  MyAddressScreen: { type?: 'SelectAddress'; from?: AddressCaller } | undefined;
  /** The map, for a new address or (`editAddress`) for the saved one of that `id`. */
  AddressMapScreen: { from?: AddressCaller; editAddress?: boolean; id?: Id } | undefined;
  AddAddressScreen: { from?: AddressCaller } | undefined;
  EditAddressScreen: { id: Id };
  /** The ticket that the user has just sent, to show the list where it stands. */
  ContactUs: { newTicket?: Id } | undefined;
  ContactUsDetail: { ticketId: Id };
  NewContactUsRequest: undefined;
  ContactUsSelectOrder: undefined;
  GuestContactUs: undefined;
  WalletScreen: undefined;
  WalletHistoryScreen: undefined;
  WalletWithdrawal: undefined;
  WalletPaymentAccountsScreen: undefined;
  WalletAddBankAccountScreen: undefined;
  WalletAddPayPalAccountScreen: undefined;
  WalletKYCScreen: undefined;
  EnviromentMenu: undefined;
};

export type Routes = TabRoutes &
  Omit<AuthRoutes, keyof MainRoutes> &
  SellRoutes &
  MyItemsRoutes &
  IdentityRoutes &
  OnboardingRoutes &
  MainRoutes;
export type RouteName = keyof Routes;
