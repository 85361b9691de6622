import { address, ENV, setting } from './settings';

/** A row of a menu. What it does is decided by its title first, then by its route or address. */
export interface MenuRow {
  /** A dictionary key, by which the row is also recognised. */
  title: string;
  /** A glyph of FontAwesome, "about_the_app" of AntDesign. */
  icon?: string;
  route?: string;
  param?: string;
  /** The route for guests. Where there is a `publicLink`, that opens instead. */
  publicRoute?: string;
  publicLink?: string;
  url?: string;
}

/** The two tabs of the follower screen. */
export const followerType = { MY_FOLLOWERS: 'MyFollowers', FOLLOWED_SELLERS: 'FollowedSellers' } as const;

/** The number without its country code. */
export const WHATSAPP_NUMBER = setting('WHATSAPP_NUMBER');
const supportEmail = setting('SUPPORT_EMAIL');

/**
 * The address of a page outside the app. Production can do without one; other builds open a stand-in at the local
 * marketplace.
 */
const outsidePage = (name: string) =>
  ENV === 'production' ? setting(name) : address(name, `outside/${name.toLowerCase()}`);

/** The hosted page of the support service. */
export const LIVE_CHAT_PAGE = outsidePage('LIVE_CHAT_PAGE');

const whatsapp: MenuRow = {
  title: 'connect_on_whatsapp',
  url: WHATSAPP_NUMBER && `whatsapp://send?text=''&phone=965${WHATSAPP_NUMBER}`,
};
const connectWithUs: MenuRow[] = [
  { ...whatsapp, icon: 'whatsapp' },
  { title: 'connect_on_facebook', icon: 'facebook', url: outsidePage('FACEBOOK_PAGE') },
  { title: 'connect_on_instagram', icon: 'instagram', url: outsidePage('INSTAGRAM_PAGE') },
  { title: 'connect_on_twitter', icon: 'twitter', url: outsidePage('TWITTER_PAGE') },
  { title: 'connect_on_linkedin', icon: 'linkedin', url: outsidePage('LINKEDIN_PAGE') },
];

const country: MenuRow = { title: 'country', icon: 'globe' };
const language: MenuRow = { title: 'language', icon: 'language' };
const invite: MenuRow = { title: 'invite', icon: 'address-book-o' };

/** The settings screen. */
export const settingsMenu = {
  appPreference: [{ title: 'push_notification', icon: 'bell-o' }, country, language],
  support: [
    { title: 'help_center', icon: 'question-circle-o', route: 'HelpCenterScreen' },
    { title: 'contact_us', icon: 'pencil-square-o', route: 'ContactUs' },
    { title: 'rate_the_app', icon: 'star-o' },
    invite,
    { title: 'terms_and_condition', icon: 'file-text-o', route: 'TermsAndConditionScreen' },
    { title: 'faq', icon: 'question-circle-o', route: 'FAQScreen' },
    { title: 'about_the_app', icon: 'appstore-o', route: 'AboutTheAppScreen' },
  ],
  connectWithUs,
  dataAndPrivacy: [
    { title: 'privacy_policy', icon: 'shield', route: 'PrivacyPolicyScreen' },
    { title: 'close_your_varko_account', icon: 'trash', route: 'CloseAccountScreen' },
  ],
} satisfies Record<string, MenuRow[]>;

/** My Account of a guest. */
export const publicMenu = {
  appPreference: [
    country,
    language,
    { title: 'help_center', icon: 'question-circle-o', publicRoute: 'HelpCenterScreen' },
    invite,
    { title: 'about_the_app', icon: 'appstore-o', publicRoute: 'AboutTheAppScreen' },
    {
      title: 'contact_us',
      icon: 'pencil-square-o',
      publicLink: supportEmail && `mailto:${supportEmail}`,
      publicRoute: 'GuestContactUs',
    },
  ],
  connectWithUs,
} satisfies Record<string, MenuRow[]>;

/** My Account of a signed-in user, in three sections. */
export const accountMenu: MenuRow[] = [
  { title: 'my_items', route: 'MyItemsStack' },
  { title: 'purchases', route: 'MyPurchases' },
  { title: 'wallet', route: 'WalletScreen' },
  { title: 'available_coupons', route: 'AvailableCoupon' },
  { title: 'saved_address', route: 'MyAddressScreen' },
  { title: 'favorite_items', route: 'Favourite' },
];
export const userMenu: MenuRow[] = [
  { title: 'view_profile', route: 'ProfileScreen' },
  { title: 'my_badges', route: 'BadgesScreen' },
  { title: 'followed_sellers', route: 'FollowerScreen', param: followerType.FOLLOWED_SELLERS },
  { title: 'my_followers', route: 'FollowerScreen', param: followerType.MY_FOLLOWERS },
];
export const lastSection: MenuRow[] = [
  { title: 'contact_us', route: 'ContactUs' },
  ...(LIVE_CHAT_PAGE ? [{ title: 'live_chat', route: 'LiveChat' }] : []),
  whatsapp,
  { title: 'change_password', route: 'ChangePassword' },
  { title: 'settings', route: 'SettingsScreen' },
  { title: 'logout' },
];
