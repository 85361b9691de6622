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
export { HomeRateSeller } from '#/features/browse/components/home-rate-seller';
export { CountrySelectorModal } from '#/features/onboarding/components/country-selector-modal';
export { LanguageSelectorModal } from '#/features/onboarding/components/language-selector-modal';
export { PreferenceModal } from '#/features/onboarding/components/preference-modal';
export { default as IntermSetupScreen } from '#/features/onboarding/screens/interm-setup-screen';
export { MyAccountImageSection } from '#/features/profile/components/my-account-image-section';
