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
  Newpassword: { title: 'new_password' },
  Forgetpassword: { title: 'forgot_password_h' },
  EmailNotificationsScreen: {
    title: 'email_notification',
    ns: 'settings',
    screen: later((screens) => screens.EmailNotificationsScreen),
  },
  PushNotificationsScreen: {
    title: 'push_notification',
    screen: later((screens) => screens.PushNotificationsScreen),
  },
  TermsAndConditionScreen: { title: 'terms_of_use' },
  PrivacyPolicyScreen: { title: 'privacy_policy' },
  SellModal: { title: 'sell', back: 'always', path: 'sell', screen: later((screens) => screens.EmptyScreen) },
  Search: { title: 'search', back: 'never', close: true },
  SearchResult: { title: '', back: 'always' },
  CategoryProducts: { title: '', back: 'always', path: 'category/:categoryId' },
  SelectCategory: { title: 'categories', back: 'never', close: true },
  Filter: { title: 'filter', back: 'never', close: true },
  ProductDetail: { title: '', back: 'always', path: 'product/:productId' },
  Favourite: { title: 'favourite', back: 'always' },
  ImageViewerScreen: { title: false },
  CommonProductListWithFilter: { title: '', back: 'always' },
  ViewAllScreen: { title: '', back: 'always', path: 'viewAllCategory/:type/:categoryId?' },
  BrandProducts: { title: '', back: 'always', path: 'brand/:brandId' },
  NewNotificationList: {
    title: 'notification',
    back: 'always',
    screen: later((screens) => screens.NotificationListScreen),
  },
};
