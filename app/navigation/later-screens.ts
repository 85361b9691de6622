/**
 * Every screen but the first ones, in one script that loads when the user opens the first of them. Adding an
 * `import()` of a single screen elsewhere would not make it lighter: the bundler moves whatever two such scripts
 * share into the script that every start must load.
 */
export { default as AboutTheAppScreen } from '#/features/account/screens/about-the-app-screen';
export { default as EnviromentMenuScreen } from '#/features/account/screens/enviroment-menu-screen';
export { default as FAQScreen } from '#/features/account/screens/faq-screen';
export { default as HelpCenterDetailScreen } from '#/features/account/screens/help-center-detail-screen';
export { default as HelpCenterScreen } from '#/features/account/screens/help-center-screen';
export { default as LiveChat } from '#/features/account/screens/live-chat-screen';
export { default as PrivacyPolicyScreen } from '#/features/account/screens/privacy-policy-screen';
export { default as SettingsScreen } from '#/features/account/screens/settings-screen';
export { default as TermsAndConditionScreen } from '#/features/account/screens/terms-and-condition-screen';
export { default as EmailNotificationsScreen } from '#/features/account/screens/notifications/email-notifications-screen';
export { default as NotificationListScreen } from '#/features/account/screens/notifications/notification-list-screen';
export { default as PushNotificationsScreen } from '#/features/account/screens/notifications/push-notifications-screen';
export { SettingUpModal } from '#/features/auth/components/setting-up-modal';
export { default as AuthStack } from '#/features/auth/screens/auth-stack';
export { default as ForgetPasswordScreen } from '#/features/auth/screens/forget-password-screen';
export { default as NewPasswordScreen } from '#/features/auth/screens/new-password-screen';
export { default as OAuthRegisterScreen } from '#/features/auth/screens/oauth-register-screen';
export { default as OtpScreen } from '#/features/auth/screens/otp-screen';
export { default as SignUpScreen } from '#/features/auth/screens/sign-up-screen';
export { default as BrandProductsScreen } from '#/features/browse/screens/brand-products-screen';
export { default as CategoryProductsScreen } from '#/features/browse/screens/category-products-screen';
export { default as CommonProductListScreen } from '#/features/browse/screens/common-product-list-screen';
export { default as FilterScreen } from '#/features/browse/screens/filter-screen';
export { default as SearchResultScreen } from '#/features/browse/screens/search-result-screen';
export { default as SearchScreen } from '#/features/browse/screens/search-screen';
export { default as SelectCategoryScreen } from '#/features/browse/screens/select-category-screen';
export { default as ViewAllScreen } from '#/features/browse/screens/view-all-screen';
export { default as AppTransparencyScreen } from '#/features/onboarding/screens/app-transparency-screen';
export { default as IntermSetupScreen } from '#/features/onboarding/screens/interm-setup-screen';
export { default as FavouriteScreen } from '#/features/product/screens/favourite-screen';
export { default as ImageViewerScreen } from '#/features/product/screens/image-viewer-screen';
export { default as ProductDetailScreen } from '#/features/product/screens/product-detail-screen';
export { default as CategoryStack } from './category-stack';
export { default as ChatStack } from './chat-stack';
export { default as ProfileStack } from './profile-stack';
export { default as EmptyScreen } from './screens/empty-screen';
export { default as SellStack } from './sell-stack';
