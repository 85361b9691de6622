import type { ComponentType } from 'react';
import type { MainRoutes } from '#/core/navigation/route-params';
import { later } from './later';
import TabNavigator from './tab-navigator';

export interface RouteEntry {
  /** Only the first screen is loaded with the app; the others come with `later`. */
  screen?: ComponentType;
  /** The title, a key of the dictionary, in `ns` or "common"; no header at all with `false`. */
  title: string | false;
  ns?: string;
  upperCase?: boolean;
  /** Whether the header has a chevron: always, never, or where there is a way back. */
  back?: 'always' | 'never';
  /** The help text that the header's information button opens. */
  info?: string;
  /** A close icon at the end of the header. */
  close?: boolean;
  /** The link that opens the route. No other parameter than the path's ever shows in an address. */
  path?: string;
}

/** Every route above the tabs. The navigator knows those that have a screen. */
export const routeTable: { [Name in keyof MainRoutes]: RouteEntry } = {
  MainTab: { title: false, screen: TabNavigator },
  MyAccountLogin: { title: false, screen: later((screens) => screens.AuthStack) },
  Signup: {
    title: 'create_account',
    path: 'register',
    screen: later((screens) => screens.SignUpScreen),
  },
  OTP: { title: 'confirm_your_number', screen: later((screens) => screens.OtpScreen) },
  OAuth: { title: 'create_account', screen: later((screens) => screens.OAuthRegisterScreen) },
  Newpassword: { title: 'new_password', screen: later((screens) => screens.NewPasswordScreen) },
  Forgetpassword: { title: 'forgot_password_h', screen: later((screens) => screens.ForgetPasswordScreen) },
  SettingsScreen: { title: 'settings', screen: later((screens) => screens.SettingsScreen) },
  EmailNotificationsScreen: {
    title: 'email_notification',
    ns: 'settings',
    screen: later((screens) => screens.EmailNotificationsScreen),
  },
  PushNotificationsScreen: {
    title: 'push_notification',
    screen: later((screens) => screens.PushNotificationsScreen),
  },
  TermsAndConditionScreen: {
    title: 'terms_of_use',
    screen: later((screens) => screens.TermsAndConditionScreen),
  },
  PrivacyPolicyScreen: { title: 'privacy_policy', screen: later((screens) => screens.PrivacyPolicyScreen) },
  FAQScreen: { title: 'faq', upperCase: true, screen: later((screens) => screens.FAQScreen) },
  LiveChat: { title: 'live_chat', screen: later((screens) => screens.LiveChat) },
  HelpCenterScreen: { title: 'help_center', screen: later((screens) => screens.HelpCenterScreen) },
  HelpCenterDetailScreen: {
    title: 'help_center',
    screen: later((screens) => screens.HelpCenterDetailScreen),
  },
  AboutTheAppScreen: { title: 'about_the_app', screen: later((screens) => screens.AboutTheAppScreen) },
  EnviromentMenu: { title: 'debug_menu', screen: later((screens) => screens.EnviromentMenuScreen) },
  SellModal: { title: false, path: 'sell', screen: later((screens) => screens.SellStack) },
  Search: {
    title: 'search',
    back: 'never',
    close: true,
    screen: later((screens) => screens.SearchScreen),
  },
  SearchResult: { title: '', back: 'always', screen: later((screens) => screens.SearchResultScreen) },
  CategoryProducts: {
    title: '',
    back: 'always',
    path: 'category/:categoryId',
    screen: later((screens) => screens.CategoryProductsScreen),
  },
  SelectCategory: {
    title: 'categories',
    back: 'never',
    close: true,
    screen: later((screens) => screens.SelectCategoryScreen),
  },
  Filter: {
    title: 'filter',
    back: 'never',
    close: true,
    screen: later((screens) => screens.FilterScreen),
  },
  ProductDetail: {
    title: '',
    back: 'always',
    path: 'product/:productId',
    screen: later((screens) => screens.ProductDetailScreen),
  },
  Favourite: {
    title: 'favourite',
    back: 'always',
    screen: later((screens) => screens.FavouriteScreen),
  },
  Checkout: { title: 'checkout', back: 'always' },
  ProfileScreen: { title: '' },
  ImageViewerScreen: { title: false, screen: later((screens) => screens.ImageViewerScreen) },
  CommonProductListWithFilter: {
    title: '',
    back: 'always',
    screen: later((screens) => screens.CommonProductListScreen),
  },
  ViewAllScreen: {
    title: '',
    back: 'always',
    path: 'viewAllCategory/:type/:categoryId?',
    screen: later((screens) => screens.ViewAllScreen),
  },
  BrandProducts: {
    title: '',
    back: 'always',
    path: 'brand/:brandId',
    screen: later((screens) => screens.BrandProductsScreen),
  },
  NewNotificationList: {
    title: 'notification',
    back: 'always',
    screen: later((screens) => screens.NotificationListScreen),
  },
};
