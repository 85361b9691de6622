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
export { CheckoutCouponSection } from '#/features/checkout/components/checkout-coupon-section';
export { CheckoutDeliverySection } from '#/features/checkout/components/checkout-delivery-section';
export { CheckoutDeliverySlot } from '#/features/checkout/components/checkout-delivery-slot';
export { CheckoutItemPriceSection } from '#/features/checkout/components/checkout-item-price-section';
export { CheckoutPaymentOption } from '#/features/checkout/components/checkout-payment-option';
export { CheckoutProductSection } from '#/features/checkout/components/checkout-product-section';
export { CheckoutWalletSection } from '#/features/checkout/components/checkout-wallet-section';
export { DeliveryDetail } from '#/features/purchases/components/delivery-detail';
export { DownloadInvoice } from '#/features/purchases/components/download-invoice';
export { OrderSummary } from '#/features/purchases/components/order-summary';
export { OrderTypeSection } from '#/features/purchases/components/order-type-section';
export { PaymentDetails } from '#/features/purchases/components/payment-details';
export { PurchasesIndicators } from '#/features/purchases/components/purchases-indicators';
export { ReturnProductModal } from '#/features/purchases/components/return-product-modal';
export { ReturnRequestForm } from '#/features/purchases/components/return-request-form';
export { ReturnRequestImagePickerModal } from '#/features/purchases/components/return-request-image-picker-modal';
export { SellerFeedbackRatingSection } from '#/features/purchases/components/seller-feedback-rating-section';
export { ShippingDetails } from '#/features/purchases/components/shipping-details';
export { Tracking } from '#/features/purchases/components/tracking';
export { TrackShipmentStatus } from '#/features/purchases/components/track-shipment-status';
export { MyItemsListSection } from '#/features/my-items/components/my-items-list-section';
export { MyItemsSold as MyItemsSoldSection } from '#/features/my-items/components/my-items-sold';
export {
  OrderPickupSchedule,
  OrderRejectionModal,
  TimeOrderModal,
} from '#/features/my-items/components/orders/order-choices';
export {
  OrderEarningSection,
  OrderHelpSection,
  OrderLiveStatus,
  OrdersAddressSection,
} from '#/features/my-items/components/orders/order-sections';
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
export { ChangeInfoForm } from '#/features/profile/components/change-info-form';
export { ChangePasswordForm } from '#/features/profile/components/change-password-form';
export { EditProfileForm } from '#/features/profile/components/edit-profile-form';
export { EmptyMyFollowers } from '#/features/profile/components/empty-my-followers';
export { FollowedSellerItem } from '#/features/profile/components/followed-seller-item';
export { MyAccountImageSection } from '#/features/profile/components/my-account-image-section';
export { MyFollowerItem } from '#/features/profile/components/my-follower-item';
export { ProfileBadgeSection } from '#/features/profile/components/profile-badge-section';
export { ProfileImagePicker as ProfileImagePickerModal } from '#/features/profile/components/profile-image-picker-modal';
export { ProfileInfoSection } from '#/features/profile/components/profile-info-section';
export { ProfileTabsSection } from '#/features/profile/components/profile-tabs-section';
export { ReportUserForm } from '#/features/profile/components/report-user-form';
export { UserBlockModal } from '#/features/profile/components/user-block-modal';
export { FavouriteEmpty } from '#/features/product/components/favourite-empty';
export { FavouriteGuestUser } from '#/features/product/components/favourite-guest-user';
export { BoxSizeModal } from '#/features/sell/components/box-size-modal';
export { PickUpAddressSection as SellPickUpAddressSection } from '#/features/sell/components/pick-up-address-section';
export { SelectBoxSizeSection as SellSelectBoxSizeSection } from '#/features/sell/components/select-box-size-section';
export { SelectBrandModal } from '#/features/sell/components/select-brand-modal';
export { SelectCategoryModal } from '#/features/sell/components/select-category-modal';
export { SelectConditionModal } from '#/features/sell/components/select-condition-modal';
export { SellImagePicker as SellImagePickerModal } from '#/features/sell/components/sell-image-picker';
export { SellItemNameForm } from '#/features/sell/components/sell-item-name-form';
export { SellPriceBreakupSection } from '#/features/sell/components/sell-price-breakup-section';
export { SellPriceModal } from '#/features/sell/components/sell-price-modal';
export { SellSpecModal } from '#/features/sell/components/sell-spec-modal';
export { SellStartupTutorial } from '#/features/sell/components/sell-startup-tutorial';
