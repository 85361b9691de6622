import type { AppliedFilter, Id, ProductSearchQuery, SelectedCategory } from '#/core/records';

/**
 * The list that the filter screen tells of a new filter: "brands", "categories" or the type of a view-all list. The
 * others follow the applied filter by themselves and name none.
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
  Favourite: undefined;
  Checkout: { productId: Id };
  ProfileScreen: { userId?: Id; sellerId?: Id };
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
  EnviromentMenu: undefined;
};

export type Routes = TabRoutes & Omit<AuthRoutes, keyof MainRoutes> & OnboardingRoutes & MainRoutes;
export type RouteName = keyof Routes;
