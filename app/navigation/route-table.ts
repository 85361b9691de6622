import type { ComponentType } from 'react';
import { later } from '#/components/later';
import { OverlayFrame } from '#/components/page-frame';
import type { MainRoutes } from '#/core/navigation/route-params';
import type { Visitors } from './page-visitors';
import TabNavigator from './tab-navigator';

export interface RouteEntry {
  /** Who may see the page. `app/navigation/page-visitors.tsx` holds everybody to it. */
  who: Visitors;
  /**
   * `later(() => import('#/features/<name>/screens/<file>'))`, the file's default export. That line is all a new screen
   * needs: the build puts it into the script of its feature.
   */
  screen: ComponentType & { prepare?: () => Promise<void> };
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
  /** The links into the stack that the route holds, by the names of its routes. The first route lies below the others. */
  inside?: { initialRouteName: string; screens: Record<string, string> };
}

/** Every route above the tabs. The navigator knows those that have a screen. */
export const routeTable: { [Name in keyof MainRoutes]: RouteEntry } = {
  MainTab: {
    who: 'everyone',
    title: false,
    screen: TabNavigator,
  },
  MyAccountLogin: {
    who: 'guests',
    title: false,
    screen: later(() => import('#/features/auth/screens/auth-stack'), OverlayFrame),
  },
  Signup: {
    who: 'guests',
    title: 'create_account',
    path: 'register',
    screen: later(() => import('#/features/auth/screens/sign-up-screen')),
  },
  OTP: {
    who: 'guests',
    title: 'confirm_your_number',
    screen: later(() => import('#/features/auth/screens/otp-screen')),
  },
  OAuth: {
    who: 'guests',
    title: 'create_account',
    screen: later(() => import('#/features/auth/screens/oauth-register-screen')),
  },
  Newpassword: {
    who: 'everyone',
    title: 'new_password',
    screen: later(() => import('#/features/auth/screens/new-password-screen')),
  },
  Forgetpassword: {
    who: 'everyone',
    title: 'forgot_password_h',
    screen: later(() => import('#/features/auth/screens/forget-password-screen')),
  },
  SettingsScreen: {
    who: 'everyone',
    title: 'settings',
    screen: later(() => import('#/features/account/screens/settings-screen')),
  },
  EmailNotificationsScreen: {
    who: 'members',
    title: 'email_notification',
    ns: 'settings',
    screen: later(() => import('#/features/account/screens/notifications/email-notifications-screen')),
  },
  PushNotificationsScreen: {
    who: 'members',
    title: 'push_notification',
    screen: later(() => import('#/features/account/screens/notifications/push-notifications-screen')),
  },
  TermsAndConditionScreen: {
    who: 'everyone',
    title: 'terms_of_use',
    screen: later(() => import('#/features/account/screens/terms-and-condition-screen')),
  },
  PrivacyPolicyScreen: {
    who: 'everyone',
    title: 'privacy_policy',
    screen: later(() => import('#/features/account/screens/privacy-policy-screen')),
  },
  FAQScreen: {
    who: 'everyone',
    title: 'faq',
    upperCase: true,
    screen: later(() => import('#/features/account/screens/faq-screen')),
  },
  LiveChat: {
    who: 'everyone',
    title: 'live_chat',
    screen: later(() => import('#/features/account/screens/live-chat-screen')),
  },
  HelpCenterScreen: {
    who: 'everyone',
    title: 'help_center',
    screen: later(() => import('#/features/account/screens/help-center-screen')),
  },
  HelpCenterDetailScreen: {
    who: 'everyone',
    title: 'help_center',
    screen: later(() => import('#/features/account/screens/help-center-detail-screen')),
  },
  AboutTheAppScreen: {
    who: 'everyone',
    title: 'about_the_app',
    screen: later(() => import('#/features/account/screens/about-the-app-screen')),
  },
  CloseAccountScreen: {
    // It signs its user out, and says so before it leads on: the page itself watches over who sees it.
    who: 'everyone',
    title: 'close_account',
    screen: later(() => import('#/features/account/screens/close-account-screen')),
  },
  MyAddressScreen: {
    who: 'members',
    title: 'saved_address',
    screen: later(() => import('#/features/account/screens/addresses/my-address-screen')),
  },
  AddressMapScreen: {
    who: 'members',
    title: 'location',
    screen: later(() => import('#/features/account/screens/addresses/address-map-screen')),
  },
  AddAddressScreen: {
    who: 'members',
    title: 'add_address',
    screen: later(() => import('#/features/account/screens/addresses/add-address-screen')),
  },
  EditAddressScreen: {
    who: 'members',
    title: 'edit_address',
    screen: later(() => import('#/features/account/screens/addresses/edit-address-screen')),
  },
  ContactUs: {
    who: 'members',
    title: 'contact_us',
    screen: later(() => import('#/features/account/screens/support/tickets-screen')),
  },
  ContactUsDetail: {
    who: 'members',
    title: 'contact_us_detail',
    screen: later(() => import('#/features/account/screens/support/ticket-screen')),
  },
  NewContactUsRequest: {
    who: 'members',
    title: 'contact_us',
    screen: later(() => import('#/features/account/screens/support/new-ticket-screen')),
  },
  ContactUsSelectOrder: {
    who: 'members',
    title: 'select_order',
    back: 'never',
    close: true,
    screen: later(() => import('#/features/account/screens/support/select-order-screen')),
  },
  GuestContactUs: {
    who: 'everyone',
    title: 'contact_us',
    screen: later(() => import('#/features/account/screens/support/guest-enquiry-screen')),
  },
  EnviromentMenu: {
    who: 'everyone',
    title: 'debug_menu',
    screen: later(() => import('#/features/account/screens/enviroment-menu-screen')),
  },
  WalletScreen: {
    who: 'members',
    title: 'your_balance',
    path: 'wallet/balance',
    screen: later(() => import('#/features/wallet/screens/wallet-screen')),
  },
  WalletHistoryScreen: {
    who: 'members',
    title: 'your_history',
    path: 'wallet/history',
    screen: later(() => import('#/features/wallet/screens/wallet-history-screen')),
  },
  WalletWithdrawal: {
    who: 'members',
    title: 'wallet_withdrawal',
    path: 'wallet/withdrawal',
    screen: later(() => import('#/features/wallet/screens/wallet-withdrawal-screen')),
  },
  WalletPaymentAccountsScreen: {
    who: 'members',
    title: 'payment_account',
    path: 'wallet/payment-accounts',
    info: 'manage_payment_accounts',
    screen: later(() => import('#/features/wallet/screens/payment-accounts-screen')),
  },
  WalletAddBankAccountScreen: {
    who: 'members',
    title: 'add_bank_account',
    back: 'always',
    screen: later(() => import('#/features/wallet/screens/add-bank-account-screen')),
  },
  WalletAddPayPalAccountScreen: {
    who: 'members',
    title: 'add_paypal_account',
    screen: later(() => import('#/features/wallet/screens/add-paypal-account-screen')),
  },
  WalletKYCScreen: {
    who: 'members',
    title: false,
    path: 'wallet/kyc',
    screen: later(() => import('#/features/wallet/screens/identity/kyc-stack'), OverlayFrame),
  },
  SellModal: {
    who: 'membersAndLogin',
    title: false,
    path: 'sell',
    screen: later(() => import('./sell-stack'), OverlayFrame),
  },
  MyItemsStack: {
    who: 'membersAndLogin',
    title: false,
    inside: {
      initialRouteName: 'MyItems',
      screens: {
        MyItems: 'selling/:route',
        DraftList: 'drafts',
        EditItem: 'editItem/:meta/:itemId',
        ViewOrderDetails: 'selling/orders/:orderNumber/:orderAction?',
        ReturnDetails: 'selling/orders/returns/:orderNumber',
      },
    },
    screen: later(() => import('./my-items-stack'), OverlayFrame),
  },
  Search: {
    who: 'everyone',
    title: 'search',
    back: 'never',
    close: true,
    screen: later(() => import('#/features/browse/screens/search-screen')),
  },
  SearchResult: {
    who: 'everyone',
    title: '',
    back: 'always',
    screen: later(() => import('#/features/browse/screens/search-result-screen')),
  },
  CategoryProducts: {
    who: 'everyone',
    title: '',
    back: 'always',
    path: 'category/:categoryId',
    screen: later(() => import('#/features/browse/screens/category-products-screen')),
  },
  SelectCategory: {
    who: 'everyone',
    title: 'categories',
    back: 'never',
    close: true,
    screen: later(() => import('#/features/browse/screens/select-category-screen')),
  },
  Filter: {
    who: 'everyone',
    title: 'filter',
    back: 'never',
    close: true,
    screen: later(() => import('#/features/browse/screens/filter-screen')),
  },
  ProductDetail: {
    who: 'everyone',
    title: '',
    back: 'always',
    path: 'product/:productId',
    screen: later(() => import('#/features/product/screens/product-detail-screen')),
  },
  ChatDetailScreen: {
    who: 'members',
    title: '',
    back: 'always',
    path: 'chatDetail/:conversationId',
    screen: later(() => import('#/features/chat/screens/chat-detail-screen')),
  },
  Favourite: {
    who: 'everyone',
    title: 'favourite',
    back: 'always',
    screen: later(() => import('#/features/product/screens/favourite-screen')),
  },
  Checkout: {
    who: 'members',
    title: 'checkout',
    back: 'always',
    path: 'checkout/:productId/:offerId?/:offerPrice?',
    screen: later(() => import('#/features/checkout/screens/checkout-screen')),
  },
  PaymentWebview: {
    who: 'members',
    title: 'payment',
    back: 'always',
    screen: later(() => import('#/features/checkout/screens/payment-webview-screen')),
  },
  CouponCode: {
    who: 'members',
    title: 'coupon_code',
    back: 'never',
    close: true,
    screen: later(() => import('#/features/checkout/screens/coupon-code-screen')),
  },
  AvailableCoupon: {
    who: 'members',
    title: 'available_coupon',
    back: 'always',
    screen: later(() => import('#/features/checkout/screens/available-coupon-screen')),
  },
  MyPurchases: {
    who: 'members',
    title: 'my_purchase',
    back: 'always',
    info: 'my_purchase',
    screen: later(() => import('#/features/purchases/screens/my-purchases-screen')),
  },
  OrderFilter: {
    who: 'members',
    title: 'filter',
    back: 'always',
    screen: later(() => import('#/features/purchases/screens/order-filter-screen')),
  },
  OrderDetail: {
    who: 'members',
    title: 'view_order_details',
    back: 'always',
    path: 'order/:orderId',
    screen: later(() => import('#/features/purchases/screens/order-detail-screen')),
  },
  TrackShipment: {
    who: 'members',
    title: 'track_shipment',
    back: 'always',
    screen: later(() => import('#/features/purchases/screens/track-shipment-screen')),
  },
  ReturnRequest: {
    who: 'members',
    title: 'return_request',
    back: 'always',
    screen: later(() => import('#/features/purchases/screens/return-request-screen')),
  },
  ReturnTermAndCondition: {
    who: 'everyone',
    title: 'return_t_a_c',
    back: 'always',
    screen: later(() => import('#/features/purchases/screens/return-term-and-condition-screen')),
  },
  ReturnRefundDetail: {
    who: 'members',
    title: 'return_refund_detail',
    back: 'always',
    screen: later(() => import('#/features/purchases/screens/return-refund-detail-screen')),
  },
  SellerFeedback: {
    who: 'members',
    title: 'seller_feedback',
    back: 'always',
    path: 'order/:orderId/sellerFeedback',
    screen: later(() => import('#/features/purchases/screens/seller-feedback-screen')),
  },
  ProfileScreen: {
    who: ({ userId }) => (userId ? 'everyone' : 'members'),
    title: '',
    back: 'always',
    path: 'profile/:userId?/:sellerId?',
    screen: later(() => import('#/features/profile/screens/profile-screen')),
  },
  ReportUser: {
    who: 'members',
    title: 'report_user',
    screen: later(() => import('#/features/profile/screens/report-user-screen')),
  },
  FollowerScreen: {
    who: 'members',
    title: 'followers',
    back: 'always',
    path: 'follower/:param?',
    screen: later(() => import('#/features/profile/screens/follower-screen')),
  },
  BadgesScreen: {
    who: 'members',
    title: 'my_badges',
    screen: later(() => import('#/features/profile/screens/badges-screen')),
  },
  BadgeInfoScreen: {
    who: 'everyone',
    title: 'my_badges',
    screen: later(() => import('#/features/profile/screens/badge-details-screen')),
  },
  EditProfileScreen: {
    who: 'members',
    title: 'edit_profile',
    screen: later(() => import('#/features/profile/screens/edit-profile-screen')),
  },
  ChangeEmailScreen: {
    who: 'members',
    title: 'change_email',
    screen: later(() => import('#/features/profile/screens/change-email-screen')),
  },
  ChangeMobileNumberScreen: {
    who: 'members',
    title: 'change_mobile_number',
    screen: later(() => import('#/features/profile/screens/change-mobile-number-screen')),
  },
  OTPProfileScreen: {
    who: 'members',
    title: 'OTP',
    upperCase: true,
    screen: later(() => import('#/features/profile/screens/update-otp-screen')),
  },
  ChangePassword: {
    who: 'members',
    title: 'change_password',
    screen: later(() => import('#/features/profile/screens/change-password-screen')),
  },
  ImageViewerScreen: {
    who: 'everyone',
    title: false,
    screen: later(() => import('#/features/product/screens/image-viewer-screen')),
  },
  CommonProductListWithFilter: {
    who: 'everyone',
    title: '',
    back: 'always',
    screen: later(() => import('#/features/browse/screens/common-product-list-screen')),
  },
  ViewAllScreen: {
    who: 'everyone',
    title: '',
    back: 'always',
    path: 'viewAllCategory/:type/:categoryId?',
    screen: later(() => import('#/features/browse/screens/view-all-screen')),
  },
  BrandProducts: {
    who: 'everyone',
    title: '',
    back: 'always',
    path: 'brand/:brandId',
    screen: later(() => import('#/features/browse/screens/brand-products-screen')),
  },
  NewNotificationList: {
    who: 'members',
    title: 'notification',
    back: 'always',
    screen: later(() => import('#/features/account/screens/notifications/notification-list-screen')),
  },
};
