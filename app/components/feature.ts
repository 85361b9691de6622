/** Components that make up screens: forms, sections and modals of the features. */
export { CustomErrorMessage as ErrorScreen } from './error-screen';
export { ImagePickerModal } from './image-picker-modal';
export { InfoModal } from './info-modal';
export { StoryScreen } from './story-screen';
export {
  NotificationKindList as EmailNotificationList,
  NotificationKindList as PushNotificationList,
} from '#/features/account/components/notifications/notification-kind-list';
export { RenderPageData } from '#/features/account/components/render-page-data';
export { AccountSettingUpForm } from '#/features/auth/components/account-setting-up-form';
export { ForgetPasswordForm } from '#/features/auth/components/forget-password-form';
export { NewPasswordForm } from '#/features/auth/components/new-password-form';
export { PhoneRegister as PhoneRegisterForm } from '#/features/auth/components/phone-register-form';
export { SettingUpModal } from '#/features/auth/components/setting-up-modal';
export { LoginForm } from '#/features/auth/components/login-form';
export { AppRatingModal } from '#/features/browse/components/app-rating-modal';
export { CategoryNotFound } from '#/features/browse/components/category-not-found';
export { CategorySecondLevel } from '#/features/browse/components/category-second-level';
export { CategoryTabSection } from '#/features/browse/components/category-tab-section';
export { CategoryThirdLevel } from '#/features/browse/components/category-third-level';
export { FilterBy } from '#/features/browse/components/filter-by';
export {
  FilterBrandModal,
  FilterCategoriesModal,
  FilterItemConditionModal,
} from '#/features/browse/components/filter-sheets';
export {
  HomeAuthenticList,
  HomeCategoryProductList,
  HomeDiscountedSection,
  HomeFeaturedProducts,
  HomePromotionalProductList,
  LatestProductList,
} from '#/features/browse/components/home-product-lists';
export { HomeRateSeller } from '#/features/browse/components/home-rate-seller';
export {
  HomeBanners,
  HomeBrands,
  HomeCategoryAndBrandSection as HomeCategorySection,
} from '#/features/browse/components/home-settings-sections';
export { HomeTopSeller } from '#/features/browse/components/home-top-seller';
export { RecommendedProductList } from '#/features/browse/components/recommended-product-list';
export { SearchHistorySection } from '#/features/browse/components/search-history-section';
export { SortBy } from '#/features/browse/components/sort-by';
export { VoiceSearchModal } from '#/features/browse/components/voice-search-modal';
export { CountrySelectorModal } from '#/features/onboarding/components/country-selector-modal';
export { LanguageSelectorModal } from '#/features/onboarding/components/language-selector-modal';
export { PreferenceModal } from '#/features/onboarding/components/preference-modal';
export { default as IntermSetupScreen } from '#/features/onboarding/screens/interm-setup-screen';
export {
  ItemConditionModal,
  ItemDescriptionModal,
  ItemDetailModal,
} from '#/features/product/components/detail/item-sheets';
export { MakeOfferModal } from '#/features/product/components/detail/make-offer-modal';
export { ReportProductModal } from '#/features/product/components/detail/report-product-modal';
export { MyAccountImageSection } from '#/features/profile/components/my-account-image-section';
export { FavouriteEmpty } from '#/features/product/components/favourite-empty';
export { FavouriteGuestUser } from '#/features/product/components/favourite-guest-user';
